/*
 * Draws one ladder as a bordered box, with the highest subsidy on the left and the rule in words
 * on the right. It only displays what it is given; whatever the caller passes as children, such as
 * a link to more details, goes under the rule.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { useColorTheme } from '#/kit/theme';
import type { Ladder } from '../tradeInRecords';
import { ladderText } from './ladderText';

interface Props {
  ladder: Ladder;
  /** Stands below the text. */
  children?: ReactNode;
}

/** What a ladder brings: at most, and for each full threshold. */
export function LadderBox({ ladder, children }: Props) {
  const s = useStyles();
  // The light theme swaps the outline colour for a fixed one. That style stands after the box
  // style in the array, as the later one wins.
  const isDark = useColorTheme() === 'dark';
  return (
    <View style={[s.box, !isDark && s.lightBorder]}>
      <View style={s.most}>
        <Text style={s.sum}>{moneyText(ladder.limitDiscountAmount, '¥\u00A0') || '--'}</Text>
        <Text style={s.fontSubtitle12}>{t('maxSubsidy')}</Text>
      </View>
      <View style={s.rule}>
        <Text style={s.text}>{ladderText(ladder)}</Text>
        {children}
      </View>
    </View>
  );
}

/**
 * The sum takes at most 40% of the width and the rule fills what is left, so a long amount can't
 * push the rule out of the box.
 */
const useStyles = makeStyles((c) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderColor: c.outline,
    borderRadius: 4,
    backgroundColor: c.tint,
  },
  lightBorder: { borderColor: '#FFCBBD' },
  most: { maxWidth: '40%' },
  sum: { fontSize: 18, lineHeight: 26, fontWeight: '600', color: c.deep },
  rule: { flex: 1, alignItems: 'flex-end' },
  text: { fontSize: 14, lineHeight: 20, fontWeight: '600', textAlign: 'right', color: c.text },
}));
