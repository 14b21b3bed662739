import type { LoginResult, QrCodeResult } from '#/host/KivVexaLogin';
import { uuid } from '#/shell/utils/records';
import { authorizeInShoppingApp } from './loginService';
import { showNotice } from './notice';
import { hostText } from './texts';

const LIFE = 2 * 60 * 1000;
/** Who shows the code asks about it every second; after this silence it is no longer shown. */
const SILENCE = 3000;

const SCANNED = '0x39';
const EXPIRED = '0x37';
const CANCELED = '0x6b';

interface LoginCode {
  key: string;
  expires: number;
  /** Where the scanning phone has got to. */
  replyCode?: string;
  login?: LoginResult;
  /** Puts the phone away. */
  close: () => void;
}

let shown: LoginCode | undefined;
let silence: ReturnType<typeof setTimeout> | undefined;

function waitForSilence(): void {
  clearTimeout(silence);
  silence = setTimeout(() => shown?.close(), SILENCE);
}

async function scan(code: LoginCode): Promise<void> {
  code.replyCode = SCANNED;
  code.login = await authorizeInShoppingApp();
  if (!code.login) code.replyCode = CANCELED;
}

/** Makes a code to sign in with, and offers a phone that scans it. */
export async function makeLoginCode(size: number): Promise<QrCodeResult> {
  shown?.close();
  const key = uuid();
  const { drawQrCode } = await import('./codes');
  const picture = await drawQrCode(`selvo-login:${key}`, size);
  const actions = { [hostText('scan')]: () => void scan(code) };
  const close = showNotice({ title: hostText('phone'), text: hostText('scanHint'), actions, low: true });
  const code: LoginCode = { key, expires: Date.now() + LIFE, close };
  shown = code;
  waitForSilence();
  const [, qrCodeBase64 = ''] = picture.toDataURL('image/jpeg').split(',');
  return { code: 0, data: { qrCodeKey: key, qrCodeBase64 } };
}

export function checkLoginCode(key: string): LoginResult {
  waitForSilence();
  if (shown?.key !== key || Date.now() > shown.expires) return { code: -2, data: { replyCode: EXPIRED } };
  return shown.login ?? { code: -2, data: { replyCode: shown.replyCode } };
}
