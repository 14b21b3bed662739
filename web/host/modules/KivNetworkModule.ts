import type { KivNetworkModule } from '#/host/network';
import { signedText } from '../../../gateway/core/signature';
import { launchOptions } from '../launchOptions';
import { askServer } from '../server';

interface Session {
  session: string;
  /** None where the page came by an unsafe way, which leaves it without the browser's cryptography. */
  key?: CryptoKey;
}

const encoder = new TextEncoder();
const algorithm = { name: 'HMAC', hash: 'SHA-256' };
let opened: Promise<Session> | undefined;

/** The page's own key to sign with, asked for once. */
function openSession(): Promise<Session> {
  opened ??= (async () => {
    const { session, key } = await askServer<{ session: string; key: string }>('session');
    const subtle = globalThis.crypto.subtle as SubtleCrypto | undefined;
    return { session, key: await subtle?.importKey('raw', encoder.encode(key), algorithm, false, ['sign']) };
  })().catch((error) => {
    opened = undefined;
    throw error;
  });
  return opened;
}

const hex = (bytes: ArrayBuffer) =>
  Array.from(new Uint8Array(bytes), (byte) => byte.toString(16).padStart(2, '0')).join('');

/** What a customer has to answer on their own phone. */
const forCustomers: readonly unknown[] = [
  'app.authorize.getBindResultByQrCodeUuid',
  'app.mobile.applyCaptcha',
  'app.order.state',
  'app.qrcode.getWxMiniprogramQRCode',
  'app.xhOrder.phs.pay',
];
/** It lies there from the first such question on. */
let customerPhone: Promise<typeof import('../customerPhone')> | undefined;

export default {
  initENV() {},
  // Cookies travel with each call alone; the pages in frames, which a jar would be for, are cut off from the login.
  async setCookie() {},
  async hmacSha256(form) {
    if (forCustomers.includes(form.functionId)) customerPhone ??= import('../customerPhone');
    void customerPhone?.then(
      ({ followCall }) => followCall(String(form.functionId), form.body),
      () => {
        customerPhone = undefined;
      },
    );
    const { session, key } = await openSession();
    const text = signedText(form);
    if (key) return hex(await crypto.subtle.sign(algorithm, key, encoder.encode(text)));
    return (await askServer<{ sign: string }>('sign', { session, text })).sign;
  },
  async tarnDefaultParams() {
    const { session } = await openSession();
    const { os, slow, fail, update } = launchOptions;
    return { client: os, hostSession: session, slow, fail, update };
  },
  setFromResponse: async () => false,
  async clearAll() {},
} satisfies KivNetworkModule;
