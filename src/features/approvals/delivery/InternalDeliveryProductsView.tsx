/*
 * Lists the goods of one category and lets the user put amounts of them into the cart. The
 * category comes from useOrder and is part of the list's search from the first page on. Adding
 * takes two steps: the plus button fetches the stock figures of that product, then a sheet with
 * GoodsOrder opens over the list. The foot sums up the cart, opens it in CartPanel and leads on to
 * the application once something is chosen.
 */
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import Plus from 'lucide-react-native/icons/plus';
import ScanLine from 'lucide-react-native/icons/scan-line';
import { useCallback, useState } from 'react';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { RowTouchable } from '#/components/button/RowTouchable';
import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { Picture } from '#/components/images/Picture';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { PageFoot } from '#/components/page/PageFoot';
import { makeStyles, useColors } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { DetailSheet } from '#/features/product/detail/DetailSheet';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { getStore } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useSteady } from '#/shell/useSteady';
import { numberFixTwo } from '#/shell/utils/amounts';
import { GoodsLine } from '../GoodsLine';
import { RowList } from '../goods/RowList';
import { scanGoods } from '../goods/scanGoods';
import { withShop } from '../goods/withShop';
import { CartPanel } from './CartPanel';
import type { AlloInfo, OrderableGoods } from './deliveryRecords';
import { type GoodsSearch, getAlloInfo, getProductList } from './deliveryService';
import { GoodsOrder } from './GoodsOrder';
import { piecesOf } from './orderLines';
import { useOrder } from './useOrder';

/** Digits are a code, anything else a name. */
const searchOf = (text: string): GoodsSearch =>
  /^\d+$/.test(text) ? { skuId: text, skuName: null } : { skuId: null, skuName: text };

/**
 * Reads the user at each call and not once at load, so a request carries whoever is signed in at
 * that moment. The const assertion keeps the literal type 2 that the service's types ask for.
 */
const asker = () => {
  const { pin, tenantId } = getStore().getState().Common.userInfo;
  return { pin, tenantId, findPath: 2 as const };
};

/**
 * The page handed in is one less than the pageNum that is sent: 0 is asked for as 1, and 3 as 4,
 * with ten goods to a page.
 */
function loadGoods(search: GoodsSearch & { firstCategoryId: string }, page: number) {
  return withShop(({ id: shopId }) =>
    getProductList({ ...asker(), ...search, shopId, pageNum: page + 1, pageSize: 10 }),
  );
}

/**
 * The records and the drawn rows both go by skuId. The cart tells its lines apart by id instead,
 * so the two keys must not be mixed up.
 */
const keyOf = ({ skuId }: OrderableGoods) => skuId;

/** The goods of one group, to be chosen for an order to the store's warehouse. */
export default function InternalDeliveryProductsView() {
  const s = useStyles();
  const { text3 } = useColors();
  const { category, cart } = useOrder();
  // Undefined means that the sheet is shut. The product may stand here without alloInfo, as the
  // stock figures can fail to come.
  const [asked, setAsked] = useState<{ product: OrderableGoods; alloInfo?: AlloInfo }>();
  const [cartModalVisible, setCartModalVisible] = useState(false);
  const alone = useAlone();
  const list = useRecords({
    load: loadGoods,
    first: { firstCategoryId: category.id ?? '', ...searchOf('') },
    keyOf,
  });

  // The typed text is turned into a search by searchOf: 1234 is sent as a skuId with a null name,
  // 12a as a name with a null skuId.
  const search = useListSearch(list, searchOf);
  const order = useSteady((product: OrderableGoods) =>
    alone(async () => {
      // Taken before the wait, so that it can be asked afterwards whether this page is still on
      // top. Without it a slow answer would open the sheet on a page that the user has left.
      const isStillOnTop = notePage();
      const answer = await KivLoading.during(() =>
        withShop(({ id: shopId }) => getAlloInfo({ ...asker(), shopId, skuId: product.skuId })),
      );
      // A failure is told but doesn't end the step: the sheet opens all the same, with whatever
      // data the answer holds. GoodsOrder therefore has to cope with a missing alloInfo.
      if (!answer.success) sayFailure(answer, 'queryFailed');
      if (isStillOnTop()) setAsked({ product, alloInfo: answer.data });
    }),
  );
  // Changes only when order does, so opening the sheet or the cart panel gives the list no new
  // renderer as long as order stays the same.
  const renderGoods = useCallback((goods: OrderableGoods) => <GoodsRow goods={goods} onOrder={order} />, [order]);
  // GoodsOrder is mounted only while a product is asked for, so nothing it holds of one product
  // carries over once the sheet has closed. The foot counts lines and pieces apart: 3 of one
  // product and 2 of another are 2 goods and 5 pieces.
  return (
    <PageContainer
      {...search.box}
      searchPlaceholder={t('enterGoodsCodeOrName')}
      rightCon={<BarButton icon={ScanLine} label={t('scan')} onPress={() => scanGoods(search.submit)} />}
      hasBottomTabBar
      style={s.bgColorGray}
    >
      <RowList
        data={list.records}
        keyExtractor={keyOf}
        renderItem={renderGoods}
        loadingState={list.loadingState}
        refreshing={list.refreshing}
        onRefresh={list.onRefresh}
        onLoadMore={list.onLoadMore}
        empty={<ListEmptyImage text={t('noProductsFound')} />}
      />
      <PageFoot>
        <KivTouchableOpacity
          aria-haspopup="dialog"
          isNeedTimeOut={false}
          style={s.chosen}
          onPress={() => setCartModalVisible(true)}
        >
          <Text numberOfLines={1} style={s.fontTitle16}>
            {cart.length ? t('chosenGoods', { count: cart.length, pieces: piecesOf(cart) }) : t('noGoodsChosen')}
          </Text>
          <Picture source={ChevronUp} size={16} color={text3} />
        </KivTouchableOpacity>
        <KivButton
          kind="main"
          title={t('reviewApplication')}
          disabled={!cart.length}
          contentContainerStyle={s.next}
          onPress={() => Actions.push({ routeName: 'InternalDeliveryApplyDetail' })}
        />
      </PageFoot>
      <DetailSheet title={t('orderQuantity')} visible={asked !== undefined} onClose={() => setAsked(undefined)}>
        {asked && <GoodsOrder {...asked} alloInfo={asked.alloInfo} onAdded={() => setAsked(undefined)} />}
      </DetailSheet>
      <CartPanel visible={cartModalVisible} onClose={() => setCartModalVisible(false)} />
    </PageContainer>
  );
}

interface RowProps {
  goods: OrderableGoods;
  onOrder: (goods: OrderableGoods) => void;
}

/**
 * Two touch areas stand side by side: picture and text lead to the product's own page, the plus
 * hands the goods to onOrder. The plus is an icon without text, so its label names the goods for
 * screen readers.
 */
function GoodsRow({ goods, onOrder }: RowProps) {
  const s = useStyles();
  const { actionText } = useColors();
  const { skuId, skuName, completeMainPic, skuPrice } = goods;
  return (
    <View style={s.row}>
      <RowTouchable
        style={s.flex1}
        onPress={() => Actions.push({ routeName: 'ProductDetail', props: { skuId, pageFrom: 'internal' } })}
      >
        <GoodsLine picture={completeMainPic ?? ''} code={t('itemCodeFormatted', [skuId])} name={skuName} facts={[]} />
      </RowTouchable>
      <View style={s.side}>
        <KivTouchableOpacity
          aria-label={`${t('add')} ${skuName ?? ''}`}
          timeOut={500}
          style={s.plus}
          onPress={() => onOrder(goods)}
        >
          <Picture source={Plus} size={20} color={actionText} />
        </KivTouchableOpacity>
        <Price amount={numberFixTwo(skuPrice)} size={16} />
      </View>
    </View>
  );
}

/**
 * The plus can be touched on 44 by 44 around an icon of 20. Its margins of -10 reach into the
 * row's padding of 12, which leaves 2 to the edge; with the 12 around the icon inside its area,
 * the icon itself sits 14 from the edge.
 */
const useStyles = makeStyles((c) => ({
  row: {
    flexDirection: 'row',
    gap: 8,
    padding: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
    backgroundColor: c.card,
  },
  side: { alignItems: 'flex-end', justifyContent: 'space-between' },
  plus: { width: 44, height: 44, marginTop: -10, marginRight: -10, alignItems: 'center', justifyContent: 'center' },
  chosen: { flex: 1, height: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
  next: { height: 48, minWidth: 120, paddingHorizontal: 16 },
}));
