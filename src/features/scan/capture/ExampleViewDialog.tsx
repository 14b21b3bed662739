/*
 * Shows a sheet with a title, a description and the example picture, which shrinks on low screens.
 * The component holds no open state of its own: the opener's flag goes to the panel, and closing
 * only calls back.
 */
import X from 'lucide-react-native/icons/x';
import { Text, useWindowDimensions, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { KivActionPanel } from '#/components/sheet/KivActionPanel';
import { makeStyles, px2dp } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { ExamplePicture } from './ExamplePicture';

interface Props {
  visible: boolean;
  /**
   * Has to clear `visible`, since nothing here hides the sheet by itself. The close button calls
   * it, and the panel gets it as well.
   */
  onClose: () => void;
}

/**
 * The same measures as the viewBox in ExamplePicture; change both together, or the picture gets
 * margins.
 */
const PICTURE = { width: 358, height: 430 };
/** Of the sheet, beside the picture. */
const REST = 260;

/** Shows how a photo of four things is meant to look. */
export function ExampleViewDialog({ visible, onClose }: Props) {
  const s = useStyles();
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  const window = useWindowDimensions();
  // The picture gives way so that the text around it keeps its room. If px2dp leaves numbers as
  // they are, a window 600 high gives min(430, 600 - 260) = 340, and the width follows as 340 ×
  // 358 / 430, about 283.
  const height = Math.min(px2dp(PICTURE.height), window.height - px2dp(REST));
  // The wrapper lies above its siblings but takes no touches itself, so the page below can still
  // be used where the panel isn't.
  return (
    <View pointerEvents="box-none" style={s.above}>
      <KivActionPanel
        visible={visible}
        title={t('fourInOneExampleTitle')}
        commonModelStyles={commonModelStyles}
        onPressMaskClose
        onClose={onClose}
        detail={
          <View style={s.sheet}>
            <View style={s.header}>
              <Text role="heading" style={s.title}>
                {t('fourInOneExampleTitle')}
              </Text>
              <KivTouchableOpacity aria-label={t('close')} hitSlop={10} style={s.close} onPress={onClose}>
                <Picture source={X} size={16} />
              </KivTouchableOpacity>
            </View>
            <Text style={s.description}>{t('fourInOneExampleDesc')}</Text>
            <ExamplePicture width={(height * PICTURE.width) / PICTURE.height} height={height} />
            <View style={{ height: commonModelStyles.bottomBarHeight ?? 0 }} />
          </View>
        }
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  above: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, zIndex: 999 },
  sheet: {
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingBottom: 70,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: c.card,
  },
  header: {
    alignSelf: 'stretch',
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  title: { fontSize: 18, fontWeight: 'bold', color: c.text },
  close: { padding: 4 },
  description: { alignSelf: 'stretch', marginBottom: 40, fontSize: 14, lineHeight: 20, color: c.text2 },
}));
