/*
 * Draws the row of buttons at the foot of the camera page: shutter and album while the camera is
 * live, retake and a switch of frames while a photo is previewed. Both rows float over the content
 * at the same height above the bottom bar, and touches beside their buttons pass through to what
 * lies below. They keep no state; what a press does comes in through the props.
 */
import Frame from 'lucide-react-native/icons/frame';
import ImageIcon from 'lucide-react-native/icons/image';
import RotateCcw from 'lucide-react-native/icons/rotate-ccw';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles, px2dp } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';

const WHITE = '#FFFFFF';

interface Camera {
  /**
   * When false, the shutter is dimmed and disabled, while the album can still be used.
   */
  hasCamera: boolean;
  takePhoto: () => void;
  selectPic: () => void;
}

/**
 * The empty view at the left is as wide as the album button, which keeps the shutter in the
 * middle: of 366, the three take 84 + 64 + 84, and 67 is left on each side of the shutter.
 */
export function CameraControls({ hasCamera, takePhoto, selectPic }: Camera) {
  const s = useStyles();
  const place = usePlace();
  return (
    <View pointerEvents="box-none" style={[s.row, place]}>
      <View pointerEvents="none" style={s.control} />
      <KivTouchableOpacity
        aria-label={t('takePhoto')}
        disabled={!hasCamera}
        style={[s.shutter, !hasCamera && s.off]}
        onPress={takePhoto}
      >
        <View style={s.core} />
      </KivTouchableOpacity>
      <Control icon={ImageIcon} label={t('album')} onPress={selectPic} />
    </View>
  );
}

interface Preview {
  resumePreview: () => void;
  /**
   * Chooses the label of the switch, which names the mode that a press leads to: adjustable frames
   * offer the fixed ones, and the other way round.
   */
  isAdjustable: boolean;
  /**
   * Without it there is no switch, and retake stands alone at the left.
   */
  toggleOverlayMode?: () => void;
}

/** Beside the button that sends the photo. */
export function PreviewControls({ resumePreview, isAdjustable, toggleOverlayMode }: Preview) {
  const s = useStyles();
  const place = usePlace();
  return (
    <View pointerEvents="box-none" style={[s.row, place]}>
      <Control icon={RotateCcw} label={t('retakePhoto')} onPress={resumePreview} />
      {toggleOverlayMode && (
        <Control icon={Frame} label={t(isAdjustable ? 'fixedFrames' : 'adjustFrames')} onPress={toggleOverlayMode} />
      )}
    </View>
  );
}

/**
 * Shared by both rows, so that the buttons keep their height when the camera gives way to the
 * preview.
 */
function usePlace() {
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  return { bottom: bottomBarHeight + px2dp(30) };
}

function Control({ icon, label, onPress }: { icon: PictureSource; label: string; onPress: () => void }) {
  const s = useStyles();
  return (
    <KivTouchableOpacity timeOut={500} style={s.control} onPress={onPress}>
      <Picture source={icon} size={24} color={WHITE} />
      <Text numberOfLines={1} style={s.label}>
        {label}
      </Text>
    </KivTouchableOpacity>
  );
}

/**
 * On a screen 360 wide, maxWidth cuts the row from 366 to about 338. The border of the shutter
 * leaves 56 of its 64 inside, so the core of 48 has a gap of 4 around it.
 */
const useStyles = makeStyles(() => ({
  row: {
    position: 'absolute',
    zIndex: 3,
    width: 366,
    maxWidth: '94%',
    height: 64,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  control: { width: 84, minHeight: 44, alignItems: 'center', justifyContent: 'center', gap: 2 },
  label: { fontSize: 12, lineHeight: 18, color: WHITE },
  shutter: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderRadius: 32,
    borderColor: WHITE,
  },
  core: { width: 48, height: 48, borderRadius: 24, backgroundColor: WHITE },
  off: { opacity: 0.4 },
}));
