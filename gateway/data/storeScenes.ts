import { type Scene, scenes } from '../storeContentFiles';
import { type Goods, kindOf, mixedGoods } from './goods';
import { isInStore, isSoldOut, type Place } from './goodsInStore';

/** What a store shows in a room: one piece of each kind that stands there. */
export const goodsIn = ({ kinds }: Scene, place: Place): Goods[] =>
  kinds.flatMap((kind) => {
    const shown = mixedGoods().find(
      (goods) => goods.picture && kindOf(goods).name === kind && isInStore(goods, place) && !isSoldOut(goods),
    );
    return shown ?? [];
  });

export const picturesOf = (place: Place): string[] => [
  ...new Set(scenes.flatMap((scene) => goodsIn(scene, place).map(({ picture }) => picture))),
];
