/*
 * Joins the text box for a reason with a button that lets the AI write it and one that empties it.
 * The state lives in the reason object of the caller: typing and clearing go through its change,
 * the AI button through its write. Its isWriting comes back to lock the box, turn the frame and
 * switch the words on the button.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { aiArrowIcon, aiBtnIcon } from '#/components/images/employeePoint';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { FormItem } from './FormItem';
import { ReasonBox } from './ReasonBox';
import { RotatingBorderBox } from './RotatingBorderBox';
import type { Reason } from './useReason';

/**
 * isOffered only shows the hint bubble. The AI button can be pressed without it, and write in
 * useReason then asks for the choice that is missing.
 */
interface Props {
  label: string;
  reason: Reason;
  /** The AI has what it needs, and nothing stands there yet. */
  isOffered: boolean;
}

/** Why points are given or taken, with the AI's help. */
export function ReasonItem({ label, reason, isOffered }: Props) {
  const s = useStyles();
  const { noticeText } = useColors();
  // While the AI writes, the box and the clear button are locked, since the answer replaces the
  // whole text and would overwrite what was typed meanwhile. The AI button needs no lock, because
  // write returns at once while isWriting is true.
  const { text, isWriting } = reason;
  return (
    <FormItem label={label}>
      <RotatingBorderBox isOn={isWriting}>
        <ReasonBox
          label={label}
          placeholder={t('pointsEnterReason')}
          value={text}
          editable={!isWriting}
          onChange={reason.change}
        />
      </RotatingBorderBox>
      <View style={s.row}>
        {isOffered && (
          <View pointerEvents="none" style={s.bubble}>
            <Text style={s.hint}>{t('pointsAiHint')}</Text>
            <View style={s.tail} />
          </View>
        )}
        <KivTouchableOpacity aria-busy={isWriting} timeOut={500} style={s.ai} onPress={reason.write}>
          <Picture source={aiBtnIcon} size={16} color={noticeText} />
          <Text style={s.aiWord}>{t(isWriting ? 'pointsAiWriting' : 'pointsAiWrite')}</Text>
          <Picture source={aiArrowIcon} size={14} color={noticeText} />
        </KivTouchableOpacity>
        <KivButton
          kind="words"
          title={t('clearText')}
          disabled={isWriting || !text}
          timeOut={500}
          contentContainerStyle={s.clear}
          textStyle={[s.fontTitle14, (isWriting || !text) && s.off]}
          onPress={() => reason.change('')}
        />
      </View>
    </FormItem>
  );
}

/**
 * The bubble lies outside the flow, so showing it moves nothing. Its bottom of 52 is the button
 * height of 44 plus a gap of 8, and must change along with that height. The tail is a square of 8
 * turned by 45 degrees with its centre on the lower edge of the bubble, so a point of about 5.7
 * reaches into the gap.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  ai: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: c.noticeTint,
  },
  aiWord: { fontSize: 14, lineHeight: 20, fontWeight: '500', color: c.noticeText },
  clear: { height: 44, paddingHorizontal: 12 },
  off: { color: c.off },
  bubble: {
    position: 'absolute',
    left: 0,
    bottom: 52,
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 4,
    backgroundColor: c.ink,
  },
  hint: { fontSize: 12, lineHeight: 18, color: '#FFFFFF' },
  tail: {
    position: 'absolute',
    left: 16,
    bottom: -4,
    width: 8,
    height: 8,
    backgroundColor: c.ink,
    transform: [{ rotate: '45deg' }],
  },
}));
