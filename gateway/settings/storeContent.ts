import { type GatewayFunctions, open } from '../core/types';
import { placeOf } from '../product/data/goodsInStore';
import { stores } from '../session/data/company';
import { picturesOf } from './data/storeScenes';
import { BACKDROP_SIZE, backdropOf, scenes } from './storeContentFiles';

const MB = 1024 * 1024;
/** Of a drawing, in bytes; they differ little. */
const DRAWING = 700;
const posters = ['kitchen', 'living', 'renewal'].map((name) => `/selvo/banners/${name}.svg`);

const groupOf = (name: string, urls: readonly string[], size: number) => ({
  totalSize: Number(((urls.length * size) / MB).toFixed(3)),
  list: urls.map((url, at) => ({ id: `${name}${at + 1}`, url })),
});

/** What screens in a store may keep on the device. Nobody signs in on them. */
export const storeContentFunctions: GatewayFunctions = {
  arvrQueryMaxelCacheList: open(({ storeId }: { storeId?: string }) => ({
    code: 0 as never,
    data: {
      1: groupOf('picture', picturesOf(placeOf({ shopId: storeId || stores[0]?.id })), DRAWING),
      2: groupOf('model', [], 0),
      3: groupOf('backdrop', scenes.map(backdropOf), BACKDROP_SIZE),
      4: groupOf('poster', posters, DRAWING),
      5: null,
    },
  })),
};
