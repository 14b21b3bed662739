import { isQuorlaTenant } from '#/i18n/tenant';
import { ContentTypeEnum } from '#/net/headers';
import { request } from '#/net/request';
import { Global } from '#/shell/Global';
import { links } from '#/shell/links';
import { ma_from_page_enum, personnel_commision_ma_uuid } from '#/shell/miniApps';

/** Cart and settlement code of shopkeepers and franchise stores. */
const FRANCHISE_TYPE = 10;

/** The kind of cart that the chosen identity asks for. */
export function handleParmasByIdentity<P extends object>(params: P): P | (P & { cartType: number }) {
  return Global.identityInfo.isShopKeeper ? { ...params, cartType: FRANCHISE_TYPE } : params;
}

/** The kind of settlement that the chosen identity asks for. */
export function handleSettleParmasByIdentity<P extends object>(params: P): P | (P & { settleType: number }) {
  const franchise = Global.identityInfo.isShopKeeper || (isQuorlaTenant() && Boolean(Global.userInfo.bStoreId));
  return franchise ? { ...params, settleType: FRANCHISE_TYPE } : params;
}

/** Opens the rules of a product's commission. */
export function handleToCommisionRules(uriParams: Record<string, unknown>): void {
  const target = {
    fromPage: ma_from_page_enum.OtherPage,
    uuid: personnel_commision_ma_uuid,
    path: '/CommisionRules',
    uriParams,
  };
  links.jumpToMiniApp(target, [], false);
}

const getWobMixPreWhiteList = (erpCode = '') =>
  request<{ isMixAll?: string | number }>({
    functionId: 'get_wob_mix_pre_white_list',
    method: 'POST',
    params: { erpCode },
    header: { 'Content-Type': ContentTypeEnum.json },
  });

/** Whether the data page shows this account the figures of all kinds of stores. */
export async function isWobMixAll(erpCode = ''): Promise<boolean> {
  const { success, data } = await getWobMixPreWhiteList(erpCode);
  return success && String(data?.isMixAll) === '1';
}
