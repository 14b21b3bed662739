import type { ShareAnswer } from '#/host/shareApps';
import { element } from './element';
import { pictureOf } from './files';
import { launchOptions } from './launchOptions';
import { showSheet } from './sheet';
import { hostText } from './texts';

export type SharingApp = 'wechat' | 'wecom';

export interface Shared {
  text?: string;
  /** Base64 without a prefix. */
  imageData?: string;
  /** Everybody sees it, not one customer. */
  isPublic?: boolean;
}

export const isInstalled = (app: SharingApp): boolean => launchOptions.installed.includes(app);

/** Plays the application that something is shared to: shows what has arrived, and sends it or doesn't. */
export async function showShared(app: SharingApp, { text = '', imageData, isPublic }: Shared): Promise<ShareAnswer> {
  if (!isInstalled(app)) return { errorCode: -100, errorMsg: 'not installed' };
  if (!text && !imageData) return { errorCode: -100, errorMsg: 'nothing to share' };
  const src = imageData && URL.createObjectURL(pictureOf(imageData));
  const hint = [hostText(isPublic ? 'shareMoments' : 'chooseChat'), text].filter(Boolean).join('\n\n');
  const buttons = [
    { text: hostText('send'), value: 'send' },
    { text: hostText('sendAndStay'), value: 'stay' },
    { text: hostText('cancel'), value: 'cancel' },
  ];
  const picture = element('img', { src, alt: hostText('sharedPicture') });
  // The buttons below stay in sight.
  picture.style.maxHeight = 'calc(90vh - 300px)';
  const pressed = await showSheet(hostText(app), hint, buttons, ...(src ? [picture] : []));
  if (src) URL.revokeObjectURL(src);
  // The SDK only hears of users who return.
  if (pressed === 'stay') return new Promise(() => {});
  return pressed === 'send' ? { errorCode: 0 } : { errorCode: -2, errorMsg: 'canceled' };
}
