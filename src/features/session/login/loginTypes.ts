import LockKeyhole from 'lucide-react-native/icons/lock-keyhole';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import Smartphone from 'lucide-react-native/icons/smartphone';
import type { PictureSource } from '#/components/images/Picture';
import { type MessageKey, t } from '#/i18n/i18n';

/** Remembers the way in which someone last signed in. */
export const LOCAL_STORAGE_CURRENT_LOGIN_TYPE_KEY = 'currentLoginType';

export interface LoginType {
  key: 'password' | 'message' | 'authorize' | 'qrcode';
  readonly name: string;
  logo: PictureSource;
}

const type = (key: LoginType['key'], nameKey: MessageKey, logo: PictureSource): LoginType => ({
  key,
  // Asked for where it is drawn: the record lies in the store from the start, the language may change.
  get name() {
    return t(nameKey);
  },
  logo,
});

/** The ways to sign in, named in the current language. Compare them by `key`. */
export const LOGIN_TYPE_ENUM = (): Record<LoginType['key'], LoginType> => ({
  password: type('password', 'accountPasswordLogin', LockKeyhole),
  message: type('message', 'phoneLogin', Smartphone),
  /** The maker's shopping app on the same device. */
  authorize: type('authorize', 'vexaAuthLogin', ShieldCheck),
  /** The same app on another device, which scans a code: for terminals. */
  qrcode: type('qrcode', 'vexaAuthLogin', ShieldCheck),
});

export const QR_CODE_SIZE = 238;
export const QR_TYPE = 6;
/** How far the phone has got that scans the code. */
export const qrReplyCodes = { scanned: '0x39', expired: '0x37', cancelled: '0x6b' } as const;
export const QR_CODE_STATUS_ENUM = { valid: 0, cancel: 1, wait: 2 } as const;

/** The account has no tenant. */
export const resCodeEnum = { RA0427: 'RA0427' } as const;
