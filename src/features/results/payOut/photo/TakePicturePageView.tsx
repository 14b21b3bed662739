/*
 * Shows one of two screens, the live camera or the preview of the photo just taken. `useCardPhoto`
 * holds the state that switches them: `take` fills `photo`, `retake` empties it, and `confirm`
 * hands it to the form and leaves the page. What remains here is layout and the choice of texts.
 */
import { Text, View } from 'react-native';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, px2dp } from '#/components/styles';
import { PhotoCamera } from '#/features/scan/capture/PhotoCamera';
import { MEDIA_CAPTURE_MODE } from '#/features/scan/media/contract';
import { PreviewPlayer } from '#/features/scan/media/PreviewPlayer';
import { Pill, RecordButton } from '#/features/scan/media/parts';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { type CardKind, useCardPhoto } from './useCardPhoto';

/** Photographs one side of an identity card, or a bank card. */
export default function TakePicturePageView({ photoType }: { photoType: CardKind }) {
  const s = useStyles();
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  // The side isn't a prop: the form names it in the store before it opens this page, and
  // `useCardPhoto` files the photo by the same field.
  const idIsBoF = useSelect((state) => state.IdentityAuthentication.idIsBoF);
  const { camera, photo, isBusy, take, retake, confirm } = useCardPhoto(photoType);
  // A bank card has no side, so it is tested first. Whatever isn't 'front' counts as the back,
  // just as when the photo is stored.
  const hint = photoType === 'bankCard' ? 'holdBankCard' : idIsBoF === 'front' ? 'holdFrontSide' : 'holdBackSide';
  // The button for the settings shows only after a refusal, and the shutter only once there is a
  // camera device. The foot lies over the camera picture and uses "box-none", so touches beside
  // its children go through to what is below.
  return (
    <PageContainer immerse immerseBackgroundColor="transparent" titleStyle={s.white} hasBottomTabBar style={s.ground}>
      {photo ? (
        <PreviewPlayer
          mode={MEDIA_CAPTURE_MODE.PHOTO}
          path={photo}
          processing={isBusy}
          onRetake={retake}
          onUse={() => void confirm()}
        />
      ) : (
        <>
          <PhotoCamera camera={camera} texts={{ missing: 'noBackCameraFound', refused: 'cameraRefused' }}>
            {camera.isRefused && (
              <View style={s.settings}>
                <Pill text={t('goToSettings')} onPress={() => void KivNativeUtil.openAppSetting()} />
              </View>
            )}
          </PhotoCamera>
          {camera.device && (
            <View pointerEvents="box-none" style={[s.foot, { paddingBottom: bottomBarHeight + px2dp(24) }]}>
              <View style={s.guide} />
              <Text style={s.hint}>{t(hint)}</Text>
              <RecordButton label={t('takePhoto')} isRecording={false} disabled={isBusy} onPress={() => void take()} />
            </View>
          )}
        </>
      )}
    </PageContainer>
  );
}

const WHITE = '#FFFFFF';

/**
 * Fixed colours and not those of the theme, since everything here stands on black or on the camera
 * picture. The dark ground of the hint keeps white text readable over a bright card.
 */
const useStyles = makeStyles(() => ({
  white: { color: WHITE },
  ground: { backgroundColor: '#000000' },
  settings: { alignItems: 'center', marginTop: 24 },
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center', gap: 12 },
  guide: { width: 48, height: 4, borderRadius: 2, backgroundColor: WHITE },
  hint: {
    marginBottom: 12,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 4,
    fontSize: 14,
    lineHeight: 20,
    color: WHITE,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
}));
