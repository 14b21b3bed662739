import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { useSystemBack } from '#/shell/useSystemBack';
import { FootButton } from '../button/FootButton';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { closeIcon } from '../images/icons';
import { Picture } from '../images/Picture';
import { makeStyles } from '../styles';
import { KivActionPanel } from './KivActionPanel';

interface PanelProps {
  visible: boolean;
  title: string;
  /** A press beside the sheet, or the back key. Without it the key leads where the sheet's own controls do. */
  onClose?: () => void;
  /** Made anew each time that it opens. */
  children: ReactNode;
}

/** A sheet that comes up from the foot of the page. Place it from the start and switch `visible` later. */
export function SheetPanel({ visible, title, onClose, children }: PanelProps) {
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  return (
    <KivActionPanel
      visible={visible}
      title={title}
      commonModelStyles={commonModelStyles}
      onClose={onClose}
      onPressMaskClose
      detail={children}
    />
  );
}

interface SheetProps {
  /** A line of text, or what stands in its place: the goods that the sheet is about, say. */
  title: ReactNode;
  /** Leads to the sheet before this one. */
  onBack?: () => void;
  /** Without it there is no close button. */
  onClose?: () => void;
  /** As high as the page allows. */
  isTall?: boolean;
  /** No higher than this, to leave some of the page to see. */
  height?: number;
  /** Lies behind the top. */
  ground?: ReactNode;
  /** Without it the sheet only shows something. */
  button?: string;
  disabled?: boolean;
  onPress?: () => unknown;
  /** Stands in place of the button: a `PageFoot`, or null where the content itself keeps clear of the system's bottom bar. */
  foot?: ReactNode;
  children: ReactNode;
}

/** What a `SheetPanel` holds: a title, its content and one button. */
export function Sheet(props: SheetProps) {
  const { title, onBack, onClose, isTall, ground, button, disabled, onPress, foot, children } = props;
  const s = useStyles();
  const { height, statusBarHeight, bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  useSystemBack(() => {
    const leave = onBack ?? onClose;
    leave?.();
    return leave !== undefined;
  });
  const room = Math.min(props.height ?? height, height - statusBarHeight);
  const ownFoot = button ? (
    <FootButton title={button} disabled={disabled} onPress={() => onPress?.()} />
  ) : (
    <View style={{ height: bottomBarHeight }} />
  );
  return (
    <View style={[s.sheet, isTall ? { height: room } : { maxHeight: room }]}>
      {ground && <View style={s.ground}>{ground}</View>}
      {typeof title === 'string' ? (
        <View style={s.head}>
          {onBack && (
            <KivTouchableOpacity aria-label={t('back')} isNeedTimeOut={false} style={[s.way, s.left]} onPress={onBack}>
              <Picture source={ChevronLeft} size={24} />
            </KivTouchableOpacity>
          )}
          <Text role="heading" numberOfLines={1} style={s.title}>
            {title}
          </Text>
        </View>
      ) : (
        title
      )}
      {onClose && (
        <KivTouchableOpacity aria-label={t('close')} isNeedTimeOut={false} style={[s.way, s.right]} onPress={onClose}>
          <Picture source={closeIcon} size={20} />
        </KivTouchableOpacity>
      )}
      <View style={isTall ? s.flex1 : s.content}>{children}</View>
      {foot === undefined ? ownFoot : foot}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  sheet: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    overflow: 'hidden',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: c.card,
  },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, height: 240 },
  head: { height: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  title: { marginHorizontal: 56, fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text },
  way: { position: 'absolute', top: 0, width: 48, height: 56, alignItems: 'center', justifyContent: 'center' },
  left: { left: 0 },
  right: { right: 0 },
  content: { flexShrink: 1 },
}));
