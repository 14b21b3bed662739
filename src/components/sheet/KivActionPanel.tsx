/*
 * Shows a panel over a page, with a mask behind it, at the bottom or hanging from the top.
 * `KivActionPanel` holds nothing but whether it is shown; `Panel` adds mask, focus and back
 * handling, and `Body` draws either the caller's `detail` or a box with title and content. Both
 * get `hide`, which changes the panel's own state and leaves the owner's `visible` as it is. There
 * are two ways to close: mask and system back go through `onClose`, the close icon through
 * `closeCallback`.
 */
import { type ReactNode, useRef, useState } from 'react';
import { type ImageStyle, Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { useAsPanel } from '#/kit/dialogsUp';
import { Fade } from '#/kit/Fade';
import { useColorTheme } from '#/kit/theme';
import { useFocusTrap } from '#/kit/useFocusTrap';
import type { RootState } from '#/shell/store';
import { useSystemBack } from '#/shell/useSystemBack';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { closeIcon as closePicture } from '../images/icons';
import { Picture } from '../images/Picture';
import { PaletteConstants } from '../PaletteConstants';
import { useIsOnTop } from '../page/PageOverlay';
import { useColors } from '../styles';
import { SlideIn } from './SlideIn';

/**
 * Both may be missing; width and bottom padding are then left undefined and the layout decides.
 */
type Metrics = Partial<Pick<RootState['commonModelStyles'], 'width' | 'bottomBarHeight'>>;

interface BoxProps {
  title?: string;
  content?: ReactNode;
  boxStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  /** Shows a close icon. */
  closeIcon?: boolean;
  iconViewStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

export interface KivActionPanelProps extends BoxProps {
  visible?: boolean;
  /** Screen metrics of the store. */
  commonModelStyles?: Metrics;
  /** The whole body; it replaces the box with `title` and `content`. */
  detail?: ReactNode;
  /** Puts `detail` on a ground that keeps clear of the system's bottom bar. */
  useDefaultDetailContainer?: boolean;
  defaultDetailContainerStyle?: StyleProp<ViewStyle>;
  /** The panel hangs from the top. */
  onTop?: boolean;
  /**
   * Merged last into the full-size view that places the body, so it can override that placement.
   */
  panelStyle?: StyleProp<ViewStyle>;
  onClose?: () => void;
  /** A press on the mask closes the panel, if there is an `onClose`. */
  onPressMaskClose?: boolean;
  /**
   * Runs at each press on the mask, whether or not it closes the panel, and after `onClose`.
   */
  maskClick?: () => void;
  /** Called when the close icon closes the panel. */
  closeCallback?: () => void;
}

/**
 * The frame of panels that come up over a page. Place it from the start and switch `visible` later: the panel
 * takes the value over whenever its owner draws again, never when it is created.
 */
export function KivActionPanel(props: KivActionPanelProps) {
  const [isShown, setShown] = useState(false);
  // Starts as the first props, so the first draw finds no difference and `visible` isn't looked
  // at: a panel created with `visible` true stays hidden.
  const [taken, setTaken] = useState(props);
  // Compares the props object, not `visible`. An owner that draws again passes a new object, while
  // a redraw caused by `hide` keeps the old one, so hiding isn't undone at once. Setting `taken`
  // during the draw makes React start over with equal values, which ends the loop.
  if (taken !== props) {
    setTaken(props);
    setShown(props.visible ?? false);
  }
  // An owner that keeps `visible` true after a close gets the panel back with its next draw, so it
  // should switch the value off in its callback.
  return isShown ? <Panel {...props} hide={() => setShown(false)} /> : null;
}

/**
 * Mounted only while the panel is shown, so the hooks for focus and the back key end when it is
 * hidden.
 */
function Panel({ hide, ...props }: KivActionPanelProps & { hide: () => void }) {
  const { commonModelStyles: { width } = {}, onTop = false, onClose, onPressMaskClose, maskClick } = props;
  const isDark = useColorTheme() === 'dark';
  const layer = useRef<View>(null);
  useFocusTrap(layer);
  useAsPanel(useIsOnTop());
  // Shared by the mask and the system's back. It returns true only if it closed the panel; false
  // tells `useSystemBack` that the press wasn't used here.
  const close = () => {
    if (!onClose || !onPressMaskClose) return false;
    hide();
    onClose();
    return true;
  };
  useSystemBack(close);
  const pressMask = () => {
    close();
    maskClick?.();
  };
  // The sliding view covers the whole layer, mask included. `box-none` lets presses beside the
  // body through to the mask; without it they would end in that view.
  return (
    <View ref={layer} role="dialog" aria-modal aria-label={props.title} tabIndex={-1} style={[styles.layer, { width }]}>
      <Fade style={StyleSheet.absoluteFill}>
        <Pressable
          tabIndex={-1}
          aria-hidden
          testID="panelMask"
          style={[styles.mask, isDark && styles.maskDark]}
          onPress={pressMask}
        />
      </Fade>
      <SlideIn fromTop={onTop} pointerEvents="box-none" style={[styles.place, onTop && styles.top, props.panelStyle]}>
        <Body {...props} hide={hide} />
      </SlideIn>
    </View>
  );
}

function Body({ hide, ...props }: KivActionPanelProps & { hide: () => void }) {
  const { commonModelStyles: { width, bottomBarHeight } = {}, detail, closeCallback } = props;
  const isDark = useColorTheme() === 'dark';
  const { card, text2 } = useColors();
  const ground = { width, paddingBottom: bottomBarHeight, backgroundColor: card };
  // With a `detail`, the title, the content, the close icon and so `closeCallback` have no effect.
  // Unless the default container is asked for, `detail` brings its own background and bottom room.
  if (detail) {
    return props.useDefaultDetailContainer ? (
      <View style={[ground, props.defaultDetailContainerStyle]}>{detail}</View>
    ) : (
      detail
    );
  }
  // Doesn't call `onClose` and doesn't need one, unlike a press on the mask.
  const close = () => {
    closeCallback?.();
    hide();
  };
  return (
    <View style={[styles.box, ground, props.boxStyle]}>
      <View style={styles.header}>
        <Text role="heading" style={[styles.title, isDark && { color: text2 }]}>
          {props.title}
        </Text>
        {props.closeIcon && (
          <KivTouchableOpacity
            aria-label={t('close')}
            hitSlop={15}
            style={[styles.close, props.iconViewStyle]}
            onPress={close}
          >
            <Picture source={closePicture} size={14} style={props.iconStyle} />
          </KivTouchableOpacity>
        )}
      </View>
      <View style={[styles.content, { width }, props.contentStyle]}>{props.content}</View>
    </View>
  );
}

/**
 * Header and content fill the box exactly: 44 + 176 = 220. Whoever changes one of these heights,
 * here or through `boxStyle` and `contentStyle`, has to adjust the others.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, height: '100%', overflow: 'hidden', zIndex: 1, outlineWidth: 0 },
  mask: { flex: 1, backgroundColor: PaletteConstants.Black, opacity: 0.4 },
  maskDark: { backgroundColor: 'black', opacity: 0.6 },
  place: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' },
  top: { justifyContent: 'flex-start' },
  box: { height: 220 },
  header: { height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  title: { paddingLeft: 8, fontSize: PaletteConstants.FontSize_L, color: PaletteConstants.Gray },
  close: { position: 'absolute', right: 12 },
  content: { height: 176 },
});
