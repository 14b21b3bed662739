/*
 * Picks real goods to fill the rooms on a store's screens. For each kind that a scene names, the
 * first piece with a picture that the place has in store and not sold out is taken, and its size
 * and position in the scene go along with it.
 */
import { type Goods, kindOf, mixedGoods } from '../../product/data/goods';
import { isInStore, isSoldOut, type Place } from '../../product/data/goodsInStore';
import { type Scene, scenes } from '../storeContentFiles';

export interface ShownGoods extends Omit<Scene['goods'][number], 'kind'> {
  goods: Goods;
}

/** What a store shows in a room: one piece of each kind that belongs there. */
export const goodsIn = (scene: Scene, place: Place): ShownGoods[] =>
  scene.goods.flatMap(({ kind, ...look }) => {
    const goods = mixedGoods().find(
      (one) => one.picture && kindOf(one).name === kind && isInStore(one, place) && !isSoldOut(one),
    );
    // An empty list makes flatMap drop the kind, so a room may show fewer goods than its scene
    // names.
    return goods ? { goods, ...look } : [];
  });

export const picturesOf = (place: Place): string[] => [
  ...new Set(scenes.flatMap((scene) => goodsIn(scene, place).map(({ goods }) => goods.picture))),
];
