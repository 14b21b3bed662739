import {
  type CaptureResult,
  DEFAULT_MAX_DURATION,
  MEDIA_CAPTURE_MODE,
  VIDEO_CAPTURE_CODE,
  VIDEO_CAPTURE_ROUTE,
} from '#/features/scan/media/contract';
import { normalizeCaptureMode } from '#/features/scan/media/mediaUtils';
import { type CompressParams, KivNativeImageUtil } from '#/host/KivNativeImageUtil';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import type { UploadRequest } from '#/host/nativeUpload';
import { t } from '#/i18n/i18n';
import { request } from '#/net/request';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { isRecord } from '#/shell/utils/records';
import type { DoCallback } from '../../bridge/messages';

type Handler = (params: unknown, callbackId?: string, doCallback?: DoCallback) => void;

const fieldsOf = (params: unknown) => (isRecord(params) ? params : {});

/** Answers with what the work gives, and with a failure when it breaks off: the page waits for it. */
const answering =
  (name: string, work: (params: unknown) => Promise<unknown>): Handler =>
  async (params, callbackId, doCallback) => {
    const failed = (error: unknown) => {
      KivLog.e(`miniApp/${name}`, error);
      return { code: -1, message: error instanceof Error ? error.message : String(error) };
    };
    // Pictures travel as text, which is too long for the log.
    doCallback?.(callbackId, await work(params).catch(failed), { logEnable: false });
  };

export const compressImage = answering('compressImage', (params) =>
  KivNativeImageUtil.compressImage(params as CompressParams),
);

export const uploadFile = answering('uploadFile', (params) => KivNativeUtil.uploadFile(params as UploadRequest));

const textTypes = /^text\/|xml|json/;

/** `TextDecoder` is missing on some host engines. */
const textIn = (base64: string): string =>
  decodeURIComponent(
    Array.from(atob(base64), (byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`).join(''),
  );

/** Puts data where a pre-signed address leads: text as text, anything else as the page has written it. */
export const uploadBase64ToOssWithPutPreUrl = answering('uploadBase64ToOssWithPutPreUrl', async (params) => {
  const { presignedUrl, base64Data, contentType } = fieldsOf(params);
  if (![presignedUrl, base64Data, contentType].every((value) => typeof value === 'string')) {
    throw new Error('presignedUrl, base64Data and contentType are texts');
  }
  const [data, type] = [base64Data as string, contentType as string];
  return request({
    sys: 'kivfileUploadWithUrl',
    method: 'put',
    headers: { 'content-type': type },
    baseURL: presignedUrl as string,
    url: '',
    data: textTypes.test(type) ? textIn(data) : data,
  });
});

/** Lets the user take a photo or record a video. The page gets the first result of the visit. */
export const openMediaCapture: Handler = (params, callbackId, doCallback) => {
  let isAnswered = false;
  const onResult = (result: CaptureResult) => {
    if (isAnswered) return;
    isAnswered = true;
    doCallback?.(callbackId, result);
  };
  if (Global.isPosDevice) {
    onResult({ code: VIDEO_CAPTURE_CODE.UNSUPPORTED_DEVICE, message: t('mediaCaptureUnsupportedDevice') });
    return;
  }
  const { mode, maxDuration, limitDuration, ...wishes } = fieldsOf(params);
  const { water, waterAttr, fontSize, color, maxByteSize } = wishes;
  const seconds = Number(maxDuration);
  Actions.push({
    routeName: VIDEO_CAPTURE_ROUTE,
    props: {
      mode: normalizeCaptureMode(mode),
      maxDuration: seconds > 0 ? seconds : DEFAULT_MAX_DURATION,
      limitDuration: limitDuration !== false,
      saveToAlbum: Boolean(wishes.saveToAlbum),
      enableWatermark: Boolean(wishes.enableWatermark),
      showWatermarkOnPreview: Boolean(wishes.showWatermarkOnPreview),
      showWatermarkTime: Boolean(wishes.showWatermarkTime),
      limitSize: Boolean(wishes.limitSize),
      water,
      waterAttr,
      fontSize,
      color,
      maxByteSize,
      onResult,
    },
  });
};

export const openVideoCapture: Handler = (params, callbackId, doCallback) =>
  openMediaCapture({ ...fieldsOf(params), mode: MEDIA_CAPTURE_MODE.VIDEO }, callbackId, doCallback);
