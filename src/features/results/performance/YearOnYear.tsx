/*
 * Renders one line of text: a label, then an arrow with the size of the change in per cent, or two
 * dashes when there is no rate.
 */
import { Text } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';

/** How a month stands beside the same one a year before. */
export function YearOnYear({ rate }: { rate: number | undefined }) {
  const s = useStyles();
  // Zero counts as up. The arrow alone carries the sign: -3 reads "↓ 3%".
  const isUp = rate === undefined || rate >= 0;
  return (
    <Text style={s.fontSubtitle14}>
      {`${t('yearOnYear')} `}
      {rate === undefined ? '--' : <Text style={isUp ? s.up : s.down}>{`${isUp ? '↑' : '↓'} ${Math.abs(rate)}%`}</Text>}
    </Text>
  );
}

const useStyles = makeStyles((c) => ({
  up: { fontWeight: '500', color: c.doneText },
  down: { fontWeight: '500', color: c.actionText },
}));
