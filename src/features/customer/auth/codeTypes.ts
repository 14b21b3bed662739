import { getCurrentTenant, isHKTenant, isIndustrialTenant, isTovrinTenant } from '#/i18n/tenant';
import { qrCodeBusinessTypeCodeEnum, qrCodeTypeEnum, tenantBusinessTypeCodeEnum } from '#/shell/enums';

type CodeBusiness = (typeof qrCodeBusinessTypeCodeEnum)[keyof typeof qrCodeBusinessTypeCodeEnum];

const codesOfTenant = (): Partial<Record<CodeBusiness, string>> | undefined =>
  (tenantBusinessTypeCodeEnum as Partial<Record<string, Partial<Record<CodeBusiness, string>>>>)[getCurrentTenant()];

/** @public */
export const getCustomerAuthQrCodeBusinessTypeCode = (): string =>
  codesOfTenant()?.[qrCodeBusinessTypeCodeEnum.CUSTOMERAUTH] ?? '1';

export const getProvisionalOrderQrCodeBusinessTypeCode = (): string =>
  codesOfTenant()?.[qrCodeBusinessTypeCodeEnum.PROVISIONALORDER] ?? '2';

export const getQrCodeBusinessTypeCode = (key: CodeBusiness): string =>
  codesOfTenant()?.[key] ?? tenantBusinessTypeCodeEnum.F0[key];

/** Two tenants number what their codes are for in their own way. */
export const handleQrCodeBusinessType = <P extends object>(params: P, key: CodeBusiness) =>
  isIndustrialTenant() || isTovrinTenant() ? { ...params, businessTypeCode: getQrCodeBusinessTypeCode(key) } : params;

export const handleQrCodeType = <P extends object>(params: P): P & { qrcodeType?: number } =>
  isTovrinTenant() ? { ...params, qrcodeType: qrCodeTypeEnum.SOLARCODE } : params;

/** The same for the code that completes the order of a sample, whose kind Hong Kong names too. */
export const handleSampleQrCodeType = <P extends object>(params: P): P & { qrcodeType?: number } =>
  isHKTenant() ? { ...params, qrcodeType: qrCodeTypeEnum.QRCODE } : handleQrCodeType(params);
