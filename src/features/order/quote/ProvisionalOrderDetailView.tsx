/*
 * Builds the page of one quotation from loading to operations. `useQuotation` supplies the order,
 * its loading state and a way to load again; `useQuotationOperations` takes that result and yields
 * the offers for the bar, the handler for them and the props of the confirmation dialog. Until
 * there is an order, a skeleton or an error stands in the page; afterwards a frame holds the
 * floors, with the dialog, the invoice panel and the guide beside it. The same page serves two
 * kinds of quotation, told apart by the `kind` it receives.
 */
import { type ComponentProps, useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { useSelect } from '#/shell/store';
import { setProvisionalOrderDetailPV } from '#/shell/tracks/orders';
import { waitIcon } from '../detail/floors/icons';
import { InvoicePanel } from '../detail/InvoicePanel';
import { DetailFrame } from '../detail/master/DetailFrame';
import { repeatOrder } from '../detail/repeatOrder';
import { REORDER_GUIDE_STORAGE_KEY } from '../guides/guideKeys';
import { ReorderGuide } from '../guides/ReorderGuide';
import type { QuotationDetail } from '../quotationRecords';
import { quotationStateLook } from '../rules/orderStates';
import { quotationNote } from '../rules/quotationOffers';
import { quotationStateEnum } from '../rules/quotationStates';
import { DeleteDialog } from './DeleteDialog';
import { OrderDetailSkeleton } from './OrderDetailSkeleton';
import { invoiceOfQuotation, ProvisionalOrderInvoiceFloorByTenant } from './ProvisionalOrderInvoiceFloor';
import { pickProduct } from './pickProduct';
import type { ProvisionalOrderDetailProps } from './provisionalOrderProps';
import { QuotationBar } from './QuotationBar';
import { QuotationInfo } from './QuotationInfo';
import { QuotedGoods } from './QuotedGoods';
import { Tip } from './Tip';
import { useQuotation } from './useQuotation';
import { billedQuotations, type QuotationKind, saleQuotations, useQuotationOperations } from './useQuotationOperations';

/** Gifts, attachments and services come with their goods. */
const repeatedGoodsOf = ({ provisionalCartProductDTOList }: QuotationDetail) =>
  pickProduct(provisionalCartProductDTOList)
    .filter(({ itemType }) => !itemType)
    .map(({ skuId, skuName, imgUrl, price, num }) => ({ skuId, skuName, imgUrl, price, num }));

/** One quotation: what it offers, how it stands, and what can be done with it now. */
export default function ProvisionalOrderDetailView(props: ProvisionalOrderDetailProps) {
  // The empty dependency list makes this run on mount and not on later renders.
  useEffect(() => setProvisionalOrderDetailPV(), []);
  // An external order code marks a billed quotation. The kind brings its own model for loading and
  // also goes to the operations, so both must come from the same choice.
  return <QuotationPage {...props} kind={props.externalOrderCode ? billedQuotations : saleQuotations} />;
}

/**
 * `kind` is taken out first, so that `useQuotation` gets just the props that identify the
 * quotation.
 */
export function QuotationPage({ kind, ...props }: ProvisionalOrderDetailProps & { kind: QuotationKind }) {
  const s = useStyles();
  const loaded = useQuotation(props, kind.model);
  // Receives the whole result of loading and not just the order. Like the other hooks it stands
  // above the early return, because React needs the same hooks in the same order on every render,
  // with or without an order.
  const { offers, operate, dialog } = useQuotationOperations(loaded, kind);
  const [showInvoice, setShowInvoice] = useState(false);
  const commonModelStyles = useSelect((state) => state.commonModelStyles);

  const { order, isLoading, load } = loaded;
  // Two cases have no order: while loading the skeleton shows, and after a load that brought
  // nothing the error state offers to try again. Everything below can rely on an order being
  // there.
  if (!order) {
    return (
      <PageContainer title={t('orderDetails')} style={s.bgColorGray}>
        {isLoading ? (
          <OrderDetailSkeleton commonModelStyles={commonModelStyles} />
        ) : (
          <ErrorState onReload={() => void load()} />
        )}
      </PageContainer>
    );
  }
  // A state without a look leaves the title undefined; the check before `t` keeps that from
  // failing.
  const look = quotationStateLook(order.orderState);
  // One flag decides both the repeat action in the frame and the guide that points it out, so the
  // guide does not speak of a button that is missing. Quotations of a deposit kind get neither.
  const showReorderButton = Boolean(order.oneMoreOrderFlag) && !kind.isDeposit;
  return (
    <View style={s.flex1}>
      <DetailFrame
        title={look && t(look.text)}
        onBack={() => Actions.pop()}
        onRepeat={showReorderButton ? () => repeatOrder(order.userPin, repeatedGoodsOf(order)) : undefined}
        head={isTakenOver(order) && <TopDetail />}
        foot={<QuotationBar price={order.price} offers={offers} onPress={operate} />}
      >
        <Floors order={order} canFold={kind.isDeposit} onInvoice={() => setShowInvoice(true)} />
      </DetailFrame>
      <DeleteDialog {...dialog} orderState={order.orderState} />
      <InvoicePanel invoice={invoiceOfQuotation(order)} visible={showInvoice} onClose={() => setShowInvoice(false)} />
      <ReorderGuide showReorderButton={showReorderButton} storageKey={REORDER_GUIDE_STORAGE_KEY.PROVISIONAL_ORDER} />
    </View>
  );
}

/** The customer completes it on a phone. */
const isTakenOver = ({ orderState, useVirtualAsset }: QuotationDetail) =>
  orderState === quotationStateEnum.TO_SUBMIT && useVirtualAsset === 1;

/**
 * Fills the head of the frame while the customer is completing the order on a phone.
 */
function TopDetail() {
  const s = useStyles();
  return (
    <View style={s.top}>
      <Picture source={waitIcon} size={14} color="#FFFFFF" />
      <Text style={[s.fontWhite14, s.shrink]}>{t('customerPickUpOrderVexaMiniProgram')}</Text>
    </View>
  );
}

/** One below the other; where there is room, the goods stand beside the rest. */
function Floors({ order, canFold, onInvoice }: ComponentProps<typeof QuotedGoods> & { onInvoice: () => void }) {
  const s = useStyles();
  // More than one column counts as wide: the goods and the information then share the row in equal
  // halves. Otherwise neither gets `flex1`, and they stack at their natural height.
  const isWide = useColumns() > 1;
  // When the customer has taken over, the head of the page already says so, and a second note
  // would stand right below it.
  const note = isTakenOver(order) ? undefined : quotationNote(order);
  return (
    <>
      {note && <Tip textContent={t(note)} />}
      <View style={[s.cards, isWide && s.wide]}>
        <View style={isWide && s.flex1}>
          <QuotedGoods order={order} canFold={canFold} />
        </View>
        <View style={[s.column, isWide && s.flex1]}>
          <QuotationInfo order={order} />
          <ProvisionalOrderInvoiceFloorByTenant provisionalOrderDetail={order} onPressInvoice={onInvoice} />
        </View>
      </View>
    </>
  );
}

/**
 * `shrink` lets a long text wrap beside its icon, since texts in React Native do not shrink in a
 * row by themselves.
 */
const useStyles = makeStyles(() => ({
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 24,
    paddingBottom: 4,
  },
  shrink: { flexShrink: 1 },
  cards: { gap: 8, paddingVertical: 8, paddingHorizontal: 12 },
  wide: { flexDirection: 'row', alignItems: 'flex-start', gap: 16 },
  column: { gap: 8 },
}));
