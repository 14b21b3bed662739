import type { ScanMessage, ScanPageOptions } from '#/host/KivNativeUtil';
import { readCodes } from './codes';
import { element } from './element';
import { emit } from './events';
import { choosePictures } from './pictures';
import { openSheet, sheetField } from './sheet';
import { hostText } from './texts';

const tell = (message: ScanMessage) => emit('onReceiveScanMessage', message);

let field: HTMLInputElement | undefined;
let close: (() => void) | undefined;

/** Plays a POS terminal's scan page: a code is typed, comes from a plugged-in scanner, or stands in a picture. */
export function openScanPage(options: ScanPageOptions): void {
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

const textButton = (text: string, onclick: () => void) => element('button', { type: 'button', onclick }, text);

function codeForm(input: HTMLInputElement, { hideBtn, btnText }: ScanPageOptions): HTMLFormElement {
  const note = element('p', { role: 'status' });
  const readPicture = async () => {
    const [picture] = await choosePictures();
    if (!picture) return;
    const [code] = await readCodes(picture).catch(() => []);
    note.textContent = code ? '' : hostText('noCodeFound');
    if (code) tell({ type: 'scanData', result: { data: code, isManualInput: false } });
  };
  const form = element(
    'form',
    {},
    sheetField(hostText('code'), input),
    element('button', { className: 'main' }, hostText('scan')),
    textButton(hostText('pictureWithCode'), readPicture),
    note,
  );
  const manual = element('button', {}, btnText || hostText('manualInput'));
  if (!hideBtn) note.before(manual);
  form.onsubmit = (event) => {
    event.preventDefault();
    tell({ type: 'scanData', result: { data: input.value, isManualInput: event.submitter === manual } });
  };
  return form;
}

export function closeScanPage(): void {
  close?.();
  close = undefined;
}

export function restartScan(): void {
  if (field) field.value = '';
  field?.focus();
}
