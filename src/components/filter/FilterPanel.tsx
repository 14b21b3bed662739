/*
 * Frames the filter of a list in a drawer, with the choices in a scroll area and the notice and
 * both buttons fixed below it. The choices live with the caller: the panel only passes on presses
 * and doesn't close itself after a reset or a confirmation.
 */
import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { errorIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { KivDrawerLayout } from '#/components/sheet/KivDrawerLayout';
import { px2dp, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { useFilterStyles } from './filterStyles';

const WIDEST = 400;

/** How wide the drawer of a filter is: the list shows beside it, and rows don't only grow longer. */
export function useDrawerWidth(): number {
  const width = useSelect((state) => state.commonModelStyles.width);
  // At least 38 units of the list stay uncovered. If `px2dp` left numbers as they are, a page 375
  // wide would give a drawer of 337, and from 438 on it would stay at 400.
  return Math.min(width - px2dp(38), px2dp(WIDEST));
}

interface Props {
  visible: boolean;
  onClose: () => void;
  onReset: () => void;
  /**
   * Called on each press of the button, also while a notice shows, so the handler has to decide
   * itself whether the choices can be taken.
   */
  onConfirm: () => void;
  /** What keeps the choices from being confirmed. */
  notice?: string;
  children: ReactNode;
}

/** The frame of a list's filter: a drawer from the right, with what can be chosen above two buttons. */
export function FilterPanel({ visible, onClose, onReset, onConfirm, notice, children }: Props) {
  const s = useFilterStyles();
  // Both heights become padding of the panel, which keeps the choices and the buttons clear of the
  // system's bars.
  const { statusBarHeight, bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  return (
    <KivDrawerLayout
      visible={visible}
      title={t('filter')}
      drawerWidth={useDrawerWidth()}
      drawerPosition={KivDrawerLayout.DrawerPosition.Right}
      onDrawerClose={onClose}
    >
      <View style={[s.panel, { paddingTop: statusBarHeight, paddingBottom: bottomBarHeight }]}>
        <ScrollView
          automaticallyAdjustKeyboardInsets
          keyboardShouldPersistTaps="handled"
          style={s.flex1}
          contentContainerStyle={s.content}
        >
          {children}
        </ScrollView>
        {notice && <Notice text={notice} />}
        <View style={[s.foot, s.borderTopLine]}>
          <KivButton kind="second" title={t('reset')} isNeedTimeOut={false} style={s.flex1} onPress={onReset} />
          <KivButton kind="main" title={t('confirm')} isNeedTimeOut={false} style={s.flex1} onPress={onConfirm} />
        </View>
      </View>
    </KivDrawerLayout>
  );
}

/**
 * Stands outside the scroll area, so it is seen however far the choices are scrolled. As an alert
 * it is read out when it appears.
 */
function Notice({ text }: { text: string }) {
  const s = useFilterStyles();
  const colors = useColors();
  return (
    <View role="alert" style={[s.titleRow, s.ph12, s.pv8, { backgroundColor: colors.attentionTint }]}>
      <Picture source={errorIcon} size={16} color={colors.attentionText} />
      <Text style={[s.word, s.flex1, { color: colors.attentionText }]}>{text}</Text>
    </View>
  );
}
