import type { MessageKey } from '#/i18n/i18n';
import { configFunction, type TenantTable } from '#/i18n/tenant';

/** The gateway refuses an order that holds drones. */
export const DRONE_REGULATION_RES_CODE = 'RA0610';
/** In the field `qjglxsp` of a sku. */
export const DRONE_REGULATION_REQUIRED_FLAG = '1';

const regulated: TenantTable<boolean> = { F0: true, T1: true, T3: true, default: false };
export const isDroneRegulationEnabledByTenant = (): boolean => configFunction(regulated);

const couponTexts: TenantTable<MessageKey> = { T3: 'tovrinCoupon', default: 'starCoupon' };
/** Key of the text that names the tenant's coupons. @public */
export const getCouponTextConfigByTenant = (): MessageKey => configFunction(couponTexts);
