import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { convertFenToYuan } from '#/shell/utils/amounts';
import { askInWords } from './askInWords';
import { askServer } from './server';
import { showSheet } from './sheet';
import { hostText } from './texts';

/** What the customer's phone shows to be scanned when they pay. */
export const PAY_CODE = '6220261223000000017';

const say = (text: string) =>
  showSheet(hostText('customerPhone'), text, [{ text: hostText('gotIt'), value: undefined }]);

/** The customer confirms a payment on the phone, refuses it, or doesn't answer. */
export const answerPayment = (orderNo: string): Promise<void> => answerBy('answerPayment', orderNo);
/** The same for a code that the phone has scanned. */
export const payScannedCode = (orderNo: string): Promise<void> => answerBy('answerServiceCode', orderNo);

/** The customer has scanned the code of a quotation: it becomes an order, which they are asked to pay. */
export async function completeQuotation(code: string): Promise<void> {
  const { orderNo = '', refusal } = await askInWords<{ orderNo?: string; refusal?: string }>('completeQuotation', {
    code,
  });
  if (refusal) await say(refusal);
  else await answerBy('answerPayment', orderNo, hostText('paid'));
}

/** `whenPaid` is what the phone says then, where no page follows the payment. */
async function answerBy(
  service: 'answerPayment' | 'answerServiceCode',
  orderNo: string,
  whenPaid?: string,
): Promise<void> {
  const { payAmount } = await askServer<{ payAmount?: number }>('amountToPay', { orderNo, isByPhone: true });
  if (payAmount === undefined) {
    await say(hostText('noSuchPayment'));
    return;
  }
  const isPaid = await showSheet(
    hostText('customerPhone'),
    `${orderNo}\n${getCurrencySymbolByTenant()}${convertFenToYuan(payAmount)}`,
    [
      { text: hostText('pay'), value: true },
      { text: hostText('refusePayment'), value: false },
      { text: hostText('later'), value: undefined },
    ],
  );
  if (isPaid === undefined) return;
  const { refusal } = await askInWords<{ refusal?: string }>(service, { orderNo, isPaid });
  if (refusal) await say(refusal);
  else if (isPaid && whenPaid) await say(whenPaid);
}
