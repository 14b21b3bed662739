/*
 * Settles payments and refunds through sheets on the page and reports each ending by `code`: 0
 * done, 1 cancelled, 2 login expired, 4 failed, 6 refund accepted. Both ask the server for the
 * order's sum, then let the person choose, and call the server again only if the choice moves
 * money. The way of payment that the settings keep in localStorage is the one preselected at the
 * next payment.
 */
import type { KivVexaPayResult } from '#/host/KivVexaPay';
import { convertFenToYuan } from '#/shell/utils/amounts';
import { askInWords } from './askInWords';
import { element } from './element';
import { keptText } from './keptText';
import { askServer } from './server';
import { type SheetButton, sheetField, showSheet } from './sheet';
import { hostText } from './texts';

const USUAL_WAY = 'selvo-host-pay-way';
/**
 * The keys are kept in localStorage and sent to the server as `way`, so renaming one also affects
 * choices that browsers already hold. The values only name the texts of the options.
 */
const ways = { cash: 'cash', card: 'bankCard' } as const;
type Way = keyof typeof ways;

/** What the application hands over. Scanned codes come without an amount. */
export interface CashierOrder {
  orderNo?: string;
  shopName?: string;
}

const cancelled = (): KivVexaPayResult => ({ code: 1, msg: hostText('cancel') });
const expired = (): KivVexaPayResult => ({ code: 2, msg: hostText('cashierLoginExpired') });
const failed = (msg: string): KivVexaPayResult => ({ code: 4, msg });

const usualWay = () => keptText('localStorage', USUAL_WAY, () => 'card');

function waySelect(): HTMLSelectElement {
  const options = Object.entries(ways).map(([value, name]) => element('option', { value }, hostText(name)));
  const select = element('select', {}, ...options);
  select.value = usualWay();
  return select;
}

const say = (text: string) => showSheet(hostText('cashier'), text, [{ text: hostText('gotIt'), value: undefined }]);

/** Names the order and its sum, or tells that the cashier can do nothing for it. */
async function describe(service: 'amountToPay' | 'amountPaid', order: CashierOrder): Promise<string | undefined> {
  const { payAmount } = await askServer<{ payAmount?: number }>(service, { orderNo: order.orderNo });
  // Compared with undefined, so a sum of 0 still counts as a payment. The text always holds line
  // breaks and the currency sign, so callers can take an empty result to mean that there is no
  // such payment.
  if (payAmount !== undefined) return `${order.shopName ?? ''}\n${order.orderNo}\n¥${convertFenToYuan(payAmount)}`;
  await say(hostText('noSuchPayment'));
  return undefined;
}

/** Plays the cashier of a terminal: whoever sits before the page decides how the payment ends. */
export async function takeMoney(order: CashierOrder): Promise<KivVexaPayResult> {
  const text = await describe('amountToPay', order);
  if (!text) return failed(hostText('noSuchPayment'));
  const select = waySelect();
  const answers: SheetButton<'paid' | 'silent' | 'failed' | 'expired' | 'cancelled'>[] = [
    { text: hostText('takeMoney'), value: 'paid' },
    { text: hostText('takeMoneySilently'), value: 'silent' },
    { text: hostText('failPayment'), value: 'failed' },
    { text: hostText('cashierLoginExpired'), value: 'expired' },
    { text: hostText('cancel'), value: 'cancelled' },
  ];
  // The select lies in the sheet beside the buttons and is read only after one is pressed, so a
  // change made until then counts.
  const answer = await showSheet(hostText('cashier'), text, answers, sheetField(hostText('payWay'), select));
  if (answer === 'cancelled') return cancelled();
  if (answer === 'expired') return expired();
  // These three endings return before the second call, so the server hears nothing of them and the
  // order can be paid in another attempt.
  if (answer === 'failed') return failed(hostText('paymentRefused'));
  const way = select.value as Way;
  const { refusal } = await askInWords<{ refusal?: string }>('takeMoney', { orderNo: order.orderNo, way });
  // A refusal comes before the silent ending: that one is meant for money which the server has
  // really taken while the caller gets a rejected promise instead of a result.
  if (refusal) return failed(refusal);
  if (answer === 'silent') throw new Error('The cashier has closed without an answer.');
  await say(hostText('moneyTaken'));
  return { code: 0, msg: hostText('moneyTaken') };
}

/** Gives the money of a paid order back. */
export async function returnMoney(order: CashierOrder): Promise<KivVexaPayResult> {
  const text = await describe('amountPaid', order);
  if (!text) return failed(hostText('noSuchPayment'));
  const answer = await showSheet(hostText('returnMoney'), text, [
    { text: hostText('returnMoney'), value: 'returned' },
    { text: hostText('returnMoneyLater'), value: 'accepted' },
    { text: hostText('cashierLoginExpired'), value: 'expired' },
    { text: hostText('cancel'), value: 'cancelled' },
  ]);
  if (answer === 'cancelled') return cancelled();
  if (answer === 'expired') return expired();
  // Returned and accepted make the same call. They differ only in what the caller hears: accepted
  // yields code 6 and skips the closing sheet.
  const { refusal } = await askInWords<{ refusal?: string }>('returnMoney', { orderNo: order.orderNo });
  if (refusal) return failed(refusal);
  if (answer === 'accepted') return { code: 6, msg: hostText('refundAccepted') };
  await say(hostText('moneyReturned'));
  return { code: 0, msg: hostText('moneyReturned') };
}

/** The cashier's own settings. */
export async function openSettings(): Promise<KivVexaPayResult> {
  const select = waySelect();
  const isSaved = await showSheet(
    hostText('cashierSettings'),
    '',
    [
      { text: hostText('save'), value: true },
      { text: hostText('cancel'), value: false },
    ],
    sheetField(hostText('usualPayWay'), select),
  );
  // Cancelling writes nothing, so the way kept before stays preselected.
  if (isSaved) localStorage.setItem(USUAL_WAY, select.value);
  return isSaved ? { code: 0, msg: '' } : cancelled();
}
