import { wait } from '#/shell/time';
import { parseRecord } from '#/shell/utils/records';
import css from './customerPhone.css?inline';
import { element } from './element';
import { showMessageCode } from './messageCode';
import { showNotice } from './notice';
import { askServer } from './server';
import { sheetField, showSheet } from './sheet';
import { addStyles } from './styles';
import { hostText } from './texts';

/** Who shows a code asks about it every second; after this silence it is no longer shown. */
const SILENCE = 3000;

interface ScannedCode {
  isValid: boolean;
  store: string;
  staff: string;
  customers: { pin: string; name: string }[];
}

/** The code on the screen, and the phone lying beside it. */
let shown: { qrCodeUuid: string; putAway: () => void } | undefined;
/** The phone is in the customer's hand, or they have said what they had to say. */
let isBusy = false;
let silence: ReturnType<typeof setTimeout> | undefined;

function forget(): void {
  shown?.putAway();
  shown = undefined;
}

/** Offers the phone as long as the application waits for an answer. */
function layOut(qrCodeUuid: string): void {
  clearTimeout(silence);
  silence = setTimeout(forget, SILENCE);
  if (isBusy || shown?.qrCodeUuid === qrCodeUuid) return;
  forget();
  const putAway = showNotice({
    title: hostText('customerPhone'),
    actions: { [hostText('scan')]: () => void scan(qrCodeUuid) },
    low: true,
  });
  shown = { qrCodeUuid, putAway };
}

async function scan(qrCodeUuid: string): Promise<void> {
  isBusy = true;
  try {
    const code = await askServer<ScannedCode>('consentCode', { qrCodeUuid });
    if (code.isValid) await answer(qrCodeUuid, code);
    else await showSheet(hostText('customerPhone'), hostText('codeExpired'), [{ text: hostText('gotIt'), value: '' }]);
  } finally {
    forget();
    // The application hears of the answer with its next question.
    setTimeout(() => {
      isBusy = false;
    }, SILENCE);
  }
}

async function answer(qrCodeUuid: string, { store, staff, customers }: ScannedCode): Promise<void> {
  addStyles(css);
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
  if (!isValid)
    await showSheet(hostText('customerPhone'), hostText('codeExpired'), [{ text: hostText('gotIt'), value: '' }]);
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

interface CustomerCall {
  qrCodeUuid: string;
  areaCode: string;
  mobile: string;
}

/**
 * The customer's phone plays along with the calls that concern it. Any other says that the sale goes on: what the phone
 * shows would cover what is pressed next.
 */
export function followCall(functionId: string, body: unknown): void {
  const { qrCodeUuid = '', areaCode, mobile } = parseRecord<Partial<CustomerCall>>(String(body)) ?? {};
  if (functionId === 'app.authorize.getBindResultByQrCodeUuid') layOut(qrCodeUuid);
  else if (functionId === 'app.mobile.applyCaptcha') void waitForMessage({ areaCode, mobile }).catch(() => {});
  // A code that was mistyped is looked up once more.
  else if (functionId !== 'app.mobile.verifyCaptcha') {
    forget();
    putMessageAway?.();
  }
}
