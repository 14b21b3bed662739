/*
 * Draws one approval as a row and hands its presses to the parent. `canPassAtOnce` decides which
 * button shows: one that approves on the spot through `onApprove`, or one that opens the detail
 * through `onDetail`, as a press elsewhere on the row does. The row's own state is `isBusy`, which
 * lasts from the press until the parent's promise settles. The row doesn't change the item, so
 * what becomes of it after an approval is up to the parent.
 */
import FileCheck from 'lucide-react-native/icons/file-check-2';
import Sparkles from 'lucide-react-native/icons/sparkles';
import { useId, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { isChinese, t } from '#/i18n/i18n';
import { useColorTheme } from '#/kit/theme';
import { GradientText } from './GradientText';
import { canPassAtOnce } from './taskRules';
import type { Approval } from './taskService';

interface Props {
  item: Approval;
  /** The row's buttons rest until it is settled. */
  onApprove: (item: Approval) => Promise<void> | void;
  onDetail: (item: Approval) => void;
}

/** From the first to the last character, light enough on a dark card. */
const hintColors = {
  light: { startColor: 'rgba(73, 101, 242, 1) 0%', endColor: 'rgba(255, 0, 217, 1) 100%' },
  dark: { startColor: 'rgba(140, 158, 255, 1) 0%', endColor: 'rgba(255, 140, 240, 1) 100%' },
};

/** An approval: what it is about, what the approval agent thinks of it, and the next step. */
export function ApprovalItem({ item, onApprove, onDetail }: Props) {
  const s = useStyles();
  const colors = useColors();
  const theme = useColorTheme();
  const [isBusy, setBusy] = useState(false);
  // The result shows only together with a suggestion: without `bpmAgentSuggestionDesc` the whole
  // line is left out. When just the result is empty, the filter drops it, so no separator is left
  // dangling.
  const { processName, bpmAgentSuggestionDesc, bpmAgentResult } = item;

  const handleApprove = async () => {
    if (isBusy) return;
    setBusy(true);
    // `onApprove` may return nothing or a promise, and `Promise.resolve` lets both be awaited.
    // `finally` frees the button after a rejection too, so that a failed approval can be tried
    // again.
    await Promise.resolve(onApprove(item)).finally(() => setBusy(false));
  };
  const openDetail = () => onDetail(item);
  // The pressable ground is a sibling behind the content, not its parent. The content takes no
  // pointer events, so a press on its text or icon reaches the ground; without that setting those
  // presses would be lost. The button comes later, lies on top and keeps its own presses.
  return (
    <View style={s.row}>
      <KivTouchableOpacity aria-label={processName} style={s.ground} onPress={openDetail} />
      <View pointerEvents="none" style={s.content}>
        <Picture source={FileCheck} size={20} color={colors.text3} />
        <View style={s.flex1}>
          <Text numberOfLines={1} style={s.fontTitle16}>
            {processName}
          </Text>
          {bpmAgentSuggestionDesc && (
            <View style={s.suggestion}>
              <View style={s.mt2}>
                <Picture source={Sparkles} size={14} color={colors.notice} />
              </View>
              <GradientText
                text={[bpmAgentSuggestionDesc, bpmAgentResult].filter(Boolean).join(isChinese() ? '，' : '. ')}
                {...hintColors[theme]}
                textStyle={s.hint}
                containerStyle={s.flex1}
              />
            </View>
          )}
        </View>
      </View>
      {canPassAtOnce(item) ? (
        <KivTouchableOpacity
          disabled={isBusy}
          hitSlop={6}
          style={[s.button, s.pass, isBusy && s.resting]}
          onPress={handleApprove}
        >
          <GradientFrame />
          <GradientText text={t('oneClickPass')} textStyle={s.label} numberOfLines={1} />
        </KivTouchableOpacity>
      ) : (
        <KivTouchableOpacity disabled={isBusy} hitSlop={6} style={[s.button, s.outlined]} onPress={openDetail}>
          <Text numberOfLines={1} style={[s.label, s.title]}>
            {t('viewDetails')}
          </Text>
        </KivTouchableOpacity>
      )}
    </View>
  );
}

/** A border whose colour changes from left to right; the button cuts off its outer half. */
function GradientFrame() {
  // Several rows can stand on the screen at once. An id of its own for each frame keeps the
  // stroke's `url(#...)` pointing at the gradient defined beside it.
  const id = useId();
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="0">
          <Stop offset="0" stopColor="#0064DC" />
          <Stop offset="1" stopColor="#FF00D9" />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" rx={px2dp(4)} fill="none" stroke={`url(#${id})`} strokeWidth={2} />
    </Svg>
  );
}

/**
 * `ground` fills the row through its four zero offsets and carries the card colour. `pass` needs
 * its hidden overflow, which trims the gradient frame to the button's rounded corners.
 */
const useStyles = makeStyles((c) => ({
  row: {
    minHeight: 60,
    paddingHorizontal: 12,
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, backgroundColor: c.card },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  suggestion: { flexDirection: 'row', alignItems: 'flex-start', gap: 4 },
  hint: { fontSize: 12, lineHeight: 18 },
  button: {
    minWidth: 76,
    height: 32,
    paddingHorizontal: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: c.card,
  },
  pass: { overflow: 'hidden' },
  outlined: { borderWidth: 1, borderColor: c.outline },
  resting: { opacity: 0.4 },
  label: { fontSize: 14, lineHeight: 20, fontWeight: '500' },
  title: { color: c.text },
}));
