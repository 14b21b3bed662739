/*
 * Asks whether to take a photo or pick one from the album, and passes the answer on as an
 * ImageSourceEnum value. It neither opens the camera nor keeps state; the caller does the work and
 * controls visible.
 */
import { Text, View } from 'react-native';
import { KivActionPanel } from '#/components/common/KivActionPanel';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { makeStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { type ImageSource, ImageSourceEnum } from '../../photos/purposes';

interface Props {
  visible: boolean;
  /**
   * Choosing doesn't call onClose, so the caller has to hide the sheet itself once it has the
   * source.
   */
  onChoose: (source: ImageSource) => void;
  onClose: () => void;
}

/** Where a picture comes from. */
export function ImageSourceSheet({ visible, onChoose, onClose }: Props) {
  const s = useStyles();
  // The whole object is read because the panel takes it as a prop, while the sheet needs only its
  // bottomBarHeight to keep cancel above the bottom edge.
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  // A plain function that returns a row, not a component: it uses the styles of this render and
  // must not call hooks of its own.
  const option = (text: string, onPress: () => void) => (
    <KivTouchableOpacity style={s.option} onPress={onPress}>
      <Text style={s.fontTitle16}>{text}</Text>
    </KivTouchableOpacity>
  );
  return (
    <KivActionPanel
      visible={visible}
      title={t('warrantyBindingAddImage')}
      commonModelStyles={commonModelStyles}
      onClose={onClose}
      onPressMaskClose
      detail={
        <View style={[s.sheet, { paddingBottom: commonModelStyles.bottomBarHeight }]}>
          {option(t('takePhoto'), () => onChoose(ImageSourceEnum.CAMERA))}
          <View style={s.line} />
          {option(t('album'), () => onChoose(ImageSourceEnum.ALBUM))}
          <View style={s.gap} />
          {option(t('cancel'), onClose)}
        </View>
      }
    />
  );
}

/**
 * The thin line parts the two sources; the thicker gap in the page colour sets cancel apart from
 * them.
 */
const useStyles = makeStyles((c) => ({
  sheet: { borderTopLeftRadius: 8, borderTopRightRadius: 8, backgroundColor: c.card, overflow: 'hidden' },
  option: { height: 56, alignItems: 'center', justifyContent: 'center' },
  line: { height: 1, backgroundColor: c.line },
  gap: { height: 8, backgroundColor: c.page },
}));
