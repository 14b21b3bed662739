/*
 * Draws the icon that useFloating moves about, and passes presses on to it by touch and by key. An
 * awake and a sleeping face lie on top of each other, and isHidden decides through their opacity
 * which one is seen.
 */
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { AssistantFace } from './AssistantFace';
import { type FloatingOptions, useFloating } from './useFloating';

/** The way to the assistant, above the pages. */
export function MirekFloatingIcon({
  width = 78,
  height = 66,
  defaultHidden = false,
  isNeedHidden = false,
  hiddenDealy = 30,
  isAway = false,
  onClick,
}: Partial<FloatingOptions> & { /** Not to be seen for now; it keeps its place. */ isAway?: boolean }) {
  const floating = useFloating({ width, height, defaultHidden, isNeedHidden, hiddenDealy, onClick });
  const { size, view, isHidden, panHandlers, handleIconPress } = floating;
  // Keys don't pass through the pan handlers, so they call the same press handler directly: on a
  // tucked-away icon the first Enter only brings it out, the next one opens.
  const keys = {
    onKeyDown({ key }: { key: string }) {
      if (key === 'Enter' || key === ' ') handleIconPress();
    },
  };
  return (
    <Animated.View
      {...panHandlers}
      {...keys}
      role="button"
      aria-label={t('assistantName')}
      tabIndex={0}
      style={[styles.icon, held, size, { transform: view.getTranslateTransform() }, isAway && styles.away]}
    >
      <View style={[styles.picture, { opacity: isHidden ? 0 : 1 }]}>
        <AssistantFace size={56} isAwake={!isHidden} />
      </View>
      <View style={[styles.picture, { opacity: isHidden ? 0.7 : 0 }]}>
        <AssistantFace size={56} isAwake={false} />
      </View>
    </Animated.View>
  );
}

/** A browser would scroll, or mark the page. */
const held = { touchAction: 'none', userSelect: 'none', cursor: 'pointer' } as ViewStyle;

/**
 * With top and left at 0 the transform alone holds the icon's place, in the coordinates that
 * useFloating reckons with.
 */
const styles = StyleSheet.create({
  icon: { position: 'absolute', top: 0, left: 0 },
  away: { display: 'none' },
  picture: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
