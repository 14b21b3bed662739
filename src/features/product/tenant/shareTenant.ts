/*
 * Decides by tenant how a product is shared: which channels are offered, which type of code is
 * used, and which picture a customer gets. Each choice is a table with a default, resolved by
 * configFunction when the getter is called, so a change of tenant takes effect at the next call.
 */
import type { ImageSourcePropType } from 'react-native';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { configFunction, type TenantTable } from '#/i18n/tenant';
import { type QrCodeType, qrCodeTypeEnum } from '#/shell/enums';
import type { ProductShare } from '../detail/productRecords';

export interface ShareChannels {
  weChat: boolean;
  workWechat: boolean;
  saveImage: boolean;
  copyLink: boolean;
}

const defaultShareChannelConfig: ShareChannels = { weChat: true, workWechat: true, saveImage: true, copyLink: false };
/**
 * Tenants spread the default and state only what differs, so a channel added to the default
 * reaches them too.
 */
const tenantShareChannelConfigs: TenantTable<ShareChannels> = {
  T1: { ...defaultShareChannelConfig, workWechat: false },
  T4: { ...defaultShareChannelConfig, workWechat: false, copyLink: true },
  default: defaultShareChannelConfig,
};
export const getShareChannelConfigByTenant = (): ShareChannels => configFunction(tenantShareChannelConfigs);

const tenantQRCodeConfig: TenantTable<QrCodeType> = { T4: qrCodeTypeEnum.QRCODE, default: qrCodeTypeEnum.SOLARCODE };
export const getQrCodeConfigByTenant = (): QrCodeType => configFunction(tenantQRCodeConfig);

interface CodeOptions {
  width?: number;
  /** Stands in the middle of the code. */
  logo?: ImageSourcePropType;
}

/**
 * May answer at once or later, so callers should await it; an empty text means that there is no
 * picture.
 */
type CodePicture = (share: Partial<ProductShare>, options: CodeOptions) => string | Promise<string>;

/** Without a link there is no code. */
const drawnCode: CodePicture = ({ qrCodeUrl: content }, { width = 144, logo }) =>
  content ? KivNativeUtil.createQRCodeImage({ content, width, ...(logo && { logo }) }) : '';

const shareImages: TenantTable<CodePicture> = {
  // Joins prefix and file name, as '/p/' and 'a.png' give '/p/a.png'; link, width and logo play no
  // part.
  T3: ({ imagePrefix = '', image = '' }) => imagePrefix + image,
  default: drawnCode,
};

/** The picture with which a customer finds a shared product. */
export const getProductShareImageByTenant = (share: Partial<ProductShare>, options: CodeOptions = {}) =>
  configFunction(shareImages)(share, options);
