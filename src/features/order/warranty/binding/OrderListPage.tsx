/*
 * Lists main orders of one channel, lets the user tick goods and leads on to the page that submits
 * the binding. By phone, a dialog asks for a number before anything is searched; otherwise a
 * search box feeds useMainOrders directly. The selection lives in the warrantyBinding store, so
 * OrderCard gets it from there and each press writes a new list back. The next page is given only
 * the bindMethod as a prop.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { SearchBox } from '#/components/form/SearchBox';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { ListLoadingStateEnum } from '#/shell/enums';
import { dispatch, useSelect } from '#/shell/store';
import { maskedPhone } from '#/shell/utils';
import { OrderRows } from '../../list/OrderRows';
import type { MainOrder, SelectedLine } from './bindingRecords';
import { readOrder, toggleLine, toggleOrder } from './channels';
import { FootBar } from './FootBar';
import { OrderCard } from './OrderCard';
import { type PhoneQuery, PhoneQueryDialog } from './PhoneQueryDialog';
import { type OrderListPageProps, useMainOrders } from './useMainOrders';

/**
 * Takes the whole new selection, not a change to it, so callers must start from the current one.
 */
const select = (payload: readonly SelectedLine[]) =>
  dispatch({ type: 'warrantyBinding/updateSelectedProducts', payload });

/** Orders of the other channel come once for each of their goods. */
const keyOf = ({ dispatcherOrderSN, orderIdStr, skuCode = '' }: MainOrder): string =>
  `${dispatcherOrderSN ?? orderIdStr}_${skuCode}`;

/** Chooses the goods that a warranty is to cover. */
export default function OrderListPage(props: OrderListPageProps) {
  // Fixed by the route that opened the page; it picks the search box, the reading of orders and
  // the rules for comparing lines.
  const { bindMethod } = props;
  const s = useStyles();
  const isByPhone = bindMethod === 'phone';
  // Holds the orders and the state of the search. Until hasSearched is true, the rows are given
  // the state complete in place of the real one, and the empty view asks for a search instead of
  // saying that nothing was found.
  const orders = useMainOrders(props);
  const selected = useSelect((state) => state.warrantyBinding.selectedProducts);
  // Starts open by phone, since there is nothing to list without a number.
  const [isAsking, setAsking] = useState(isByPhone);
  const [isSearching, setSearching] = useState(false);
  // The last number searched for, kept even when nothing was found. It stays undefined in the
  // other channel, so the title has no tag there.
  const [phone, setPhone] = useState<PhoneQuery>();

  // Keeps the dialog in its loading state during the search and closes it only if something was
  // found; otherwise it stays open for another try. A repeated search for the same number keeps
  // the selection, while the same mobile with another area code clears it. On the first search
  // phone is undefined, so the mobiles differ and the area code isn't looked at.
  async function searchPhone(wanted: PhoneQuery): Promise<void> {
    setSearching(true);
    // What was chosen is somebody else's, and so are its proofs.
    if (wanted.mobile !== phone?.mobile || wanted.areaCode !== phone.areaCode)
      void dispatch({ type: 'warrantyBinding/clearSelectedProducts' });
    // Has to come after the comparison above, which needs the previous number.
    setPhone(wanted);
    const isFound = await orders.searchPhone(wanted);
    setSearching(false);
    if (isFound) setAsking(false);
  }
  const askPhone = () => setAsking(true);
  // Reached only with at least one line selected, as the button is disabled for an empty
  // selection.
  const next = () => Actions.push({ routeName: 'WarrantyBindSubmit', props: { bindMethod } });
  // Both the title and the search box get the masked form; the full number goes only to the
  // search.
  const shownPhone = phone && maskedPhone(phone.mobile);
  return (
    <View style={s.flex1}>
      <PageContainer titleView={<Title tag={shownPhone} />} hasBottomTabBar style={s.bgColorGray}>
        <View style={s.bgColorWhite}>
          <View style={s.search}>
            {isByPhone ? (
              <SearchBox
                searchClickFunc={askPhone}
                searchValue={shownPhone}
                searchPlaceholder={t('warrantyBindingPhoneQueryTitle')}
              />
            ) : (
              <SearchBox searchPlaceholder={t('warrantyBindingSearchHint')} searchFunc={orders.searchFunc} />
            )}
          </View>
        </View>
        <OrderRows
          orders={orders.productList}
          keyOf={keyOf}
          renderOrder={(order) => {
            // Read here as well as in OrderCard because a press on the head needs the lines in
            // their chosen form. The arguments that the card passes to onOrderSelect are left
            // aside, and the same chosen serves both kinds of press, so lines ticked singly and
            // with the whole order compare alike.
            const { lines, chosen } = readOrder(order, bindMethod);
            return (
              <OrderCard
                data={order}
                bindMethod={bindMethod}
                selectedItems={selected}
                onItemSelect={(line) => select(toggleLine(selected, line, bindMethod))}
                onOrderSelect={() => select(toggleOrder(selected, lines.map(chosen), bindMethod))}
              />
            );
          }}
          orderListLoadingState={orders.hasSearched ? orders.loadingState : ListLoadingStateEnum.complete}
          refreshing={false}
          onRefresh={orders.searchAgain}
          onEndReached={orders.loadMore}
          empty={<Nothing onSearch={isByPhone ? askPhone : undefined} hasSearched={orders.hasSearched} />}
        />
        <FootBar title={t('warrantyBindingNext')} disabled={!selected.length} onPress={next}>
          <Text style={s.fontTitle16}>{t('warrantyBindingChosen', { count: selected.length })}</Text>
        </FootBar>
      </PageContainer>
      <PhoneQueryDialog
        visible={isAsking}
        loading={isSearching}
        onClose={() => setAsking(false)}
        onConfirm={(wanted) => void searchPhone(wanted)}
      />
    </View>
  );
}

/**
 * The divider belongs to the tag, so without a tag the heading stands alone in the centre.
 */
function Title({ tag }: { tag?: string }) {
  const s = useStyles();
  return (
    <View style={s.title}>
      <Text role="heading" aria-level={1} numberOfLines={1} style={[s.fontTitle18, s.fontMedium]}>
        {t('warrantyBindingChooseGoods')}
      </Text>
      {tag && (
        <>
          <View style={s.divider} />
          <Text style={s.fontSubtitle14}>{tag}</Text>
        </>
      )}
    </View>
  );
}

/**
 * Before a search it asks for a number, afterwards it says that there are no orders and adds a
 * hint. The button appears only with onSearch, which the page gives by phone alone, to open the
 * dialog again.
 */
function Nothing({ onSearch, hasSearched }: { onSearch?: () => void; hasSearched: boolean }) {
  const s = useStyles();
  const title = t(hasSearched ? 'warrantyBindingNoOrders' : 'warrantyBindingPhoneQueryTitle');
  return (
    <View style={s.nothing}>
      <ListEmptyImage
        type={ListEmptyImage.ImgType[1]}
        text={title}
        action={onSearch && { title: t('warrantyBindingQuery'), onPress: onSearch }}
      />
      {hasSearched && <Text style={[s.fontSubtitle14, s.textCenter]}>{t('warrantyBindingNoOrdersHint')}</Text>}
    </View>
  );
}

/**
 * The search row has the same maximum width of 1200 as the content of FootBar, so their edges line
 * up on wide screens.
 */
const useStyles = makeStyles(() => ({
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  divider: { width: 1, height: 12, backgroundColor: '#A6A6A6' },
  search: { width: '100%', maxWidth: 1200, alignSelf: 'center', paddingVertical: 8, paddingHorizontal: 12 },
  nothing: { flex: 1, justifyContent: 'center', gap: 8, padding: 24 },
}));
