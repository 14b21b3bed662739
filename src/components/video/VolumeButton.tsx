/*
 * Draws a round sound button that keeps no state: the owner passes `muted` and has to change it
 * when the button reports a press.
 */
import videoControlVolumeIcon from 'lucide-react-native/icons/volume-2';
import videoControlVolumeMuteIcon from 'lucide-react-native/icons/volume-x';
import { type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { Picture } from '../images/Picture';
import { makeStyles } from '../styles';

interface Props {
  /**
   * Goes on the touchable, for its position; `innerWrapperStyle` goes on the disc and `imageStyle`
   * on the icon.
   */
  style?: StyleProp<ViewStyle>;
  innerWrapperStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  muted: boolean;
  /** Hears what holds until now. */
  onMutedChange?: (muted: boolean) => void;
}

/**
 * The callback gets the present value, not the wanted one: while `muted` is true the label offers
 * to unmute, a press reports true, and the owner then sets false.
 */
export function VolumeButton({ style, innerWrapperStyle, imageStyle, muted, onMutedChange = () => {} }: Props) {
  const s = useStyles();
  return (
    <KivTouchableOpacity
      aria-label={t(muted ? 'unmuteVideo' : 'muteVideo')}
      timeOut={300}
      hitSlop={8}
      style={style}
      onPress={() => onMutedChange(muted)}
    >
      <View style={[s.disc, innerWrapperStyle]}>
        <Picture
          source={muted ? videoControlVolumeMuteIcon : videoControlVolumeIcon}
          size={16}
          color="#FFFFFF"
          style={imageStyle}
        />
      </View>
    </KivTouchableOpacity>
  );
}

/**
 * A radius of 16 is half of 32, which makes the square a circle.
 */
const useStyles = makeStyles(() => ({
  disc: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
}));
