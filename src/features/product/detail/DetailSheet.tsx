import type { ReactNode } from 'react';
import { ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { KivActionPanel } from '#/components/common/KivActionPanel';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { makeStyles } from '#/components/common/styles';
import { closeIcon } from '#/components/images/icons';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';

interface Props {
  title: string;
  visible: boolean;
  onClose: () => void;
  /** Scrolls by itself, in all the room there is. */
  isLong?: boolean;
  height?: number;
  children: ReactNode;
}

/** What a row of the page has to say in full, from the foot of the page. */
export function DetailSheet({ title, visible, onClose, isLong, height, children }: Props) {
  const s = useStyles();
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  const window = useWindowDimensions();
  const room = { paddingBottom: commonModelStyles.bottomBarHeight + 16 };
  const fixed = Math.min(height ?? window.height / 1.6, window.height * 0.8);
  const detail = (
    <View
      style={[
        s.formWidth,
        s.sheet,
        isLong || height ? { height: fixed } : { minHeight: window.height * 0.4, maxHeight: fixed },
      ]}
    >
      <View style={s.head}>
        <Text role="heading" style={[s.fontTitle18, s.fontBold]}>
          {title}
        </Text>
        <KivTouchableOpacity aria-label={t('close')} hitSlop={12} timeOut={500} style={s.close} onPress={onClose}>
          <Picture source={closeIcon} size={20} />
        </KivTouchableOpacity>
      </View>
      {isLong ? (
        <View style={s.flex1}>{children}</View>
      ) : (
        <ScrollView style={s.shrink} contentContainerStyle={[s.body, room]}>
          {children}
        </ScrollView>
      )}
    </View>
  );
  return (
    <KivActionPanel
      visible={visible}
      title={title}
      commonModelStyles={commonModelStyles}
      detail={detail}
      onClose={onClose}
      onPressMaskClose
    />
  );
}

const useStyles = makeStyles((c) => ({
  sheet: { backgroundColor: c.card, borderTopLeftRadius: 8, borderTopRightRadius: 8, overflow: 'hidden' },
  head: { height: 52, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', right: 12 },
  shrink: { flexGrow: 0, flexShrink: 1 },
  body: { paddingHorizontal: 12 },
}));
