import deployment from '#deployment';

export type Environment = 'test' | 'pre' | 'prd';
export type ByEnvironment<T> = Readonly<Record<Environment, T>>;

/** The back ends this build is made for. */
export const env = deployment.env as Environment;
export const isPrdEnv = env === 'prd';
export const isPreEnv = env === 'pre';
export const isTestEnv = env === 'test';
