/*
 * Lists the channel's orders with a search field, status chips, a merchant filter and the buttons
 * of each order. Rows and applied filters live in the RapidDeliveryOrder model, and changes to the
 * filters go through narrow from useRapidOrders. The text being typed is local until a request
 * takes it along. Revealed phones and the pick-up code panel are shared by the cards, so they are
 * held here and passed down.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import type { KivListHandle } from '#/components/list/listParts';
import { StatusChips } from '#/components/list/StatusChips';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { openPage } from '#/features/product/detail/openPage';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { setMsOrderListPV } from '#/shell/tracks/orders';
import { useSteady } from '#/shell/useSteady';
import { SearchRow } from '../list/OrderListHead';
import { OrderRows } from '../list/OrderRows';
import { PickupCodeModal } from './components';
import { MerchantSheet } from './MerchantSheet';
import type { ChannelOffer } from './offers';
import { RapidOrderCard } from './RapidOrderCard';
import { getStatusTabConfig } from './rapidEnums';
import type { ChannelOrder } from './rapidRecords';
import { useClaim } from './useClaim';
import { hiddenPhone, usePhones } from './usePhones';
import { usePickupCodes } from './usePickupCodes';
import { useRapidOrders } from './useRapidOrders';

/**
 * Both helpers stand outside the component, so their identity stays the same from one render to
 * the next.
 */
const keyOf = ({ channelOrderId }: ChannelOrder) => channelOrderId;
const open = ({ channelOrderId }: ChannelOrder) => openPage('RapidDeliveryOrderDetailQo', { channelOrderId });

/** What customers have ordered from the store through the instant-delivery channel. */
export default function RapidDeliveryOrderList() {
  const s = useStyles();
  const list = useRef<KivListHandle>(null);
  // narrow is taken out because it serves the filters alone. What remains is spread into OrderRows
  // as its props.
  const { narrow, ...rows } = useRapidOrders(list);
  const { orderList, merchantList, currentMerchantId, currentStatus, searchKeyword } = useSelect(
    (state) => state.RapidDeliveryOrder,
  );
  const { phones, toggle } = usePhones();
  const { showPickupCodes, panel } = usePickupCodes();
  // The callback is told whether the claim was done and refreshes the rows just when it was not.
  const claim = useClaim('RapidDeliveryOrder/claimPerformance', (isDone) => {
    if (!isDone) rows.onRefresh();
  });
  // What stands in the field, which can differ from searchKeyword in the store, the keyword last
  // applied.
  const [searchValue, setSearchValue] = useState('');
  const [showMerchants, setShowMerchants] = useState(false);
  useEffect(() => setMsOrderListPV(), []);

  const onTogglePhone = useSteady((order: ChannelOrder) => void toggle(order));
  // One handler serves every card, so the order comes as an argument. Claiming needs the store's
  // innerOrderId, while the pick-up codes take the whole order.
  const onOffer = useSteady((offer: ChannelOffer, order: ChannelOrder) => {
    if (offer === 'claim') claim(order.innerOrderId);
    else void showPickupCodes(order);
  });
  // phones has to be among the dependencies, or a revealed number would not reach its card. Orders
  // without an entry share the one hiddenPhone object, so their memoised cards see no change in
  // that prop.
  const renderOrder = useCallback(
    (order: ChannelOrder) => (
      <RapidOrderCard
        order={order}
        shown={phones[order.channelOrderId] ?? hiddenPhone}
        onOpen={open}
        onTogglePhone={onTogglePhone}
        onOffer={onOffer}
      />
    ),
    [phones, onTogglePhone, onOffer],
  );

  // The chips know a tab by its id and the store by its statusFlag, so the tab is looked up in
  // both directions. A status that no tab has selects chip 0, and an id without a tab asks for
  // null, which counts as no status filter.
  const tabs = getStatusTabConfig();
  // With no match this is undefined. The filter then reads as all merchants and does not count as
  // narrowing the list.
  const merchant = merchantList.find(({ channelMerchantId }) => channelMerchantId === currentMerchantId);
  const typed = searchValue.trim();
  /** What is typed goes along, submitted or not. */
  const ask = (filter?: Parameters<typeof narrow>[0]) => narrow({ searchKeyword: typed, ...filter });
  // An explicit filter is spread last and so wins over the typed text. With '88' typed but not
  // submitted, choosing merchant 5 asks for keyword '88' and merchant 5 together. A refresh
  // follows the same rule: if '88' is typed while the applied keyword is '', it calls ask and
  // applies '88', and if both are equal it reloads the rows as they are.
  return (
    <PageContainer title={t('rapidOrders')} navigationBarStyle={s.bar} style={s.page}>
      <SearchRow
        value={searchValue}
        placeholder={t('rapidSearchHint')}
        filterText={merchant?.channelMerchantName ?? t('rapidAllMerchants')}
        onChange={(text) => {
          // Emptying the field lifts an applied keyword at once, without a submit. The '' has to
          // be given explicitly, because typed still holds the text from before this change. If no
          // keyword was applied, nothing is requested.
          setSearchValue(text);
          if (!text && searchKeyword) ask({ searchKeyword: '' });
        }}
        onSearch={(text) => ask({ searchKeyword: text.trim() })}
        isFiltered={merchant !== undefined}
        onShowFilter={() => setShowMerchants(true)}
      />
      <StatusChips
        entries={tabs.map(({ id, statusName }) => ({ name: statusName, flag: id }))}
        chosen={tabs.find(({ statusFlag }) => statusFlag === currentStatus)?.id ?? 0}
        onChoose={(id) => ask({ currentStatus: tabs.find((tab) => tab.id === id)?.statusFlag ?? null })}
      />
      <OrderRows
        ref={list}
        {...rows}
        onRefresh={typed === searchKeyword ? rows.onRefresh : () => ask()}
        orders={orderList}
        keyOf={keyOf}
        renderOrder={renderOrder}
        isNarrowed={currentStatus !== null || merchant !== undefined || searchKeyword !== ''}
        noneText="noOrdersYet"
      />
      <MerchantSheet
        visible={showMerchants}
        merchantList={merchantList}
        currentMerchantId={currentMerchantId}
        onClose={() => setShowMerchants(false)}
        onConfirm={(id) => {
          // The sheet closes whatever was confirmed, but confirming the merchant already in use
          // sends no request.
          setShowMerchants(false);
          if (id !== currentMerchantId) ask({ currentMerchantId: id });
        }}
      />
      <PickupCodeModal {...panel} />
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { borderBottomWidth: 0 },
  page: { backgroundColor: c.page, paddingBottom: 0 },
}));
