import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { toast } from '../dialog/KivToast';

/** Shows photos on the whole screen, beginning with one of them. */
export function viewPhotos(images: string[], index: number): void {
  KivNativeUtil.reviewPhotoManager({ images, index }).catch((error: unknown) => {
    KivLog.e('viewPhotos', error);
    toast(t('callFailed'));
  });
}
