/*
 * Runs the camera page in two states, the live camera and the preview of one picture. usePicture
 * holds the picture and its frames, useUpload sends it, and whether a preview is set decides which
 * controls are drawn and whether the camera is wanted. The purpose steers both hooks. While an
 * upload is busy, the back key, the button in the bar, the swipe and the retake are all held back.
 * The layout is reckoned from the measured area, which at first is a guess from the store.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, px2dp } from '#/components/styles';
import { ExampleViewDialog, FourInOneOverlay, FourInOnePreviewPanel } from '#/features/scan/capture';
import { frameArea, type Size } from '#/features/scan/capture/frames';
import { PhotoCamera } from '#/features/scan/capture/PhotoCamera';
import { useBackCamera } from '#/features/scan/useBackCamera';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { useSelect } from '#/shell/store';
import { useBackKey } from '#/shell/useBackKey';
import { useSwipeBack } from '#/shell/useSwipeBack';
import { OCRCameraSourceEnum } from '../purposes';
import { CameraControls, PreviewControls } from './Controls';
import type { OCRCameraProps } from './props';
import { usePicture } from './usePicture';
import { useUpload } from './useUpload';

const WHITE = '#FFFFFF';
/** What a photo that is shown whole leaves free: the bar at the top, titles above its frames, the buttons at the foot. */
const [BAR, TITLES, FOOT] = [44, 36, 96];

/** Takes or chooses one photo, and sends it where its purpose says. */
export default function OCRCameraView(props: OCRCameraProps) {
  const s = useStyles();
  const metrics = useSelect((state) => state.commonModelStyles);
  // Kept in state so that the purpose is settled on the first render; a later change of the prop
  // does not switch it halfway through a photo.
  const [purpose] = useState(() => props.ocrCameraSource ?? OCRCameraSourceEnum().default);
  const [area, setArea] = useState<Size>({ width: metrics.width, height: metrics.height });
  const [showExampleDialog, setShowExampleDialog] = useState(false);
  // Four-in-one photos use the part of the area that frameArea gives, others all of it. usePicture
  // gets the same size as the stage of the live camera, so that frames and picture are reckoned in
  // one rectangle.
  const cameraLayout = props.fourInOneParams ? frameArea(area) : area;
  const picture = usePicture(purpose, props, cameraLayout);
  const upload = useUpload(purpose, props, picture);
  const { preview, isFourInOneScene } = picture;
  const camera = useBackCamera(!preview);

  // A photo that is on its way reaches its order first.
  const back = () => {
    if (!upload.isBusy()) Actions.pop();
    // Returned even when nothing happens, so that the key press does not leave the page during an
    // upload.
    return true;
  };
  useBackKey(back);
  // A swipe does not pass through back, so it needs its own check. The function itself is handed
  // over, so that the state can be asked at the time of the swipe.
  useSwipeBack(upload.isBusy);

  // A photo is shown whole unless it is a four-in-one with fixed frames; that one covers the stage
  // just as the live camera did, so that the frames still lie where they were.
  const isWhole = preview !== undefined && (preview.useAdjustableOverlay || !isFourInOneScene);
  // A whole photo starts below the status bar and the title bar, and a four-in-one also leaves
  // room for titles: 44 or 44 + 36 = 80 before scaling. Otherwise the picture runs on beneath the
  // bar.
  const top = isWhole ? metrics.statusBarHeight + px2dp(isFourInOneScene ? BAR + TITLES : BAR) : 0;
  // If scaling changes nothing, an area 800 high with a status bar of 24 gives a plain photo a top
  // of 68 and a stage of 732. With a bottom bar of 20 and the foot of 96 taken off, previewHeight
  // is 616.
  const stage = isWhole ? { width: area.width, height: area.height - top } : cameraLayout;
  // False for other scenes, which leaves the right side of the bar empty.
  const example = isFourInOneScene && (
    <BarButton label={t('viewExample')} color={WHITE} onPress={() => setShowExampleDialog(true)} />
  );
  return (
    <View style={s.flex1}>
      <PageContainer
        immerse
        immerseBackgroundColor="transparent"
        title={purpose.uploadButtonTxt === t('confirm') ? t('takePhoto') : purpose.uploadButtonTxt}
        titleStyle={s.white}
        leftFunc={back}
        rightCon={example}
        hasBottomTabBar
        style={s.ground}
      >
        <View
          style={s.area}
          onLayout={({ nativeEvent: { layout } }) => {
            const { width, height } = layout;
            // Passes over empty layouts, which would give the stage no size, and unchanged ones,
            // since a new object with the same numbers would still cause another render.
            if (width && height && (width !== area.width || height !== area.height)) setArea({ width, height });
          }}
        >
          <View style={[stage, { marginTop: top }]}>
            {preview ? (
              <FourInOnePreviewPanel
                {...preview}
                isFourInOne={isFourInOneScene}
                isCover={!isWhole}
                previewHeight={isWhole ? stage.height - metrics.bottomBarHeight - px2dp(FOOT) : undefined}
                onFrameChange={picture.handleAdjustableFrameChange}
                onConfirmCrop={() => void picture.handleConfirmFourInOneCrop()}
                onUpload={() => void upload.uploadPic(preview.file)}
                uploadButtonText={purpose.uploadButtonTxt}
                buttonStyle={props.style}
                commonModelStyles={{ ...stage, bottomBarHeight: metrics.bottomBarHeight }}
              />
            ) : (
              <>
                <PhotoCamera camera={camera} />
                {isFourInOneScene && <FourInOneOverlay />}
              </>
            )}
          </View>
          {preview ? (
            <PreviewControls
              resumePreview={() => {
                // A retake would drop the preview while its file is still being sent.
                if (!upload.isBusy()) picture.resumePreview();
              }}
              isAdjustable={preview.useAdjustableOverlay}
              toggleOverlayMode={
                isFourInOneScene && !preview.isFourInOneCropConfirmed ? picture.toggleOverlayMode : undefined
              }
            />
          ) : (
            <CameraControls
              hasCamera={Boolean(camera.isPermitted && camera.device)}
              takePhoto={() => void picture.takePhoto()}
              selectPic={() => void picture.selectPic()}
            />
          )}
        </View>
      </PageContainer>
      <KivDialog
        show={upload.selfChoiceDialog.show}
        showCloseIcon
        overlayClickable
        titleText={t('tips')}
        contentText={t('confirmUploadPrompt', [upload.selfChoiceDialog.message])}
        onClose={upload.selfChoiceDialog.onClose}
        onConfirm={() => void upload.selfChoiceDialog.onConfirm()}
      />
      <KivDialog
        {...picture.albumDialog}
        showCloseIcon
        overlayClickable
        titleText={t('tips')}
        contentText={t('openAlbumPermissionPrompt')}
        confirmText={t('goToSettings')}
        onConfirm={() => void KivNativeUtil.openAppSetting()}
      />
      {isFourInOneScene && (
        <ExampleViewDialog visible={showExampleDialog} onClose={() => setShowExampleDialog(false)} />
      )}
    </View>
  );
}

/**
 * The stage has a width of its own, so the area centres it and clips what reaches beyond.
 */
const useStyles = makeStyles(() => ({
  white: { color: WHITE },
  ground: { backgroundColor: '#000000' },
  area: { flex: 1, alignItems: 'center', overflow: 'hidden' },
}));
