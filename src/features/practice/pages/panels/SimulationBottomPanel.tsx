/*
 * Draws the common frame of the panels before a talk: a tinted sheet with a heading, a body that
 * takes the free height, and an optional footer. It holds no choice of its own; the caller gives
 * the content and decides through `visible` when it shows. The finished sheet is handed to
 * `KivActionPanel`, which presents it.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { closeIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { GradientGround } from '#/components/page/GradientGround';
import { KivActionPanel } from '#/components/sheet/KivActionPanel';
import { useIsPlaced } from '#/components/sheet/useIsPlaced';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useColorTheme } from '#/kit/theme';
import { useSelect } from '#/shell/store';

const PANEL_BG = '#F3F5F7';

/**
 * Ends in `PANEL_BG`, so that the tint runs out into the light sheet's own ground without an edge.
 */
const tint = ['#E4DBF7', '#DEE9F9', '#E6F2F6', '#EFF4F6', '#F2F5F6', PANEL_BG];
/**
 * A design size that goes through `px2dp`. The sheet never grows past the status bar: with a
 * screen of 640 and a bar of 24, it gets 616 at most.
 */
const HEIGHT = 562;

interface Props {
  visible: boolean;
  title: string;
  /**
   * Counts as `true` when left out or `undefined`. It hides only the button in the corner;
   * `onClose` still goes to `KivActionPanel`.
   */
  showClose?: boolean;
  onClose?: () => void;
  body: ReactNode;
  /** Stays at the bottom while the body scrolls. */
  footer?: ReactNode;
}

/** The sheet of the steps before a talk. Nothing closes it by accident: a press beside it does nothing. */
export function SimulationBottomPanel({ visible, title, showClose = true, onClose, body, footer }: Props) {
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  const { height, statusBarHeight, bottomBarHeight } = commonModelStyles;
  const isPlaced = useIsPlaced();
  const s = useStyles();
  const { text3 } = useColors();
  // The pale ground comes later in the style array and so wins over the theme's page colour; in
  // the dark theme it is left out.
  const isDark = useColorTheme() === 'dark';
  const sheet = (
    <View style={[s.sheet, { height: Math.min(px2dp(HEIGHT), height - statusBarHeight) }, !isDark && s.pale]}>
      <GradientGround colors={tint} to="corner" isPale />
      <View style={s.head}>
        <Text role="heading" numberOfLines={1} style={s.title}>
          {title}
        </Text>
        {showClose && (
          <KivTouchableOpacity
            aria-label={t('close')}
            isNeedTimeOut={false}
            hitSlop={12}
            style={s.close}
            onPress={onClose}
          >
            <Picture source={closeIcon} size={16} color={text3} />
          </KivTouchableOpacity>
        )}
      </View>
      <View style={s.flex1}>{body}</View>
      {footer && <View style={[s.foot, { paddingBottom: px2dp(12) + bottomBarHeight }]}>{footer}</View>}
    </View>
  );
  // Shown only when the caller wants it and `useIsPlaced` agrees, so `visible` alone is not
  // enough.
  return (
    <KivActionPanel
      visible={visible && isPlaced}
      title={title}
      commonModelStyles={commonModelStyles}
      onClose={onClose}
      detail={sheet}
    />
  );
}

/**
 * The head's right padding of 52 keeps a long title clear of the close button, which takes 8 + 32
 * = 40 from the edge and leaves a gap of 12. The footer adds the bottom bar's height to its
 * padding; a sheet without a footer leaves that space to its body.
 */
const useStyles = makeStyles((c) => ({
  sheet: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    overflow: 'hidden',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: c.page,
  },
  pale: { backgroundColor: PANEL_BG },
  head: { height: 70, paddingLeft: 16, paddingRight: 52, justifyContent: 'center' },
  title: { fontSize: 22, lineHeight: 30, fontWeight: '600', color: c.text },
  close: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
  },
  foot: { flexDirection: 'row', gap: 12, paddingTop: 12, paddingHorizontal: 12, backgroundColor: c.card },
}));
