/*
 * Shows one daily deposit in the cashier's list, with the customer, the amount and the first
 * product. The foot depends on the state: a deposit still to be paid has its status, a countdown
 * and the pay button, while a paid one has a chip saying so. A tap on the card opens the deposit,
 * and the button hands it to onPay. The countdown is a component of its own, so its ticking need
 * not render the card again.
 */
import dayjs from 'dayjs';
import { memo } from 'react';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { ListCard } from '#/components/list/ListCard';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { isToPay } from '#/features/deposit/daily/depositLook';
import { type Deposit, depositStatusEnum as STATE } from '#/features/deposit/daily/depositRecords';
import { StateChip } from '#/features/order/list/QuotationFoot';
import { t } from '#/i18n/i18n';
import { useTimeLeft } from '#/shell/useTimeLeft';
import { numberFixTwo } from '#/shell/utils/amounts';
import { openDeposit } from './cashierOrders';

/** So long a deposit waits for its money. */
const WAITS = 86_400_000;

/**
 * States in which the money counts as received, spent or not. The type admits undefined so that a
 * deposit without a status code can be looked up, and it is simply not found.
 */
const paidStates: readonly (number | undefined)[] = [STATE.UNUSED, STATE.FULL_USAGE, STATE.PARTIAL_USAGE, 45, 20];

interface Props {
  deposit: Deposit;
  /**
   * Should be the same function from one render to the next: the card is memoized, and a new one
   * would render each card again.
   */
  onPay: (deposit: Deposit) => void;
}

/** A daily deposit as the cashier sees it: whose money it is, how much, and how long it may still come. */
export const CashierDepositCard = memo(function CashierDepositCard({ deposit, onPay }: Props) {
  const s = useStyles();
  const { depositNum, customerName, customerPhone, depositProductList, statusCode, createTime } = deposit;
  // Only the first product is shown. A list that is null, missing or empty leaves goods undefined,
  // and both product rows drop out.
  const [goods] = depositProductList ?? [];
  // One answer governs the status chip, the countdown and the button, so they come and go
  // together.
  const isOpen = isToPay(deposit);
  return (
    <ListCard
      onOpen={() => openDeposit(depositNum, deposit)}
      foot={
        <View style={s.foot}>
          {isOpen && <StateChip icon="pending" text={deposit.statusName} />}
          {isOpen && createTime && <TimeLeft end={dayjs(createTime).valueOf() + WAITS} />}
          {paidStates.includes(statusCode) && <StateChip icon="done" text={t('paymentReceived')} />}
          {isOpen && (
            <KivButton
              title={t('goToPayment')}
              hitSlop={7}
              style={s.last}
              contentContainerStyle={s.pay}
              textStyle={s.fontRed14}
              onPress={() => onPay(deposit)}
            />
          )}
        </View>
      }
    >
      <View style={s.body}>
        <View style={s.head}>
          <Text numberOfLines={1} style={s.customer}>
            {[customerName, customerPhone].filter(Boolean).join('  ')}
          </Text>
          <Price amount={numberFixTwo(deposit.totalAmount)} />
        </View>
        {goods && (
          <>
            <Text numberOfLines={1} style={s.fontSubtitle12}>
              {t('goodsCodeFormatted', [goods.skuCode])}
            </Text>
            <Text numberOfLines={2} style={s.fontTitle16}>
              {goods.skuName}
            </Text>
          </>
        )}
      </View>
    </ListCard>
  );
});

/**
 * The end is a time in milliseconds: creation plus 24 hours for a deposit. It is rendered only
 * where a creation time is known.
 */
function TimeLeft({ end }: { end: number }) {
  const s = useStyles();
  // Rounded down to whole seconds before the split, so that the three parts come from one and the
  // same number.
  const seconds = Math.floor(useTimeLeft(end) / 1000);
  // Hours, minutes and seconds, in the order the text expects. 3725 seconds give 1, 2 and 5: 3725
  // / 3600 is 1, 62 whole minutes leave 2 after the hour, and 5 seconds remain. Hours are not
  // wrapped at 24.
  const parts = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60];
  return (
    <Text numberOfLines={1} style={s.left}>
      {t('depositTimeLeft', parts)}
    </Text>
  );
}

/**
 * The automatic margin of the last style pushes the button to the right end, whatever stands
 * before it. The button is 30 high, and its hitSlop of 7 above and below makes 44 to touch. Digits
 * of equal width keep the countdown from shifting as it runs.
 */
const useStyles = makeStyles((c) => ({
  body: { gap: 4, padding: 12, borderBottomWidth: 1, borderBottomColor: c.line },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  customer: { flexShrink: 1, fontSize: 16, lineHeight: 24, fontWeight: '500', color: c.text },
  // With the card's own room below, the strip is 63 high.
  foot: { minHeight: 51, flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: 12, paddingHorizontal: 12 },
  left: {
    flexShrink: 1,
    paddingHorizontal: 4,
    borderRadius: 2,
    fontSize: 12,
    lineHeight: 18,
    fontVariant: ['tabular-nums'],
    color: c.actionText,
    backgroundColor: c.attentionTint,
  },
  last: { marginLeft: 'auto' },
  pay: { minWidth: 90, height: 30, paddingHorizontal: 12, borderWidth: 1, borderColor: c.actionText, borderRadius: 4 },
}));
