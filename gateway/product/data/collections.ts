import { mixedGoods } from './goods';

export interface Collection {
  /** Newest first; the pinned ones before. */
  products: Array<{ skuId: string; groupId?: number; isOnTop?: boolean }>;
  groups: Array<{ id: number; groupName: string }>;
}

const groupNames = ['新居套装', '以旧换新', '小户型'];
/** This one has never thrown anything away. */
const COLLECTOR = 'jiang_yifan';

/** What a staff member has collected before the demo begins. */
export function begunCollection(pin: string): Collection {
  const goods = mixedGoods().filter(({ picture }) => picture);
  const chosen = goods.slice(400, pin === COLLECTOR ? 1700 : 427);
  return {
    products: chosen.map(({ skuId }, at) => ({ skuId, ...(at % 5 < 3 && { groupId: (at % 5) + 1 }) })),
    groups: groupNames.map((groupName, at) => ({ id: at + 1, groupName })),
  };
}
