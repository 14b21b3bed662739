/*
 * Lists single pieces and ties their search to the page's focus and to the scanner.
 * usePieceQueries starts the searches and returns the word for the search box, while the rows
 * themselves come from the productList state of the store. The list ref is shared: ProductRows
 * fills it, and usePieceQueries scrolls through it to the top when the wanted code or word
 * changes. The kind of sale, read at mount, decides the placeholder, the scan button, the
 * background and the look of the rows.
 */
import { useFocusEffect } from '@react-navigation/native';
import ScanLine from 'lucide-react-native/icons/scan-line';
import { useCallback, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import type { KivListHandle } from '#/components/list/listParts';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { productSalesBusinessTypeEnum as sales } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { getStore, useSelect } from '#/shell/store';
import { setPrototypeProductListPV } from '#/shell/tracks/products';
import { ProductRows, RowsEnd } from '../list/ProductRows';
import { leaveScanner, scanProducts } from '../search/codeSearch';
import type { ProductItem } from '../search/searchRecords';
import { PieceItem } from './PieceItem';
import { usePieceQueries } from './usePieceQueries';

/**
 * Stands outside the component so that the list gets the same function on every render.
 */
const renderFooter = (loadingState: number) => <RowsEnd loadingState={loadingState} />;

interface Props {
  /** Was scanned above this page. */
  code?: string;
}

/** Single pieces for sale: samples from the shop floor, or clearance goods. */
export default function PrototypeProductListView({ code }: Props) {
  const s = useStyles();
  // Fixed at mount, because the request, the rows and the layout all depend on it and must agree
  // with each other.
  const [isClearance] = useState(() => getStore().getState().Common.businessType === sales.CLEARANCE.key);
  const list = useRef<KivListHandle>(null);
  const { word, isReplacing, onRefresh, onEndReached } = usePieceQueries(isClearance, list, code);
  const { productListInfo, loadingState, failed, refreshing, addrPrefix } = useSelect((state) => state.productList);
  useEffect(() => setPrototypeProductListPV(), []);
  // Runs each time the page gains focus, not just at mount. The useCallback with no dependencies
  // matters: with a new function on each render, useFocusEffect would clean up and run again every
  // time.
  useFocusEffect(
    useCallback(() => {
      // Returning to this page ends the scanner's hold at once; on a POS device the returned
      // cleanup does so again when focus is lost.
      leaveScanner();
      // Terminals scan while this page lies on top; elsewhere the scanner does.
      return Global.isPosDevice ? leaveScanner : undefined;
    }, []),
  );
  // Changes only with the picture prefix or the kind of sale, so other renders of the page give
  // the list no reason to draw its rows anew.
  const renderItem = useCallback(
    (item: ProductItem) => <PieceItem {...{ item, addrPrefix, isClearance }} />,
    [addrPrefix, isClearance],
  );
  return (
    <PageContainer
      style={s.page}
      searchValue={word}
      searchPlaceholder={t(isClearance ? 'searchProductInfo' : 'productSearchDes')}
      searchClickFunc={() => Actions.jumpTo({ routeName: 'ProductListSearch' })}
      rightCon={isClearance && <BarButton icon={ScanLine} label={t('scan')} onPress={scanProducts} />}
    >
      <View style={[s.flex1, !isClearance && s.sheet]}>
        <ProductRows
          {...{ productListInfo, loadingState, failed, refreshing, renderItem, renderFooter }}
          listRef={list}
          isFree
          isReplacing={isReplacing}
          onRefresh={onRefresh}
          onEndReached={onEndReached}
          contentStyle={isClearance && s.cards}
        />
      </View>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page },
  sheet: { backgroundColor: c.card },
  // Half of the room between two cards.
  cards: { paddingHorizontal: 6 },
}));
