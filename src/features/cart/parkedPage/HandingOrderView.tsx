/*
 * Draws the page of parked carts: tabs in the title, a search field, the list of the chosen tab
 * and a dialog that confirms a deletion. useParkedCarts holds the tab, the typed text and the id
 * that waits for deletion, and the components here hand the user's actions back to it. The rows do
 * not come through that hook: ParkedCarts reads them from the store, out of the model that the
 * chosen tab names in its list field.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { KivDialog } from '#/components/dialog/KivDialog';
import { SearchField } from '#/components/form/SearchField';
import { emptyIcon1, emptyIcon5 } from '#/components/images/icons';
import { CardList } from '#/components/list/CardList';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { isChinese, t } from '#/i18n/i18n';
import { isIndustrialTenant } from '#/i18n/tenant';
import { ListLoadingStateEnum } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { useSelect } from '#/shell/store';
import type { ParkedCartEntry } from '../cartRecords';
import { ParkedCartCard } from './ParkedCartCard';
import { isNegotiation, type ParkedTab } from './parkedTabs';
import { useParkedCarts } from './useParkedCarts';

/** The carts that wait for their customers to come back. */
export default function HandingOrderView() {
  const s = useStyles();
  const colors = useColors();
  const page = useParkedCarts();
  const { tabs, tab, searchValue } = page;
  return (
    <PageContainer
      titlePosition="left"
      titleView={<Tabs tabs={tabs} chosen={tab} onChoose={page.changeTab} />}
      leftFunc={page.leave}
      style={{ backgroundColor: colors.page }}
    >
      <View style={s.search}>
        <SearchField
          placeholder={t(tab.placeholder)}
          value={searchValue ?? ''}
          maxLength={99}
          onChangeText={page.changeSearch}
          onSubmitEditing={({ nativeEvent }) => page.searchMethod(nativeEvent.text)}
        />
      </View>
      <ParkedCarts page={page} />
      <KivDialog
        show={page.delDialog}
        overlayClickable
        titleText={t('delete')}
        contentText={`${t('delCusPendOrderNotRec')}\n${t('confirmDelete')}`}
        cancelText={t('cancel')}
        confirmText={t('delete')}
        onClose={page.onClose}
        onConfirm={page.onSubmit}
      />
    </PageContainer>
  );
}

interface TabsProps {
  tabs: readonly ParkedTab[];
  /**
   * Compared by identity with the entries of tabs, so it has to be one of those very objects, not
   * a copy.
   */
  chosen: ParkedTab;
  onChoose: (tab: ParkedTab) => void;
}

function Tabs({ tabs, chosen, onChoose }: TabsProps) {
  const s = useStyles();
  // An industrial tenant gets no flag under its tabs; the title takes the mb8 style instead.
  const hasFlag = !isIndustrialTenant();
  // Three tabs in a language other than Chinese shrink to size 16. The tight style stands after
  // the chosen and unchosen ones, so its size wins over their 22 and 18.
  const isTight = tabs.length > 2 && !isChinese();
  return (
    <View role="tablist" style={s.tabs}>
      {tabs.map((tab) => (
        <KivTouchableOpacity
          key={tab.title}
          role="tab"
          aria-selected={tab === chosen}
          isNeedTimeOut={false}
          style={s.tab}
          onPress={() => onChoose(tab)}
        >
          <Text
            numberOfLines={1}
            style={[tab === chosen ? s.chosedChannel : s.unchosedChannel, isTight && s.tight, !hasFlag && s.mb8]}
          >
            {t(tab.title)}
          </Text>
          {hasFlag && <View style={[s.chosedFlag, tab === chosen && s.shown]} />}
        </KivTouchableOpacity>
      ))}
    </View>
  );
}

/**
 * One shared empty array, so that renders without data pass the list the same reference instead of
 * a new one.
 */
const none: readonly ParkedCartEntry[] = [];
const keyOf = ({ id }: ParkedCartEntry) => id;

/**
 * Without an argument, as in onLoadMore, searchMethod asks again for the text that is now in the
 * field. For a shopkeeper on the negotiation tab loadingState stays undefined, so missing data is
 * not shown as an error.
 */
function ParkedCarts({ page }: { page: ReturnType<typeof useParkedCarts> }) {
  const s = useStyles();
  // The tab decides which model is read, so both models have to hold these three fields.
  const { handingOrderData, handingUserInfo, shownSearch } = useSelect((state) => state[page.tab.list]);
  const customerOf = (pin: string) => handingUserInfo?.find((customer) => customer.pin === pin);
  // Nobody negotiates with a shopkeeper.
  const hasNone = Global.identityInfo.isShopKeeper && isNegotiation(page.tab);
  // Matters only while there is no data: with a load running the list shows as loading, with none
  // running as failed. An empty array is data, and leads to the empty picture.
  const whileNone = page.isLoading ? ListLoadingStateEnum.loading : ListLoadingStateEnum.error;
  // A query from parkedSearch carries cartType even when nothing was typed, so only a second key
  // tells of a search: { cartType: 0 } has one key, { cartType: 0, customerName: '苏' } has two.
  const isSearch = Object.keys(shownSearch).length > 1;
  return (
    <CardList
      data={handingOrderData ?? none}
      keyExtractor={keyOf}
      renderItem={(cart) => (
        <ParkedCartCard
          cart={cart}
          customer={customerOf(cart.customerPin)}
          onOpen={() => page.toShoppingCart(cart.customerPin)}
          onDelete={() => page.showDialog(cart.id)}
        />
      )}
      loadingState={handingOrderData || hasNone ? undefined : whileNone}
      onLoadMore={() => page.searchMethod()}
      empty={
        <ListEmptyImage
          type={isSearch ? emptyIcon5 : emptyIcon1}
          text={t(isSearch ? 'noParkedCartFound' : 'noParkedCarts')}
        />
      }
      contentContainerStyle={s.list}
    />
  );
}

/**
 * The flag keeps its box of 24 by 4 under an unchosen tab too and only gains a colour when chosen,
 * so the titles do not jump.
 */
const useStyles = makeStyles((c) => ({
  tabs: { height: 44, flexDirection: 'row' },
  tab: { height: 44, marginRight: 20, alignItems: 'center', justifyContent: 'flex-end' },
  chosedChannel: { fontSize: 22, lineHeight: 30, fontWeight: '600', color: c.text },
  unchosedChannel: { fontSize: 18, lineHeight: 30, fontWeight: '500', color: c.text2 },
  tight: { fontSize: 16 },
  chosedFlag: { width: 24, height: 4, marginTop: 5 },
  shown: { backgroundColor: c.mark },
  search: { padding: 12, paddingTop: 8, backgroundColor: c.card },
  list: { paddingBottom: 12 },
}));
