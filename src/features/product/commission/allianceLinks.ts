import { ensureCpsPidInModel } from '#/features/customer/affiliate/cpsAuthGuard';
import { reasonOf } from '#/features/customer/affiliate/programme';
import { generateUnpl } from '#/features/customer/affiliate/unionTracker';
import { isQuorlaTenant } from '#/i18n/tenant';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import { type Dispatch, getStore } from '#/shell/store';
import { isCpsAllianceSkuInfo, type SoldSku } from './cpsRules';
import { linkAndQrcode, pageUsableWays } from './cpsService';

const TAG = 'cpsShareUtil';

let shareWayCode: string | null = null;

async function getShareWayCode(): Promise<string | null> {
  if (shareWayCode) return shareWayCode;
  const { success, data, message } = await pageUsableWays();
  if (success && data?.shareWayCode) shareWayCode = data.shareWayCode;
  else AppLog.w(TAG, `pageUsableWays failed: ${message || 'unknown'}`);
  return shareWayCode;
}

/** The staff member's own link to a product, or null. */
export async function generateCpsAllianceLink(skuId: string | number, dispatch?: Dispatch): Promise<string | null> {
  if (!isQuorlaTenant()) return null;
  try {
    if (!(await ensureCpsPidInModel(dispatch))) {
      AppLog.i(TAG, 'skip alliance link: pid not bound');
      return null;
    }
    const way = await getShareWayCode();
    if (!way) return null;
    const { success, data, message } = await linkAndQrcode({ shareWayCode: way, skuIds: [String(skuId)] });
    if (!success) {
      AppLog.w(TAG, `linkAndQrcode failed: ${message || 'unknown'}`);
      return null;
    }
    const own = data?.skuInfoList?.find((one) => String(one.skuId) === String(skuId));
    const link = own?.shortUrl || data?.shortUrl || null;
    if (link) AppLog.i(TAG, `alliance link generated, skuId=${skuId}, shortUrl=${link}`);
    return link;
  } catch (error) {
    AppLog.w(TAG, `generateCpsAllianceLink error: ${reasonOf(error)}`);
    return null;
  }
}

/** What has been registered for the customer of now, by sku: the checkout leaves it out. */
const visit = { pin: '', serving: {}, clicks: new Map<string, Promise<boolean>>() };

function clicksOfVisit(): Map<string, Promise<boolean>> {
  const { pin } = Global;
  const { serving } = getStore().getState().Common;
  if (visit.pin !== pin || visit.serving !== serving) Object.assign(visit, { pin, serving, clicks: new Map() });
  return visit.clicks;
}

async function click(skuId: string, dispatch?: Dispatch): Promise<boolean> {
  const url = await generateCpsAllianceLink(skuId, dispatch);
  return url !== null && (await generateUnpl({ url })) !== null;
}

/** Credits the sale of a product to the staff member. */
export async function registerAffiliateClick(
  skuId: string | number,
  dispatch?: Dispatch,
  clicks = clicksOfVisit(),
): Promise<void> {
  const key = String(skuId);
  const registered = click(key, dispatch);
  clicks.set(key, registered);
  if (!(await registered) && clicks.get(key) === registered) clicks.delete(key);
}

/** Credits the goods of an order, one after the other, unless they have been credited for this customer already. */
export async function triggerCpsAllianceLinkForSkuInfos(
  skus: readonly SoldSku[] = [],
  dispatch?: Dispatch,
): Promise<void> {
  const clicks = clicksOfVisit();
  for (const sku of skus) {
    if (!sku.skuId || !isCpsAllianceSkuInfo(sku) || clicks.has(String(sku.skuId))) continue;
    try {
      await registerAffiliateClick(sku.skuId, dispatch, clicks);
    } catch (error) {
      AppLog.w(TAG, `triggerCpsAllianceLinkForSkuInfos error: ${reasonOf(error)}`);
    }
  }
}
