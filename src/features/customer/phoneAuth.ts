import { isHKTenant } from '#/i18n/tenant';
import { Global } from '#/shell/Global';
import type { AuthorizationScene } from './tenant/authCodeRequest';

/** The device with which a customer is asked. */
export const authorizedToolEnum = { APP: 1, POS: 2 } as const;
export const authMethodEnum = { QR_CODE: 'qrCode', PHONE: 'phone' } as const;
export type AuthMethod = (typeof authMethodEnum)[keyof typeof authMethodEnum];
export const authorizedSceneEnum = { PRODUCT_SALES_SCENE: 4 } as const;

/** Whether a customer may agree with a code that is sent to their phone. */
export const shouldShowPhoneAuth = (scene?: AuthorizationScene): boolean =>
  isHKTenant() && !Global.isPosDevice && scene?.authorizedScene === authorizedSceneEnum.PRODUCT_SALES_SCENE;
