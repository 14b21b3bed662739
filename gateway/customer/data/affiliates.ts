import { stored } from '../../core/store';
import { type Goods, goodsBySku } from '../../product/data/goods';
import { priceAt } from '../../product/data/goodsInStore';
import { staff } from '../../session/data/staff';

/** What the affiliate programme pays, in percent. */
export const AFFILIATE_SHARE = 1.5;

/** Has no affiliate account yet. */
const UNBOUND = 'gu_wei';

interface Affiliates {
  /** Ids of those with an account, by pin. */
  pids: Record<string, string>;
  /** Clicks on an affiliate's links: each staff member's sales of a product go to the affiliate clicked last. */
  clicks: Record<string, string>;
  /** In yuan, by id. */
  earned: Record<string, number>;
}

const idOf = (pin: string): string => `20${70_011 + staff.findIndex((one) => one.pin === pin) * 37}`;

const affiliates = stored<Affiliates>('affiliates', () => ({
  pids: Object.fromEntries(staff.flatMap(({ pin }) => (pin === UNBOUND ? [] : [[pin, idOf(pin)]]))),
  clicks: {},
  earned: {},
}));

export const affiliateIdOf = (pin = ''): string | undefined => affiliates.value.pids[pin];

export function bindAffiliate(pin: string): string {
  const pid = affiliateIdOf(pin) ?? idOf(pin);
  affiliates.change(({ pids }) => {
    pids[pin] = pid;
  });
  return pid;
}

/** The programme leaves out merchants' products and the firm's own. */
export const paysAffiliates = ({ isOfMerchant, isOwnBrand }: Goods): boolean => !isOfMerchant && !isOwnBrand;

const LINKS = 'https://u.selvo.example/';
export const affiliateLink = (pid: string, skuId: string): string => `${LINKS}${pid}-${skuId}`;

/** Someone has come by a link. The mark of the click, or nothing for a link that leads nowhere. */
export function clickAffiliateLink(pin: string, url: string): string | undefined {
  const [, pid, skuId] = url.startsWith(LINKS) ? (/^(\d+)-(\d+)$/.exec(url.slice(LINKS.length)) ?? []) : [];
  if (!pid || !goodsBySku(skuId) || !Object.values(affiliates.value.pids).includes(pid)) return undefined;
  affiliates.change(({ clicks }) => {
    clicks[`${pin} ${skuId}`] = pid;
  });
  return `${pid}.${skuId}`;
}

/** What a staff member has sold goes to whose links were clicked for it. */
export function creditAffiliates(pin: string, lines: ReadonlyArray<{ skuId: string; price: number; num: number }>) {
  for (const { skuId, price, num } of lines) {
    const pid = affiliates.value.clicks[`${pin} ${skuId}`];
    const goods = goodsBySku(skuId);
    if (!pid || !goods || !paysAffiliates(goods)) continue;
    const amount = Math.round(price * num * AFFILIATE_SHARE) / 100;
    affiliates.change(({ earned }) => {
      earned[pid] = (earned[pid] ?? 0) + amount;
    });
  }
}

export const affiliateEarnings = (pin: string): number => affiliates.value.earned[affiliateIdOf(pin) ?? ''] ?? 0;

export const affiliateCommission = (goods: Goods, place: Parameters<typeof priceAt>[1]): number =>
  Math.round(priceAt(goods, place) * AFFILIATE_SHARE) / 100;
