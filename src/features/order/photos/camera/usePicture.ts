import { useRef, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { choosePhoto } from '#/features/scan/capture/choosePhoto';
import {
  convertProcessListToAdjustableFrameCoords,
  getCroppedAdjustableFrameCoords,
  getFourInOneCropRectFromProcessList,
  normalizeProcessListByCropRect,
} from '#/features/scan/capture/cropGeometry';
import {
  type CropInstruction,
  calculateFramePositions,
  convertAdjustableFramesToProcessParams,
  type FrameCoords,
  type Size,
} from '#/features/scan/capture/frames';
import { dataOf } from '#/features/scan/capture/pictureResult';
import { useMadePictures } from '#/features/scan/capture/useMadePictures';
import { KivCamera } from '#/host/KivCamera';
import { KivNativeImageUtil } from '#/host/KivNativeImageUtil';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { type ImageSource, ImageSourceEnum, type PhotoPurpose } from '../purposes';
import { compressImage, ONE_MB, resizeImage, sayPictureFailed, shouldUseResizeImage } from './preparePicture';
import type { OCRCameraProps } from './props';

/** The photo on show, before it is sent. */
interface Preview {
  file: string;
  /** Frames to move, in place of the fixed ones. */
  useAdjustableOverlay: boolean;
  isFourInOneCropConfirmed: boolean;
  /** The frames in the photo that was cut to them. */
  croppedAdjustableFrameCoords?: FrameCoords;
}

const isFilled = (coords: FrameCoords) => Object.keys(coords).length > 0;

/** One photo, from the camera or the album until it is ready to be sent. `cameraLayout`: where the fixed frames lie. */
export function usePicture(purpose: PhotoPurpose, props: OCRCameraProps, cameraLayout: Size) {
  const [preview, setPreview] = useState<Preview>();
  const [showDialog, setShowDialog] = useState(false);
  const made = useMadePictures();
  const photoSize = useRef<Size>({ width: 0, height: 0 });
  const latestAdjustableFrameCoords = useRef<FrameCoords>({});
  const isFourInOneScene = Boolean(props.fourInOneParams);

  async function working(work: () => Promise<void>): Promise<void> {
    try {
      await KivLoading.during(work);
    } catch (error) {
      sayPictureFailed(error);
    }
  }

  async function dealData(chosen: string, source: ImageSource): Promise<void> {
    let file = chosen;
    if (shouldUseResizeImage(purpose, props)) {
      const { uri, width, height } = await resizeImage(chosen);
      photoSize.current = { width, height };
      file = uri;
    }
    if (file !== chosen) made.add(file);
    // A photo of four things is made smaller once it is cut.
    if (!isFourInOneScene) {
      const compressed = await compressImage(file, purpose);
      if (compressed !== file) made.add(compressed);
      file = compressed;
    }
    latestAdjustableFrameCoords.current = {};
    const useAdjustableOverlay = source === ImageSourceEnum.ALBUM;
    setPreview({ file, useAdjustableOverlay, isFourInOneCropConfirmed: false });
  }

  const takePhoto = () =>
    working(async () => {
      const { uri } = dataOf(await KivCamera.takePhoto());
      made.add(uri);
      await dealData(uri, ImageSourceEnum.CAMERA);
    });

  async function selectPic(): Promise<void> {
    try {
      if (!(await KivNativeUtil.checkIsHaveAlbumAuthority())) {
        setShowDialog(true);
        return;
      }
      const uri = await choosePhoto();
      if (uri) await working(() => dealData(uri, ImageSourceEnum.ALBUM));
      else console.log('选择图片失败');
    } catch (error) {
      sayPictureFailed(error);
    }
  }

  /** Where the four things are in the photo on show. */
  function getProcessParamByCurrentOverlay(): CropInstruction[] {
    const coords = latestAdjustableFrameCoords.current;
    if (preview?.useAdjustableOverlay && isFilled(coords)) return convertAdjustableFramesToProcessParams(coords);
    const { width: imageWidth, height: imageHeight } = photoSize.current;
    const { width: screenWidth, height: screenHeight } = cameraLayout;
    return calculateFramePositions({ imageWidth, imageHeight, screenWidth, screenHeight });
  }

  /** Cuts off what no frame shows. */
  async function handleConfirmFourInOneCrop(): Promise<void> {
    if (!preview) return;
    const list = getProcessParamByCurrentOverlay();
    const cut = getFourInOneCropRectFromProcessList(list, photoSize.current);
    if (!cut) {
      toast(t('fourInOneCropAreaInvalid'));
      return;
    }
    await working(async () => {
      const compressParams = { maxByteSize: ONE_MB, forceCompress: true };
      const { uri, width, height } = dataOf(
        await KivNativeImageUtil.cropImage({ uri: preview.file, ...cut, enableCompress: true, compressParams }),
      );
      made.add(uri);
      const size = { width, height };
      const coords = latestAdjustableFrameCoords.current;
      const frames =
        preview.useAdjustableOverlay && isFilled(coords)
          ? getCroppedAdjustableFrameCoords(coords, cut, size)
          : convertProcessListToAdjustableFrameCoords(normalizeProcessListByCropRect(list, cut, size));
      photoSize.current = size;
      latestAdjustableFrameCoords.current = frames;
      setPreview({
        file: uri,
        useAdjustableOverlay: true,
        isFourInOneCropConfirmed: true,
        croppedAdjustableFrameCoords: frames,
      });
    });
  }

  return {
    preview,
    isFourInOneScene,
    takePhoto,
    selectPic,
    handleConfirmFourInOneCrop,
    handleAdjustableFrameChange(coords: FrameCoords): void {
      latestAdjustableFrameCoords.current = coords;
    },
    toggleOverlayMode: () =>
      setPreview((shown) => shown && { ...shown, useAdjustableOverlay: !shown.useAdjustableOverlay }),
    getFourInOneValidateParams: () =>
      props.fourInOneParams
        ? { ...props.fourInOneParams, imageOssProcessList: getProcessParamByCurrentOverlay() }
        : null,
    /** Back to the camera, for another photo. */
    resumePreview(): void {
      latestAdjustableFrameCoords.current = {};
      setPreview(undefined);
      made.release();
    },
    albumDialog: { show: showDialog, onClose: () => setShowDialog(false) },
  };
}
