/*
 * Turns the service records of a product into entries that are ready to show. servicesOf picks one
 * of two lists by the kind asked for, and looks up each service code among the help pages that
 * helpPagesOf gathers from the label result.
 */
import { t } from '#/i18n/i18n';
import { webApps } from '#/shell/config/hosts';
import {
  ProductOldLabelTypeEnum,
  ProductServiceCodeEnum,
  ReverseResultCodeEnum,
  ServicePopupTypeEnum,
} from '#/shell/enums';
import type { ProductDetail } from '../productRecords';

export type ServicePopupType = keyof typeof ServicePopupTypeEnum;

export interface ServiceEntry {
  icon?: string;
  name?: string;
  description?: string;
  /** Properties of the page that explains it. */
  help?: { viewName: string; viewUrl: string; needRequestJumpToken?: true };
}

type HelpPages = Partial<Record<string, { name?: string; helpUrl?: string }>>;

function helpPagesOf({ labelInfoResult }: Partial<ProductDetail>): HelpPages {
  const labels = labelInfoResult?.data?.[ProductOldLabelTypeEnum.tsfw];
  // A failed result, a missing group or the code 0, as text or as a number, means no help pages;
  // the services themselves are still listed.
  if (labelInfoResult?.resultCode !== ReverseResultCodeEnum.success || !labels || String(labels.codes) === '0')
    return {};
  // Icons without a code or an address are dropped, and of two with the same code the later one
  // counts.
  return Object.fromEntries(
    (labels.icons ?? []).flatMap((icon) => (icon.code && icon.helpUrl ? [[icon.code, icon]] : [])),
  );
}

/** What the product's services are, each with the page that explains it. */
export function servicesOf(detail: Partial<ProductDetail>, type: ServicePopupType): ServiceEntry[] {
  const pages = helpPagesOf(detail);
  const helpOf = (code = ''): ServiceEntry['help'] => {
    // This one service has a fixed page, whatever the labels say, and goes without the jump token.
    // Among the one-stop services the same code is looked up like any other.
    if (type === ServicePopupTypeEnum.others && code === ProductServiceCodeEnum.p2)
      return { viewName: t('returnShippingInsuranceTips'), viewUrl: webApps.returnShippingInsurance };
    const { name = '', helpUrl } = pages[code] ?? {};
    return helpUrl ? { viewName: name, viewUrl: helpUrl, needRequestJumpToken: true } : undefined;
  };
  if (type === ServicePopupTypeEnum.oneStop)
    return (detail.applianceOneStopServiceList ?? []).map(({ iconUrl, name, desc, iconCode }) => ({
      icon: iconUrl,
      name,
      description: desc,
      help: helpOf(iconCode),
    }));
  return (detail.productIconList ?? []).map(({ picUrl, showName, iconTip, iconCode }) => ({
    icon: picUrl,
    name: showName,
    description: iconTip,
    help: helpOf(iconCode),
  }));
}
