/*
 * Loads the recommendations for the search page into the store and draws a card for each sub-type
 * that has products. The page data belongs to the store, not to this component: mounting fetches
 * it, unmounting clears it, and a return to the page fetches it again if it is gone. One filled
 * card is centred at a larger width; several stand in a strip that scrolls sideways. Presses lead
 * to the product page or to a mini app.
 */
import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import type { PictureSource } from '#/components/images/Picture';
import { makeStyles, px2dp } from '#/components/styles';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { ma_from_page_enum, operation_online_shopKeeper_uuid, operation_online_uuid } from '#/shell/miniApps';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { useReturn } from '#/shell/useReturn';
import { openPage } from '../detail/openPage';
import { CategoryModule } from './CategoryModule';
import {
  BigProductTitle,
  MainPushTitle,
  ModuleGround,
  NewProductTitle,
  SLevelTitle,
  TodayMainPushTitle,
  TrendingTitle,
} from './moduleDrawings';
import {
  hasAnyRecommendData,
  type RecommendItem,
  type RecommendKey,
  StrategySubTypeEnum as subTypes,
} from './strategyProducts';

const TAG = 'HotProductRecommend';
/**
 * Both widths are design pixels and go through `px2dp` before they reach a card, which uses them
 * unconverted.
 */
const SINGLE_WIDTH = 362;
const MODULE_WIDTH = 274;

/**
 * Ties a list of the record to its code, title and title width; `key` must name a list of
 * `RecommendRecord`.
 */
interface Module {
  key: RecommendKey;
  subType: number;
  title: PictureSource;
  width: number;
}

/**
 * The order here is the order on the screen, whatever order the answer has: sub-type 6 comes first
 * and 2 last. A sub-type without an entry here is not drawn, even if the record holds products for
 * it.
 */
const modules: readonly Module[] = [
  { key: 'todayMainPush', subType: subTypes.TODAY_MAIN_PUSH, title: TodayMainPushTitle, width: 64 },
  { key: 'bigProduct', subType: subTypes.BIG_PRODUCT, title: BigProductTitle, width: 48 },
  { key: 'sLevel', subType: subTypes.S_LEVEL, title: SLevelTitle, width: 59 },
  { key: 'trending', subType: subTypes.TRENDING, title: TrendingTitle, width: 48 },
  { key: 'newProduct', subType: subTypes.NEW_PRODUCT, title: NewProductTitle, width: 32 },
  { key: 'mainPush', subType: subTypes.MAIN_PUSH, title: MainPushTitle, width: 48 },
];

/**
 * The known price goes along, so the detail page receives it together with the sku.
 */
function openProduct({ skuId, vexaPrice }: RecommendItem): void {
  KivLog.i(TAG, `点击商品: ${skuId}`);
  openPage('ProductDetail', { skuId, skuPrice: vexaPrice });
}

function openMore(bundleSubType: number): void {
  KivLog.i(TAG, `点击查看更多: subType=${bundleSubType}`);
  // The sub-type goes along for those who aren't shopkeepers: a press on the card of today's main
  // push sends `bundleSubType` 6. A shopkeeper's page gets a path without it.
  const page = Global.identityInfo.isShopKeeper
    ? { uuid: operation_online_shopKeeper_uuid, path: '/MonthlyHighlight' }
    : { uuid: operation_online_uuid, path: '/OperationOnlineHome', uriParams: { bundleSubType } };
  jumpToMiniAppFunc({ fromPage: ma_from_page_enum.OtherPage, ...page }, null, false);
}

/**
 * The effect clears the page's data before it asks, so cards that are on the screen vanish until
 * the answer arrives.
 */
const load = () => void dispatch({ type: 'productRecommend/fetchSearchPageData' });

/** What the sales strategy recommends to whoever hasn't searched yet. */
export function HotProductRecommend() {
  const s = useStyles();
  const record = useSelect((state) => state.productRecommend.searchPage);
  useEffect(() => {
    load();
    // Clearing also raises the request number, which discards an answer that is still on its way.
    // From a fresh store, loading makes the number 1 and leaving makes it 2, so the late answer no
    // longer matches.
    return () => dispatch({ type: 'productRecommend/clearSearchPageData' });
  }, []);
  // Another search that lay above has taken it along.
  useReturn(() => {
    // Reads the store directly for the state at the moment of return. Data that is still there is
    // kept, which avoids another request and a flicker.
    if (!hasAnyRecommendData(getStore().getState().productRecommend.searchPage)) load();
  });
  // Covers the time before the answer, a failed request and an empty answer alike: nothing is
  // drawn.
  if (!hasAnyRecommendData(record)) return null;
  const filled = modules.filter(({ key }) => record[key].length > 0);
  // Counts filled sub-types, not products: one sub-type with five products is still alone and gets
  // 362 instead of 274.
  const isAlone = filled.length === 1;
  const cards = filled.map(({ key, subType, title, width }) => (
    <CategoryModule
      key={key}
      titleImage={title}
      titleImageSize={{ width, height: 16 }}
      bgImage={ModuleGround}
      products={record[key]}
      subType={subType}
      moduleWidth={px2dp(isAlone ? SINGLE_WIDTH : MODULE_WIDTH)}
      onProductPress={openProduct}
      onMorePress={openMore}
    />
  ));
  if (isAlone) return <View style={s.single}>{cards}</View>;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={s.strip}>
      {cards}
    </ScrollView>
  );
}

const useStyles = makeStyles(() => ({
  single: { paddingVertical: 12, flexDirection: 'row', justifyContent: 'center' },
  strip: { height: 520, padding: 12, gap: 12 },
}));
