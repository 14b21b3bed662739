/*
 * Draws the pills above a page's content: one steps through periods and opens a choice of them,
 * the other opens a further choice. Neither keeps state; texts and handlers come from the caller.
 */
import { Text, View } from 'react-native';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { triangleDownIcon, triangleLeftDisabledIcon, triangleRightIcon } from '../images/icons';
import { Picture } from '../images/Picture';
import { makeStyles } from '../styles';

interface PeriodProps {
  /**
   * Shown as it comes; the caller formats it and changes it after a step.
   */
  text: string;
  /** The way to the month before or after; none at an end. */
  onEarlier?: () => void;
  onLater?: () => void;
  onPress: () => void;
}

/** The months that a page shows, between the ways to their neighbours. */
export function PeriodPill({ text, onEarlier, onLater, onPress }: PeriodProps) {
  const s = useStyles();
  // Without a handler the arrow is disabled and dimmed but stays in its place, so the text between
  // the arrows doesn't jump when an end is reached. The icon is the same either way; only the
  // opacity tells.
  const arrow = (isLater: boolean, onStep: (() => void) | undefined) => (
    <VexaTouchable
      aria-label={t(isLater ? 'calendarMonthAfter' : 'calendarMonthBefore')}
      disabled={!onStep}
      style={[s.arrow, !onStep && s.end]}
      onPress={() => onStep?.()}
    >
      <Picture source={isLater ? triangleRightIcon : triangleLeftDisabledIcon} size={14} />
    </VexaTouchable>
  );
  return (
    <View style={s.pill}>
      {arrow(false, onEarlier)}
      <VexaTouchable style={s.period} onPress={onPress}>
        <Text style={[s.fontTitle16, s.fontMedium]}>{text}</Text>
      </VexaTouchable>
      {arrow(true, onLater)}
    </View>
  );
}

/** What else a page is narrowed to. */
export function ChoicePill({ text, onPress }: { text: string; onPress: () => void }) {
  // The pill is 36 high, and 4 of `hitSlop` above and below make 44 to press. It may shrink beside
  // its neighbours, and then the text is cut and not the triangle.
  const s = useStyles();
  return (
    <KivTouchableOpacity
      isNeedTimeOut={false}
      hitSlop={{ top: 4, bottom: 4 }}
      style={[s.pill, s.choice]}
      onPress={onPress}
    >
      <Text numberOfLines={1} style={[s.fontTitle16, s.fontMedium, s.shrink]}>
        {text}
      </Text>
      <Picture source={triangleDownIcon} size={14} />
    </KivTouchableOpacity>
  );
}

/**
 * The arrows and the period are 44 high in a pill of 36, so they reach 4 beyond it at the top and
 * the bottom without making it look taller.
 */
const useStyles = makeStyles((c) => ({
  pill: { height: 36, flexDirection: 'row', alignItems: 'center', borderRadius: 18, backgroundColor: c.card },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  end: { opacity: 0.4 },
  period: { height: 44, justifyContent: 'center' },
  choice: { flexShrink: 1, gap: 6, paddingHorizontal: 16 },
  shrink: { flexShrink: 1 },
}));
