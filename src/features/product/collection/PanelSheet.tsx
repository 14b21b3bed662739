/*
 * Draws a titled sheet inside `KivActionPanel`, with optional back and close buttons beside the
 * title and the caller's children below. Whether it shows is up to `visible`, so both buttons only
 * report a press. The measures come from the store, and a change there sizes the sheet anew.
 */
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { KivActionPanel } from '#/components/common/KivActionPanel';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { makeStyles } from '#/components/common/styles';
import { closeIcon } from '#/components/images/icons';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';

interface Props {
  visible: boolean;
  title: string;
  /**
   * Without it the button is left out, but its box of 44 stays, so the title keeps its place in
   * the middle.
   */
  onBack?: () => void;
  onClose?: () => void;
  children: ReactNode;
}

/** A sheet at the foot of the page. Only its own controls close it. */
export function PanelSheet({ visible, title, onBack, onClose, children }: Props) {
  const s = useStyles();
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  // The sheet takes at most four fifths of the height: 800 gives 640. The bottom padding keeps the
  // content clear of the bottom bar.
  const room = { maxHeight: commonModelStyles.height * 0.8, paddingBottom: commonModelStyles.bottomBarHeight };
  return (
    <KivActionPanel
      visible={visible}
      title={title}
      commonModelStyles={commonModelStyles}
      detail={
        <View style={[s.formWidth, s.sheet, room]}>
          <View style={s.head}>
            <View style={s.touch}>
              {onBack && (
                <KivTouchableOpacity aria-label={t('back')} style={s.touch} onPress={onBack}>
                  <Picture source={ChevronLeft} size={24} />
                </KivTouchableOpacity>
              )}
            </View>
            <Text role="heading" numberOfLines={1} style={s.title}>
              {title}
            </Text>
            <View style={s.touch}>
              {onClose && (
                <KivTouchableOpacity aria-label={t('close')} style={s.touch} onPress={onClose}>
                  <Picture source={closeIcon} size={20} />
                </KivTouchableOpacity>
              )}
            </View>
          </View>
          {children}
        </View>
      }
    />
  );
}

/**
 * `touch` serves both as the fixed box and as the button in it, so the whole 44 by 44 can be
 * pressed.
 */
const useStyles = makeStyles((c) => ({
  sheet: { borderTopLeftRadius: 8, borderTopRightRadius: 8, backgroundColor: c.card },
  head: { height: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 4 },
  touch: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, fontSize: 18, lineHeight: 26, fontWeight: '600', textAlign: 'center', color: c.text },
}));
