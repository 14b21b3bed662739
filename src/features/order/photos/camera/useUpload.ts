import { useRef, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { useClosePage } from '#/shell/closePage';
import { KivLog } from '#/shell/log';
import { useAlone } from '#/shell/useAlone';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import type { PhotoBinding, PhotoBlob } from '../photoRecords';
import { keyOf, type PhotoPurpose, PreSignUrlBusinessTypeEnum } from '../purposes';
import { configurableGenericScene } from '../scenes';
import { uriToBlob } from '../uriToBlob';
import { withPhotoOfKind } from '../withPhotoOfKind';
import type { OCRCameraProps } from './props';

const STORE = PreSignUrlBusinessTypeEnum;

interface Tools {
  getFourInOneValidateParams: () => object | null;
  resumePreview: () => void;
}

/** Sends the photo on show, one at a time, and asks when its check has refused it. */
export function useUpload(purpose: PhotoPurpose, props: OCRCameraProps, picture: Tools) {
  const { dispatch, getState } = useSale();
  const alone = useAlone();
  const closePage = useClosePage();
  const [selfChoice, setSelfChoice] = useState<{ message: string; photo?: PhotoBinding }>();
  const isClosed = useRef(false);
  const isInDoubt = useRef(false);
  const read = useRef<{ file: string; blob: PhotoBlob }>(undefined);
  useRouteClosed(() => {
    isClosed.current = true;
    // What waits for an answer must not end up in the next order.
    dispatch({ type: 'OrderManage/setBindParams', bindParams: {} });
    dispatch({ type: 'OrderManage/setCommonImagesInfo', commonImagesInfo: {} });
    dispatch({ type: 'OCRCamera/setStateInit' });
    if (isInDoubt.current) props.refresh?.();
  });

  const backFunc = () => {
    isInDoubt.current = false;
    if (isClosed.current) return;
    closePage();
    props.backFunc?.();
  };
  const selfChoiceCallBack = (message: string, photo?: PhotoBinding) => setSelfChoice({ message, photo });

  const bindPic3C = (successMessage?: string) =>
    dispatch({
      type: 'OrderManage/bindPicCommon',
      payload: { rebindFlag: props.rebindFlag },
      successMessage,
      callBack: backFunc,
    });

  /** The same file stays the same photo, however often it is sent. */
  async function blobOf(file: string): Promise<PhotoBlob> {
    if (read.current?.file !== file) read.current = { file, blob: await uriToBlob(file) };
    return read.current.blob;
  }

  async function send(blob: PhotoBlob): Promise<void> {
    const { key, preSignUrlBusinessType: businessType, saveBindParams, skipValidate, isSensitive } = purpose;
    const { orderId, rootOrderId, customerName, oldImageKey, skuSns } = props;
    const photo = { businessType, saveBindParams, blob, orderId };
    const fourInOneValidateParams = picture.getFourInOneValidateParams();
    switch (key) {
      case configurableGenericScene: {
        const { validateParams, imgConfigInfoDTO, imageCheckSwitch, isImg4Merge1Flag } = props;
        await dispatch({
          type: 'OrderManage/uploadPicAndBindNew',
          payload: {
            ...photo,
            validateParams,
            fourInOneValidateParams,
            oldImageKey,
            imgConfigInfoDTO,
            skipValidate: Boolean(skipValidate),
            isSensitive: Boolean(isSensitive),
            imageCheckSwitch,
            isImg4Merge1Flag,
          },
          callBack: backFunc,
          selfChoiceCallBack,
        });
        return;
      }
      case keyOf('uploadSalesSlip'):
      case keyOf('uploadSelfPickUpProduct'):
        await dispatch({
          type: 'OrderManage/uploadPicAndBind',
          payload: { ...photo, fourInOneValidateParams, oldImageKey, rootOrderId, customerName },
          callBack: backFunc,
          selfChoiceCallBack,
        });
        return;
      case keyOf('productUrl'):
      case keyOf('outerPackagingUrl'):
      case keyOf('productAndOuterPackagingUrl'):
        await dispatch({ type: 'OrderManage/uploadPic', payload: photo, callBack: backFunc, selfChoiceCallBack });
        return;
      case keyOf('uploadPhoneActivationProduct'):
        await dispatch({
          type: 'OrderManage/uploadPic3C',
          payload: { ...photo, skuSns, oldImageKey },
          callBack: () => bindPic3C(),
          selfChoiceCallBack,
        });
        return;
      case keyOf('uploadSNImage'):
        await dispatch({
          type: 'OrderManage/uploadPicSNImage',
          payload: { ...photo, skuSns, oldImageKey },
          callBack: () => bindPic3C(t('uploadSuccess')),
          selfChoiceCallBack,
        });
        return;
      default:
        await dispatch({
          type: 'OCRCamera/uploadPic',
          payload: { blob, saveBindParams },
          callBack: picture.resumePreview,
          selfChoiceCallBack,
        });
    }
  }

  /** Keeps a photo that is bound together with others, in place of an earlier one of its kind. */
  function stage(photo: PhotoBinding): void {
    const waiting = getState().OrderManage.activationImagesInfo;
    dispatch({
      type: 'OrderManage/setActivationImagesInfo',
      activationImagesInfo: withPhotoOfKind(waiting, photo),
    });
    backFunc();
  }

  async function bindAnyway(photo: PhotoBinding = {}): Promise<void> {
    const { key, preSignUrlBusinessType: type } = purpose;
    const isCommon = type === STORE.PHONEACTIVATION || type === STORE.SNIMAGE;
    if (key !== configurableGenericScene && isCommon) {
      dispatch({ type: 'OrderManage/setCommonImagesInfo', commonImagesInfo: photo });
      await bindPic3C(type === STORE.SNIMAGE ? t('uploadSuccess') : undefined);
    } else if (key !== configurableGenericScene && type === STORE.productActivationImg) {
      stage(photo);
    } else if (key === keyOf('default')) {
      await dispatch({ type: 'OCRCamera/bindPic', callBack: picture.resumePreview });
    } else {
      await dispatch({ type: 'OrderManage/bind', callBack: backFunc });
    }
  }

  return {
    isBusy: alone.isLocked,
    uploadPic: (file: string) =>
      alone(async () => {
        isInDoubt.current = true;
        try {
          await send(await blobOf(file));
        } catch (error) {
          KivLog.w('照片读取失败', String(error));
          toast(t('uploadRetry'));
        }
      }),
    selfChoiceDialog: {
      show: selfChoice !== undefined,
      message: selfChoice?.message ?? '',
      onClose: () => setSelfChoice(undefined),
      onConfirm: () =>
        alone(async () => {
          setSelfChoice(undefined);
          await bindAnyway(selfChoice?.photo);
        }),
    },
  };
}
