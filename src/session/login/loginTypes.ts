import LockKeyhole from 'lucide-react-native/icons/lock-keyhole';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import Smartphone from 'lucide-react-native/icons/smartphone';
import type { PictureSource } from '#/components/common/Picture';
import { t } from '#/i18n/i18n';

/** Remembers the way in which someone last signed in. */
export const LOCAL_STORAGE_CURRENT_LOGIN_TYPE_KEY = 'currentLoginType';

export interface LoginType {
  key: 'password' | 'message' | 'authorize' | 'qrcode';
  name: string;
  logo: PictureSource;
}

/** The ways to sign in, named in the current language. Compare them by `key`. */
export const LOGIN_TYPE_ENUM = (): Record<LoginType['key'], LoginType> => ({
  password: { key: 'password', name: t('accountPasswordLogin'), logo: LockKeyhole },
  message: { key: 'message', name: t('phoneLogin'), logo: Smartphone },
  /** The maker's shopping app on the same device. */
  authorize: { key: 'authorize', name: t('vexaAuthLogin'), logo: ShieldCheck },
  /** The same app on another device, which scans a code: for terminals. */
  qrcode: { key: 'qrcode', name: t('vexaAuthLogin'), logo: ShieldCheck },
});

export const QR_CODE_SIZE = 238;
export const QR_TYPE = 6;
export const QR_CODE_STATUS_ENUM = { valid: 0, cancel: 1, wait: 2 } as const;

/** The account has no tenant. */
export const resCodeEnum = { RA0427: 'RA0427' } as const;
