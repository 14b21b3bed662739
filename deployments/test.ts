import production from '../deployment.json';

/** A build for the test environment, whose lanes stand in `deployment.json`. */
export default { ...production, env: 'test' };
