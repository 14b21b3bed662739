/**
 * Types the development flag and the deployment module, shaped like its JSON.
 */
declare const __DEV__: boolean;
declare module '#deployment' {
  const deployment: typeof import('../deployment.json');
  export default deployment;
}
