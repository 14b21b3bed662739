/*
 * Shows a sheet that stands in for a scanner and reports what it reads as onReceiveScanMessage
 * events. Typed codes, codes from pictures and the ready-made buttons all end in the same scanData
 * message; the sheet stays open after each, until it is closed. One page exists at a time, and its
 * input and closing function are kept for the calls that come later.
 */
import type { ScanMessage, ScanPageOptions } from '#/host/scanPage';
import { readCodes } from './codes';
import { PAY_CODE } from './customerPayment';
import { element } from './element';
import { emit } from './events';
import { INTENTION_CODE } from './intentionCode';
import { choosePictures } from './pictures';
import { askServer } from './server';
import { openSheet, sheetField } from './sheet';
import { hostText } from './texts';

const tell = (message: ScanMessage) => emit('onReceiveScanMessage', message);

let field: HTMLInputElement | undefined;
let close: (() => void) | undefined;

/** Plays a POS terminal's scan page: a code is typed, comes from a plugged-in scanner, or stands in a picture. */
export function openScanPage(options: ScanPageOptions): void {
  // A page that is still open goes first, or its closing function would be overwritten and lost.
  closeScanPage();
  const input = element('input', { placeholder: options.placeholderText ?? '', required: true, autofocus: true });
  if (options.keyboardType === 'numeric') input.inputMode = 'numeric';
  field = input;
  close = openSheet({
    title: options.title || hostText('scanPage'),
    action: options.rightTxt ? textButton(options.rightTxt, () => tell({ type: 'right' })) : undefined,
    content: [
      element('p', {}, (!options.hideUpTip && options.tipText) || ''),
      codeForm(input, options),
      element('p', {}, (options.showDownTip && options.downTipText) || ''),
    ],
    page: true,
  });
}

interface ShownCode {
  orderNo: string;
  code: string;
}

const read = (data: string) => tell({ type: 'scanData', result: { data, isManualInput: false } });

/** What the customer's side of the terminal shows can be scanned by a press, and so can their phone. */
async function offerCustomerScreen(place: HTMLElement): Promise<void> {
  // Each button is put directly before the place, so they stand in the order of these calls. This
  // one needs no server and appears at once.
  place.before(textButton(hostText('payCode'), () => read(PAY_CODE)));
  const shown = await askServer<{ pay?: ShownCode; refund?: ShownCode }>('customerScreen');
  const scan = (name: 'customerScreenPay' | 'customerScreenRefund', { orderNo, code }: ShownCode) =>
    textButton(hostText(name).replace('{order}', orderNo), () => read(code));
  if (shown.pay) place.before(scan('customerScreenPay', shown.pay));
  if (shown.refund) place.before(scan('customerScreenRefund', shown.refund));
}

/**
 * The type matters: inside the form a plain button would submit it.
 */
const textButton = (text: string, onclick: () => void) => element('button', { type: 'button', onclick }, text);

function codeForm(input: HTMLInputElement, { hideBtn, btnText }: ScanPageOptions): HTMLFormElement {
  const note = element('p', { role: 'status' });
  const readPicture = async () => {
    const [picture] = await choosePictures();
    if (!picture) return;
    // A picture that can't be read counts as one without a code, and the note says so.
    const [code] = await readCodes(picture).catch(() => []);
    note.textContent = code ? '' : hostText('noCodeFound');
    if (code) read(code);
  };
  const form = element(
    'form',
    {},
    sheetField(hostText('code'), input),
    element('button', { className: 'main' }, hostText('scan')),
    textButton(hostText('pictureWithCode'), readPicture),
    note,
  );
  // Being a submit button, it sends the same field as the main one; the submitter tells them
  // apart.
  const manual = element('button', {}, btnText || hostText('manualInput'));
  note.before(textButton(hostText('intentionList'), () => read(INTENTION_CODE)));
  // Codes that nobody can type stand on screens.
  if (hideBtn) void offerCustomerScreen(note).catch(() => {});
  else note.before(manual);
  form.onsubmit = (event) => {
    event.preventDefault();
    // The Enter key submits through the form's first submit button, the main one, so a plugged-in
    // scanner that ends with Enter reports isManualInput false.
    tell({ type: 'scanData', result: { data: input.value, isManualInput: event.submitter === manual } });
  };
  return form;
}

export function closeScanPage(): void {
  // After the user has closed the sheet this still holds its function; closing a closed dialog
  // does nothing.
  close?.();
  close = undefined;
}

export function restartScan(): void {
  if (field) field.value = '';
  field?.focus();
}
