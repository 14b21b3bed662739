/*
 * Lists the places where one product lies, page by page, under a head with its totals. The query
 * is built once from the store, so saleableDetailId and topTabNum2 must be set before this page
 * mounts. Each answer carries both a page of locations, which go to useRecords, and the product
 * itself, which is kept in state for the head and for the transfer button.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { STOCK_OF } from '#/features/tradeIn/stockState';
import { t } from '#/i18n/i18n';
import { getStore } from '#/shell/store';
import { GoodsLine } from '../GoodsLine';
import { pictureOf } from '../goods/pictureOf';
import { RowList } from '../goods/RowList';
import { hasTransfers, openTransferForm } from '../transfer/openTransferForm';
import { useQuantityColor } from './quantityStyle';
import { regionTypeEnum, type SaleableDetail, type StockLocation } from './stockRecords';
import { getSaleableDetailList } from './stockService';

const PAGE_SIZE = 10;
const [FROM_SHELVES, ELSEWHERE] = [1, 4] as const;

/** A place may hold the same product twice: the rows are told apart by where they stand. */
const placeOf = (_: StockLocation, at: number) => String(at);
/**
 * Defined outside the component, so the list gets the same function on every render.
 */
const renderLocation = (location: StockLocation) => <LocationRow {...location} />;

/** Where the pieces of one product lie. */
export default function SaleableDetailView() {
  const s = useStyles();
  const [saleableDetail, setSaleableDetail] = useState<SaleableDetail>();
  // The initializer runs only on mount, which keeps one and the same query object for the life of
  // the page. Later changes in the store don't alter it. The store tab asks with locTag 1, any
  // other tab with 4.
  const [first] = useState(() => {
    const { Common, oldToNew } = getStore().getState();
    return {
      whId: Common.userInfo.shopId,
      locTag: oldToNew.topTabNum2 === STOCK_OF.store ? FROM_SHELVES : ELSEWHERE,
      outSkuId: oldToNew.saleableDetailId,
    };
  });
  const list = useRecords({
    // Pages count from 0 here and from 1 in the service: page 0 asks for pageNum 1, page 2 for
    // pageNum 3.
    async load(query: typeof first, page) {
      const { data, ...answer } = await getSaleableDetailList({ ...query, pageNum: page + 1, pageSize: PAGE_SIZE });
      // A failed answer leaves the product of the last good one, so the head and the button don't
      // vanish when a further page can't be loaded.
      if (answer.success) setSaleableDetail(data);
      // Renames the fields of the service to those that useRecords expects; without data both are
      // undefined.
      return { ...answer, data: { content: data?.stockInfoList, totalPages: data?.pages } };
    },
    first,
  });
  return (
    <PageContainer title={t('inventoryDetails')} hasBottomTabBar style={s.bgColorGray}>
      <RowList
        data={list.records}
        keyExtractor={placeOf}
        renderItem={renderLocation}
        loadingState={list.loadingState}
        refreshing={list.refreshing}
        onRefresh={list.onRefresh}
        onLoadMore={list.onLoadMore}
        header={saleableDetail && <Head detail={saleableDetail} />}
      />
      {hasTransfers() && saleableDetail && (
        <FootButton
          title={t('applyForTransfer')}
          onPress={() => openTransferForm({ ...saleableDetail, outSkuId: saleableDetail.skuId })}
        />
      )}
    </PageContainer>
  );
}

/** The product with all that there is of it, and the heads of the columns below. */
function Head({ detail }: { detail: SaleableDetail }) {
  const s = useStyles();
  const colorOf = useQuantityColor();
  const { skuId, skuName, totalQtyAvailable, regionQtyList } = detail;
  // A region that the answer leaves out counts as 0. If only the front is listed, with 5 pieces,
  // the tags show 5 for the front and 0 for the back.
  const inRegion = (region: number) =>
    regionQtyList?.find(({ regionType }) => regionType === region)?.qtyAvailable ?? 0;
  // The tags for front and back appear under the same condition as the transfer button. The column
  // heads are part of this header, so they scroll with the list.
  return (
    <>
      <View style={s.goods}>
        <GoodsLine picture={pictureOf(detail)} code={t('itemCode') + skuId} name={skuName} facts={[]} />
        <View style={s.quantities}>
          <Text style={[s.total, colorOf(totalQtyAvailable)]}>
            {t('inventoryQuantity')}
            <Text style={s.fontMedium}>{totalQtyAvailable ?? 0}</Text>
          </Text>
          {hasTransfers() && (
            <>
              <Text style={s.tag}>{t('frontOfStore', [inRegion(regionTypeEnum.front)])}</Text>
              <Text style={s.tag}>{t('backOfStore', [inRegion(regionTypeEnum.back)])}</Text>
            </>
          )}
        </View>
      </View>
      <View style={[s.row, s.heads]}>
        <Text style={[s.fontSubtitle14, s.area]}>{t('warehouseArea')}</Text>
        <Text style={[s.fontSubtitle14, s.area]}>{t('warehouseLocation')}</Text>
        <Text style={[s.fontSubtitle14, s.quantity]}>{t('inventoryAmount')}</Text>
      </View>
    </>
  );
}

function LocationRow({ parName, locName, qtyAvailable }: StockLocation) {
  const s = useStyles();
  const colorOf = useQuantityColor();
  // The outer view paints the background over the full width, while the inner one is set in from
  // the left, and its dividing line with it.
  return (
    <View style={s.place}>
      <View style={[s.row, s.line]}>
        <Text style={[s.fontTitle16, s.area]}>{parName}</Text>
        <Text style={[s.fontTitle16, s.area]}>{locName}</Text>
        <Text style={[s.fontTitle16, s.fontMedium, s.quantity, colorOf(qtyAvailable)]}>{qtyAvailable ?? 0}</Text>
      </View>
    </View>
  );
}

/**
 * The heads and the rows share area and quantity, so the columns align at 3 : 3 : 2. At a width of
 * 360, 24 go to the sides and 24 to the gaps, which leaves 117, 117 and 78. In line, a margin of
 * 12 replaces the left padding; changing one without the other would shift the rows against their
 * heads.
 */
const useStyles = makeStyles((c) => ({
  goods: { marginBottom: 12, padding: 12, gap: 12, backgroundColor: c.card },
  quantities: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  total: { fontSize: 16, lineHeight: 24 },
  tag: {
    paddingHorizontal: 4,
    borderRadius: 2,
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '500',
    color: c.text2,
    backgroundColor: c.field,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12 },
  heads: { height: 40, backgroundColor: c.card },
  place: { backgroundColor: c.card },
  line: {
    minHeight: 48,
    paddingVertical: 12,
    paddingLeft: 0,
    marginLeft: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  area: { flex: 3, minWidth: 0 },
  quantity: { flex: 2, textAlign: 'right' },
}));
