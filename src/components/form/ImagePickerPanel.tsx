/*
 * Shows a bottom panel with three rows: take a photo, pick from the album, cancel. A press only
 * calls the matching callback, and the panel stays up until the caller changes `visible`.
 */
import { Text, View } from 'react-native';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { KivActionPanel } from '../sheet/KivActionPanel';
import { makeStyles } from '../styles';

interface Props {
  visible: boolean;
  onTakePhoto: () => void;
  onPickFromAlbum: () => void;
  /**
   * Serves the cancel row as well as the panel's own ways of closing.
   */
  onClose: () => void;
}

/** Asks where a photo comes from. Whoever hears the answer closes it. */
export function ImagePickerPanel({ visible, onTakePhoto, onPickFromAlbum, onClose }: Props) {
  const s = useStyles();
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  // Called as a plain function and not used as a component: a component type created on each
  // render would make React mount the rows anew.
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
          {option(t('takePhoto'), onTakePhoto)}
          <View style={s.line} />
          {option(t('album'), onPickFromAlbum)}
          <View style={s.gap} />
          {option(t('cancel'), onClose)}
        </View>
      }
    />
  );
}

/**
 * The sheet is 177 high, three options of 56 with a line of 1 and a gap of 8, plus the bottom
 * bar's height as padding so that cancel stays clear of it.
 */
const useStyles = makeStyles((c) => ({
  sheet: { borderTopLeftRadius: 8, borderTopRightRadius: 8, backgroundColor: c.card, overflow: 'hidden' },
  option: { height: 56, alignItems: 'center', justifyContent: 'center' },
  line: { height: 1, backgroundColor: c.line },
  gap: { height: 8, backgroundColor: c.page },
}));
