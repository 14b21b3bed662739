/*
 * Loads one prepayment by its number and lays it out, with its coupons and facts, as the document
 * that the shared page draws. The list's record only fills gaps in the loaded one. From here the
 * user can pay an order that still waits for money, or open the refund form for a single coupon;
 * after either the record may be out of date, so it can be loaded again.
 */
import { FootButton } from '#/components/button/FootButton';
import { KivButton } from '#/components/button/KivButton';
import { useDetail } from '#/components/page/useDetail';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { getPrestoreTextByTenant } from '#/i18n/tenant';
import { Actions } from '#/shell/Actions';
import { backToList } from '#/shell/backToList';
import { timeFormat } from '#/shell/time';
import { useReturn } from '#/shell/useReturn';
import { customerOfPrestore } from '../../documents/customers';
import { DocumentPage } from '../../documents/DocumentPage';
import { isPaid } from '../../payAhead';
import { type Prestore, type PrestoreItem, prestoreStatusEnum } from '../prestoreRecords';
import { getOrderDetails } from '../prestoreService';
import { ItemRow } from './ItemRow';
import { isToPay, payPrestore } from './payPrestore';
import { iconOfPrestore } from './prestoreLook';

interface Props {
  depositNum: string;
  /** The list's record: its state may stand only there. */
  order?: Prestore;
  /** "TrackingListView" when it was opened from there. */
  from?: string;
}

const TIME = 'YYYY-MM-DD HH:mm';

/** What a customer has paid ahead, coupon by coupon. */
export default function OrderDetails({ depositNum, order, from }: Props) {
  const s = useCommonStyles();
  const { detail: loaded, isFailed, load } = useDetail(() => getOrderDetails({ depositNum }), 'requestFailed', 2000);
  // Loaded fields win over the list's. The state is settled apart because `getOrderDetails` always
  // sets the key `statusCode`, even to undefined, and the spread would then wipe out the list's
  // value: with 20 in the list and none loaded, this gives 20. Without a loaded record `detail`
  // stays empty, even if `order` is there.
  const detail = loaded && { ...order, ...loaded, statusCode: loaded.statusCode ?? order?.statusCode };
  useReturn(() => void load());

  // A paid order leads back to the list, and the record is loaded again only if `backToList`
  // reports that it didn't get there. Any other result loads it again at once. The order of the
  // two checks matters: `backToList` must not run for an unpaid result.
  function pay(): void {
    if (!detail) return;
    payPrestore(detail, (result) => {
      if (!isPaid(result) || !backToList(from, 'PrestoreOrderList', 'YCDJ')) void load();
    });
  }
  // For each of these an explicit `refundFlag` wins, even false. Without one, a coupon with a
  // `refundNum` gets no refund button, and neither does any coupon of an order in state 10.
  const items = detail?.depositDetailList ?? [];
  /** Where nobody says, the service decides. */
  const mayRefund = ({ refundFlag, refundNum }: PrestoreItem) =>
    refundFlag ?? (!refundNum && detail?.statusCode !== prestoreStatusEnum.PENDING_PAYMENT);
  // Each refund button adds `depositNum` and `activityName` to its coupon, since the item has
  // neither and the refund form needs both. Times are checked before they are formatted, so a
  // missing one stays empty.
  const document = detail && {
    number: detail.depositNum,
    stateName: detail.statusName,
    icon: iconOfPrestore(detail.statusCode),
    amountName: t('prestoreAmount'),
    amount: detail.totalAmount,
    customer: customerOfPrestore(detail),
    goodsName: t('prestoreCoupons'),
    goods: items.map((item, at) => (
      <ItemRow key={item.depositDetailNum} item={item} isLast={at === items.length - 1}>
        {mayRefund(item) && (
          <KivButton
            kind="second"
            title={t('requestProductRefund')}
            hitSlop={4}
            timeOut={500}
            contentContainerStyle={[s.height36, s.ph12]}
            textStyle={s.fontTitle14}
            onPress={() =>
              Actions.push({
                routeName: 'PrestoreApplyRefund',
                props: { couponInfo: { ...item, depositNum, activityName: detail.activityName } },
              })
            }
          />
        )}
      </ItemRow>
    )),
    facts: [
      [t('prestoreActivity'), detail.activityName],
      [t('chosenQuantity'), detail.totalQuantity],
      [t('orderTimeSimple'), detail.createTime && timeFormat(detail.createTime, TIME)],
      [t('paymentTime'), detail.payTime && timeFormat(detail.payTime, TIME)],
      [t('shoppingGuide'), detail.salesmanName],
      [t('source'), detail.activitySource],
    ] as const,
  };
  return (
    <DocumentPage
      title={t(getPrestoreTextByTenant().prestoreDeposit)}
      document={document}
      isFailed={isFailed}
      onReload={() => void load()}
      foot={detail && isToPay(detail) && <FootButton title={t('goToPayment')} onPress={pay} />}
    />
  );
}
