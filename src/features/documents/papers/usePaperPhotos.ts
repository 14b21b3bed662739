import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { uriToBlob } from '#/features/order/photos/uriToBlob';
import { type FormPhotos, useFormPhotos } from '#/features/order/photos/useFormPhotos';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';

const TOO_LARGE = 5 * 1024 * 1024;

/** Whether the host lets us at the camera or the album; otherwise a dialog leads to the system settings. */
async function mayTake(from: 'camera' | 'album'): Promise<boolean> {
  const isGranted =
    from === 'album'
      ? await KivNativeUtil.checkIsHaveAlbumAuthority()
      : String((await KivNativeUtil.checkCameraAuthority())?.status) === '0';
  if (!isGranted)
    KivDialog.showCommon({
      title: t('tips'),
      content: t(from === 'album' ? 'openAlbumPermissionPrompt' : 'cameraPermissionRequired'),
      confirm: t('goToSettings'),
      onConfirm: () => void KivNativeUtil.openAppSetting().catch((error: unknown) => KivLog.e('usePaperPhotos', error)),
    });
  return isGranted;
}

interface Source<P> {
  /** Those that are there already. */
  first?: readonly P[];
  most: number;
  /** Stores a photo; nothing when that fails, which it has said then. */
  store: (photo: { uri: string; blob: Blob }, photos: readonly P[]) => Promise<P | undefined>;
}

/** The photos that go with a paper, taken one by one. */
export function usePaperPhotos<P>({ first, most, store }: Source<P>): FormPhotos<P> {
  async function upload(uri: string, photos: readonly P[]): Promise<P | undefined> {
    const blob = await uriToBlob(uri);
    if (blob.size < TOO_LARGE) return store({ uri, blob }, photos);
    toast(t('imageSizeExceedsLimit'), 2000);
    return undefined;
  }
  const photos = useFormPhotos({ first, most, atOnce: 1, upload, failed: 'uploadFailed' });
  async function take(from: 'camera' | 'album'): Promise<void> {
    photos.close();
    try {
      if (await mayTake(from)) photos.take(from);
    } catch (error) {
      KivLog.e('usePaperPhotos', error);
      toast(t('callFailed'));
    }
  }
  return { ...photos, take: (from) => void take(from) };
}
