import { getCurrentRouteName, pageOnTop } from '#/shell/Actions';
import { wait } from '#/shell/clock';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { parseRecord } from '#/shell/utils/records';
import { answerContract, type ShownContract } from './contractCode';
import { answerPayment, completeQuotation, payScannedCode } from './customerPayment';
import { element } from './element';
import { showMessageCode } from './messageCode';
import { showNotice } from './notice';
import { askServer } from './server';
import { sheetField, showSheet } from './sheet';
import { type HostText, hostText } from './texts';

/** Who waits for a customer asks every second or two; after this silence nobody waits any more. */
const SILENCE = 3000;

interface ScannedCode {
  isValid: boolean;
  store: string;
  staff: string;
  customers: { pin: string; name: string }[];
}

/** What the application waits for, and the phone lying beside it. */
let shown: { subject: string; putAway: () => void } | undefined;
/** The phone is in the customer's hand, or they have said what they had to say. */
let isBusy = false;
let silence: ReturnType<typeof setTimeout> | undefined;

const say = (what: HostText) =>
  showSheet(hostText('customerPhone'), hostText(what), [{ text: hostText('gotIt'), value: '' }]);

function forget(): void {
  shown?.putAway();
  shown = undefined;
}

/** Offers the phone as long as the application waits for an answer about a subject. */
function layOut(subject: string, use: HostText, answerOn: (subject: string) => Promise<void>): void {
  clearTimeout(silence);
  silence = setTimeout(forget, SILENCE);
  if (isBusy || shown?.subject === subject) return;
  forget();
  const putAway = showNotice({
    title: hostText('customerPhone'),
    actions: { [hostText(use)]: () => void hold(() => answerOn(subject)) },
    low: true,
  });
  shown = { subject, putAway };
}

/** Nobody asks what the customer says to a contract or a quotation: the phone lies there until the sale goes on. */
function layOutFor(subject: string, scanIt: () => Promise<void>, low = false): void {
  clearTimeout(silence);
  forget();
  const putAway = showNotice({
    title: hostText('customerPhone'),
    actions: { [hostText('scan')]: () => void scanIt().catch(() => say('connectionLost')) },
    low,
  });
  shown = { subject, putAway };
}

/** The quotation whose code the application shows last, for its customer to complete. */
let quotation = '';
/** By page: another sale may show its code above the first one. */
const quotationOn = new Map<string | undefined, string>();

/** The phone for a quotation comes and goes with the page that shows its code. */
function followPage(): void {
  if (getCurrentRouteName().at(-1) !== 'CustomersFilInOrders') {
    if (shown?.subject === quotation) forget();
    return;
  }
  quotation = quotationOn.get(pageOnTop()) || quotation;
  quotationOn.set(pageOnTop(), quotation);
  if (shown?.subject !== quotation) layOutFor(quotation, () => completeQuotation(quotation), true);
}
EventEmitter.addEventListener(eventNameList.moved, followPage);

async function hold(use: () => Promise<void>): Promise<void> {
  isBusy = true;
  try {
    await use();
  } catch {
    await say('connectionLost');
  } finally {
    forget();
    // The application hears of the answer with its next question.
    setTimeout(() => {
      isBusy = false;
    }, SILENCE);
  }
}

async function scan(qrCodeUuid: string): Promise<void> {
  const code = await askServer<ScannedCode>('consentCode', { qrCodeUuid });
  if (code.isValid) await answer(qrCodeUuid, code);
  else await say('codeExpired');
}

async function answer(qrCodeUuid: string, { store, staff, customers }: ScannedCode): Promise<void> {
  const select = element('select', {}, ...customers.map(({ pin, name }) => element('option', { value: pin }, name)));
  const given = await showSheet(
    hostText('customerPhone'),
    hostText('consentHint').replace('{store}', store).replace('{staff}', staff),
    [
      { text: hostText('agree'), value: 'agree' },
      { text: hostText('refuse'), value: 'refuse' },
      { text: hostText('letExpire'), value: 'expire' },
      { text: hostText('later'), value: '' },
    ],
    sheetField(hostText('whosePhone'), select),
  );
  if (!given) return;
  const { isValid } = await askServer<{ isValid: boolean }>('answerConsent', {
    qrCodeUuid,
    customerPin: select.value,
    answer: given,
  });
  if (!isValid) await say('codeExpired');
}

const MESSAGE_PAUSE = 500;
const MESSAGE_TRIES = 20;
let putMessageAway: (() => void) | undefined;

/** The message arrives a little after it was asked for, if it was sent at all. */
async function waitForMessage(phone: object): Promise<void> {
  for (let at = 0; at < MESSAGE_TRIES; at++) {
    await wait(MESSAGE_PAUSE);
    const { code } = await askServer<{ code?: string }>('customerMessage', phone);
    if (!code) continue;
    putMessageAway = showMessageCode(code);
    return;
  }
}

/**
 * Calls that don't say that the sale goes on: the application's own notes, the code that a customer may scan instead,
 * and the look at one that they have told, which may be mistyped.
 */
const ASIDE = /^ostra\.|\.(getWxMiniprogramQRCode|verifyCaptcha)$/;

interface CustomerCall {
  /** What a code is about. */
  content: string;
  qrCodeUuid: string;
  orderId: string;
  orderNum: string;
  payCode: string;
  areaCode: string;
  mobile: string;
}

const QR_CODE = '100';
/** The order of services whose code the application shows. */
let codeOnShow = '';

/**
 * The customer's phone plays along with the calls that concern it. Any other says that the sale goes on: what the phone
 * shows would cover what is pressed next.
 */
export function followCall(functionId: string, body: unknown): void {
  const call = parseRecord<Partial<CustomerCall>>(String(body)) ?? {};
  const { qrCodeUuid = '', orderId = '', orderNum = '', areaCode, mobile } = call;
  if (functionId === 'app.xhOrder.phs.pay') {
    codeOnShow = call.payCode === QR_CODE ? orderNum : '';
    // It is still on its way: once it shows, the application asks how the payment stands.
    forget();
    return;
  }
  const scene = parseRecord<ShownContract & { tempBillCode: string }>(call.content ?? '');
  if (scene?.tempBillCode) {
    quotation = scene.tempBillCode;
    // The page may have opened while this file was still on its way.
    followPage();
  }
  if (functionId === 'app.authorize.getBindResultByQrCodeUuid') layOut(qrCodeUuid, 'scan', scan);
  else if (functionId === 'app.order.state') layOut(orderId, 'pay', answerPayment);
  else if (codeOnShow && codeOnShow === orderNum) layOut(orderNum, 'scan', payScannedCode);
  else if (scene?.contractCode) layOutFor(scene.contractCode, () => answerContract(scene));
  else if (functionId === 'app.mobile.applyCaptcha') void waitForMessage({ areaCode, mobile }).catch(() => {});
  else if (!ASIDE.test(functionId)) {
    codeOnShow = '';
    if (shown?.subject !== quotation) forget();
    putMessageAway?.();
  }
}
