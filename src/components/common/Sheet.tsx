import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { closeIcon } from '../images/icons';
import { FootButton } from './FootButton';
import { KivActionPanel } from './KivActionPanel';
import { KivTouchableOpacity } from './KivTouchableOpacity';
import { Picture } from './Picture';
import { makeStyles } from './styles';

interface PanelProps {
  visible: boolean;
  title: string;
  onClose: () => void;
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
  title: string;
  onClose: () => void;
  /** As high as the page allows. */
  isTall?: boolean;
  /** Of a tall one that leaves some of the page to see. */
  height?: number;
  /** Lies behind the top. */
  ground?: ReactNode;
  /** Without it the sheet only shows something. */
  button?: string;
  disabled?: boolean;
  onPress?: () => unknown;
  children: ReactNode;
}

/** What a `SheetPanel` holds: a title, its content and one button. */
export function Sheet({
  title,
  onClose,
  isTall,
  height: wanted,
  ground,
  button,
  disabled,
  onPress,
  children,
}: SheetProps) {
  const s = useStyles();
  const { height, statusBarHeight, bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  const room = height - statusBarHeight;
  return (
    <View style={[s.sheet, isTall ? { height: wanted ?? room } : { maxHeight: room }]}>
      {ground && <View style={s.ground}>{ground}</View>}
      <View style={s.head}>
        <Text role="heading" numberOfLines={1} style={s.title}>
          {title}
        </Text>
        <KivTouchableOpacity aria-label={t('close')} isNeedTimeOut={false} style={s.close} onPress={onClose}>
          <Picture source={closeIcon} size={20} />
        </KivTouchableOpacity>
      </View>
      <View style={isTall ? s.flex1 : s.content}>{children}</View>
      {button ? (
        <FootButton title={button} disabled={disabled} onPress={() => onPress?.()} />
      ) : (
        <View style={{ height: bottomBarHeight }} />
      )}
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
  close: { position: 'absolute', right: 0, width: 48, height: 56, alignItems: 'center', justifyContent: 'center' },
  content: { flexShrink: 1 },
}));
