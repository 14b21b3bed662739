import deployment from '#deployment';
import { env } from './environment';

/** This application at the mini-app platform. */
export const getMiniAppConfig = () => ({ clientUuid: deployment.miniAppClientUuid[env] });

export const getTarnAppid = (): string => (env === 'test' ? 'selvoTest' : 'selvo');

/** For the mini-apps' own calls only: the host signs those of the application. */
export const getTarnSecretKey = (): string => deployment.tarnSecretKey[env];

/** Shared with the pages of mini-apps: hides what addresses hand to them. */
export const { miniAppPageKey } = deployment;

export const LOGIN_TYPE = '10';
