import type { WarrantyItem } from '#/features/product/detail/productRecords';
import { allGoods, dice, type Goods, kindOf } from '../../product/data/goods';
import {
  DELIVERY,
  isSoldOut,
  obstacleOf,
  type Place,
  stateOf,
  stockAt,
  takenFrom,
} from '../../product/data/goodsInStore';
import { suitsOf } from '../../product/data/goodsOffers';
import { landingServicesOf, servicesOf } from '../../product/data/goodsServices';
import { storeById } from '../../session/data/company';

/** The most that a warehouse sends to one customer. */
const warehouseLimit = (goods: Goods) => Math.max(0, 30 + dice(100, goods.at, 31) - takenFrom(goods));

/** So many pieces a customer can have, the way they want them. */
export const limitOf = (goods: Goods, place: Place, deliveryType: number | undefined): number =>
  deliveryType === DELIVERY.pickUp ? stockAt(goods, place) : warehouseLimit(goods);

const REGION = '12';

/** Why goods can't be sold: not at all, or not in this region. */
export function hindranceOf(goods: Goods, place: Place): { isOfRegion: boolean; name: string } | undefined {
  const obstacle = obstacleOf(goods, place);
  if (obstacle) return { isOfRegion: obstacle.code === REGION, name: obstacle.name };
  return isSoldOut(goods) ? { isOfRegion: false, name: '商品已售罄' } : undefined;
}

/** A service that goods can be bought with. */
export function serviceOf(goods: Goods, skuId: string): (WarrantyItem & { category: string }) | undefined {
  for (const { c, fds } of servicesOf(goods)) {
    const service = fds?.find(({ bs }) => bs === skuId);
    if (service) return { ...service, category: c };
  }
  const landing = landingServicesOf(goods).find(({ id }) => id === skuId);
  return landing && { bs: skuId, bsRn: landing.name, p: landing.charge, category: '' };
}

/** For a few services nobody is free for now. The one-year warranty is the store's own: it ends at the province's border. */
export function isServed(skuId: string, { storeId, cityId }: Place): boolean {
  if (dice(25, Number(skuId)) === 0) return false;
  const storeCity = storeById(storeId)?.storeAddressCity ?? cityId;
  return Number(skuId) % 100 !== 0 || String(cityId).slice(0, 2) === String(storeCity).slice(0, 2);
}

const setKinds: Readonly<Record<string, string>> = {
  冰箱: '1102',
  洗衣机: '1101',
  空调: '1104',
  烟机: '1204',
  灶具: '1205',
};

/** The machines of a set that is sold as one. */
export function machinesOf(set: Goods, place: Place): Goods[] {
  const ids = Object.entries(setKinds).flatMap(([name, id]) => (set.size.includes(name) ? [id] : []));
  return ids.flatMap(
    (id) => allGoods().find((one) => one.kindId === id && !hindranceOf(one, place) && one.color !== '') ?? [],
  );
}

/** A discount pack by its number, which tells the goods that it is offered with. */
export function packOf(packId: string, place: Place) {
  const goods = allGoods()[Math.floor(Number(packId) / 10)];
  const pack = goods && suitsOf(goods, place).packList?.find((one) => one.packId === packId);
  return pack && { ...pack, goods };
}

/** The merchant that sells goods of others than the store. */
export const merchantOf = (goods: Goods) =>
  /^1[567]/.test(goods.kindId)
    ? { shopId: '5002', shopName: '知野数码专营店' }
    : { shopId: '5001', shopName: '知野家电旗舰店' };

export const deliveryTypesOf = (goods: Goods, place: Place): number[] => stateOf(goods, place).deliveryTypes;

export const categoryNameOf = (goods: Goods): string => kindOf(goods).name;
