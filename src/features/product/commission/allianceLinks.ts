/*
 * Obtains an affiliate link for a product and hands it to `generateUnpl`, for one product or for
 * each eligible sku of an order. Getting a link takes the right tenant, a bound pid, a share way
 * code and then the link request, in that order. When any of these is lacking the result is null
 * and nothing is registered, so callers carry on without handling an error.
 */
import { ensureCpsPidInModel } from '#/features/customer/affiliate/cpsAuthGuard';
import { reasonOf } from '#/features/customer/affiliate/programme';
import { generateUnpl } from '#/features/customer/affiliate/unionTracker';
import { isQuorlaTenant } from '#/i18n/tenant';
import { AppLog } from '#/shell/log';
import type { Dispatch } from '#/shell/store';
import { linkAndQrcode, pageUsableWays } from '../cpsService';
import { isCpsAllianceSkuInfo, type SoldSku } from './cpsRules';

const TAG = 'cpsShareUtil';

/**
 * Kept at module level once it has been fetched, so later links skip that request.
 */
let shareWayCode: string | null = null;

async function getShareWayCode(): Promise<string | null> {
  if (shareWayCode) return shareWayCode;
  const { success, data, message } = await pageUsableWays();
  // A failed or empty answer is not stored, so the next product asks again.
  if (success && data?.shareWayCode) shareWayCode = data.shareWayCode;
  else AppLog.w(TAG, `pageUsableWays failed: ${message || 'unknown'}`);
  return shareWayCode;
}

/** The staff member's own link to a product, or null. */
async function generateCpsAllianceLink(skuId: string | number, dispatch?: Dispatch): Promise<string | null> {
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
    // Compared as strings, because either side may hold a number: 2 matches '2'.
    const own = data?.skuInfoList?.find((one) => String(one.skuId) === String(skuId));
    // `||` rather than `??`, so an empty `shortUrl` on the product also falls back to the link of
    // the whole answer.
    const link = own?.shortUrl || data?.shortUrl || null;
    if (link) AppLog.i(TAG, `alliance link generated, skuId=${skuId}, shortUrl=${link}`);
    return link;
  } catch (error) {
    AppLog.w(TAG, `generateCpsAllianceLink error: ${reasonOf(error)}`);
    return null;
  }
}

/** Credits the sale of a product to the staff member. */
export async function registerAffiliateClick(skuId: string | number, dispatch?: Dispatch): Promise<void> {
  const url = await generateCpsAllianceLink(skuId, dispatch);
  if (url !== null) await generateUnpl({ url });
}

/** Credits the goods of an order, one after the other. */
export async function triggerCpsAllianceLinkForSkuInfos(
  skus: readonly SoldSku[] = [],
  dispatch?: Dispatch,
): Promise<void> {
  // Each sku is awaited before the next one starts. The catch sits inside the loop, so a failure
  // on the first sku does not keep the second from being credited.
  for (const sku of skus) {
    if (!sku.skuId || !isCpsAllianceSkuInfo(sku)) continue;
    try {
      await registerAffiliateClick(sku.skuId, dispatch);
    } catch (error) {
      AppLog.w(TAG, `triggerCpsAllianceLinkForSkuInfos error: ${reasonOf(error)}`);
    }
  }
}
