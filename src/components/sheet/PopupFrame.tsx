import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { useSelect } from '#/shell/store';
import { KivButton, type KivButtonProps } from '../button/KivButton';
import { makeStyles } from '../styles';

/** `disabled` and the like are of the button that confirms. */
interface Props extends Pick<KivButtonProps, 'disabled' | 'isNeedTimeOut' | 'onPressIn'> {
  title?: string;
  cancel?: string;
  confirm?: string;
  onHide?: () => void;
  onConfirm?: () => void;
  /** No wider than a form. */
  isNarrow?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Style of what lies below the header: its height, as a rule. */
  bodyStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A panel in which something is chosen: cancel, title and confirm, and below them its body, clear of the system's bottom bar. */
export function PopupFrame({
  title,
  cancel = t('cancel'),
  confirm = t('confirmation'),
  onHide,
  onConfirm,
  isNarrow,
  style,
  bodyStyle,
  children,
  ...button
}: Props) {
  const s = useStyles();
  const { bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  return (
    <View style={[s.sheet, isNarrow && s.narrow, { paddingBottom: bottomBarHeight }, style]}>
      <View style={s.header}>
        <VexaTouchable style={s.cancel} onPress={() => onHide?.()}>
          <Text style={s.fontTitle18}>{cancel}</Text>
        </VexaTouchable>
        <Text role="heading" numberOfLines={1} style={s.title}>
          {title}
        </Text>
        <KivButton
          {...button}
          title={confirm}
          style={s.confirm}
          contentContainerStyle={s.confirmBox}
          textStyle={button.disabled ? s.fontSubtitle18 : s.fontRed18}
          onPress={() => onConfirm?.()}
        />
      </View>
      <View style={[s.body, bodyStyle]}>{children}</View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  sheet: {
    width: '100%',
    paddingTop: 12,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: c.card,
  },
  narrow: { maxWidth: 560, alignSelf: 'center' },
  header: { height: 50, flexDirection: 'row', alignItems: 'center' },
  // As wide as each other, so that the title stands in the middle.
  cancel: { minWidth: 88, height: 50, paddingLeft: 16, justifyContent: 'center' },
  confirm: { minWidth: 88 },
  confirmBox: { height: 50, paddingRight: 16, justifyContent: 'flex-end', backgroundColor: 'transparent' },
  title: { flex: 1, fontSize: 22, lineHeight: 30, fontWeight: '500', textAlign: 'center', color: c.text },
  body: { marginTop: 6, backgroundColor: c.page },
}));
