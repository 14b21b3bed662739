/** Everything that depends on the deployment and its environment. */

export * from './config/constants';
export * from './config/environment';
export * from './config/eventPageCodes';
export * from './config/gateway';
export * from './config/hosts';
export * from './config/swimLanes';
