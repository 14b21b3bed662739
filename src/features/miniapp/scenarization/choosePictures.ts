/*
 * Opens the host's picture chooser and turns each chosen picture into base64 text.
 * `choosePictures` fills in what the page left out, then has `readPicture` read the files in turn.
 * The results keep the order of choice, and a failed one holds a message in its place.
 */
import { KivNativeUtil } from '#/host/KivNativeUtil';
import type { PickedFile } from '#/host/pictureSelector';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';

interface PictureChoice {
  limit?: number;
  imageSpanCount?: number;
  loadGridImageOverride?: number;
}

/**
 * `success` tells the two forms apart; only the failed one has a message and an error.
 */
type PictureResult = { success: true; data: string } | { success: false; data: ''; message: string; error: unknown };

async function readPicture({ fullPath, uri = '' }: PickedFile): Promise<PictureResult> {
  const path = fullPath || uri;
  try {
    // Imported within the `try`, so a module that fails to load also becomes a failed result
    // instead of ending the whole choice.
    const { KivMaNativeApi } = await import('#/host/KivMaNativeApi');
    const { code, data } = await KivMaNativeApi.fileToBase64(path);
    // Code 0 alone isn't enough: a picture without data counts as failed too.
    if (code !== 0 || !data) throw new Error(`code ${code}`);
    return { success: true, data };
  } catch (error) {
    KivLog.w('场景化h5', `读取图片base64失败（${path}）：${JSON.stringify(error)}`);
    return { success: false, data: '', message: t('fileReadError'), error };
  }
}

/** Lets the user choose pictures and reads them for the page; one that can't be read doesn't hold up the others. */
export async function choosePictures(choice: PictureChoice): Promise<PictureResult[]> {
  // These stand in only for missing fields; a `null` from the page would be passed on as it is.
  const { limit = 9, imageSpanCount = 7, loadGridImageOverride = 400 } = choice;
  const chosen = await KivNativeUtil.chooseSource({
    type: 'image',
    needUri: true,
    limit,
    isOriginal: true,
    uiStyle: 'vexaRed',
    isCamera: true,
    imageSpanCount,
    loadGridImageOverride,
  });
  const results: PictureResult[] = [];
  // One after the other: originals are large.
  for (const picture of chosen ?? []) results.push(await readPicture(picture));
  return results;
}
