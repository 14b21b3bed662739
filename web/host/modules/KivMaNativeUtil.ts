/*
 * Stamps watermark text onto a picture, which goes in and comes back as base64. The drawing code
 * is imported when a watermark is asked for; links share one opener of tabs, and pictures and
 * leaving the app go to KivNativeUtil.
 */
import type { KivMaNativeModule } from '#/host/KivMaNativeUtil';
import { base64Of, fromBase64 } from '../files';
import KivNativeUtil from './KivNativeUtil';

function openTab(url: string): void {
  // Addresses of other schemes, such as tel: or javascript:, are dropped without a word, and
  // 'noopener' gives the new tab no handle on this page.
  if (/^https?:\/\//i.test(url)) open(url, '_blank', 'noopener');
}

export default {
  async addWatermarkToImage({ image, waters, fontSize, color }) {
    const { drawWatermark } = await import('../pictures');
    const marked = await drawWatermark(fromBase64(image, 'image/jpeg'), waters, fontSize, color);
    return { imageStr: await base64Of(marked) };
  },
  checkIsHaveAlbumAuthority: KivNativeUtil.checkIsHaveAlbumAuthority,
  // The browser's folder of downloads takes every file.
  checkAndRequestWriteExternalStoragePermission: async () => true,
  chooseSource: KivNativeUtil.chooseSource,
  takePicture: KivNativeUtil.takePicture,
  openSafari: openTab,
  openDefaultBrowser: openTab,
  exitApp: KivNativeUtil.exitApp,
} satisfies KivMaNativeModule;
