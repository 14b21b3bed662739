/*
 * Finds or binds the caller's affiliate account, tells the commission on one sku, and makes links
 * that carry the account's id. Binding takes two calls: the first seals the caller's pin as a
 * request, and the second accepts only a pin sealed as an agreement. Links depend on that binding,
 * since they are refused without an id.
 */
import type { AllianceLinks } from '#/features/product/cpsService';
import { seal, unseal } from '../core/sealed';
import type { GatewayFunctions } from '../core/types';
import { goodsBySku } from '../product/data/goods';
import { placeOf } from '../product/data/goodsInStore';
import { storeOf } from '../session/storeOf';
import {
  AFFILIATE_SHARE,
  affiliateCommission,
  affiliateIdOf,
  affiliateLink,
  bindAffiliate,
  paysAffiliates,
} from './data/affiliates';

const WAY = 'productShortLink';

/** The affiliate programme: who takes part, what it pays, and the links that say whose sale it was. */
export const affiliateFunctions: GatewayFunctions = {
  'kiv.cps.user.queryUnionPid': (_, { pin }) => ({ data: { pid: affiliateIdOf(pin) } }),
  'kiv.cps.common.unionEncrypt': (_, { pin = '' }) => ({ data: seal('affiliateAsked', pin) }),
  'kiv.cps.common.unionDecrypt'({ encryptBody = '' }: { encryptBody?: string }, { pin = '' }) {
    // The agreement has to be the caller's own. An empty pin is refused before the comparison, so
    // a call without one can't match anything.
    if (!pin || unseal('affiliateAgreed', encryptBody) !== pin)
      return { success: false, message: '授权信息无效，请重新授权' };
    return { data: { pid: bindAffiliate(pin) } };
  },
  'kiv.cps.product.search'({ skuSearchParam }: { skuSearchParam: string }, call) {
    const goods = goodsBySku(skuSearchParam);
    // Unknown goods and goods that pay nothing give an empty list, not a failure.
    if (!goods || !paysAffiliates(goods)) return { data: { content: [] } };
    const discountPriceCommission = affiliateCommission(goods, placeOf({ shopId: storeOf(call)?.id }));
    return { data: { content: [{ skuId: goods.skuId, wlCommissionShare: AFFILIATE_SHARE, discountPriceCommission }] } };
  },
  'kiv.cps.share.pageUsableWays': () => ({ data: { shareWayCode: WAY } }),
  'kiv.cps.share.linkAndQrcode'({ skuIds }: { skuIds: readonly string[] }, { pin }) {
    const pid = affiliateIdOf(pin);
    if (!pid) return { success: false, message: '未绑定联盟佣金账号' };
    const skuInfoList = skuIds.map((skuId) => ({ skuId, shortUrl: affiliateLink(pid, skuId) }));
    return { data: { skuInfoList } satisfies AllianceLinks };
  },
};
