/*
 * Writes points with the sign its caller passes, green or red by that sign. The sign isn't taken
 * from the number, so `points` should come without one. An invalid record loses the colour, is
 * struck through and gets a note.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { RECORD_STATUS_INVALID } from '../constants';
import type { PointsRecord } from '../pointsRecords';

interface Props extends Pick<PointsRecord, 'points' | 'status'> {
  sign: '+' | '-';
  /**
   * Becomes part of a style name, `fontTitle16` or `fontTitle20`, so another size needs a style of
   * that name.
   */
  size?: 16 | 20;
}

/** The points of a record; those that no longer count are struck through. */
export function SignedPoints({ points = 0, status, sign, size = 20 }: Props) {
  const s = useStyles();
  const isInvalid = status === RECORD_STATUS_INVALID;
  return (
    <View style={s.line}>
      <Text style={[s[`fontTitle${size}`], s.fontBold, isInvalid ? s.invalid : sign === '+' ? s.given : s.taken]}>
        {`${sign}${points}`}
      </Text>
      {isInvalid && <Text style={s.fontSubtitle14}>{`(${t('pointsStatus_invalid')})`}</Text>}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  given: { color: c.doneText },
  taken: { color: c.actionText },
  invalid: { color: c.text2, textDecorationLine: 'line-through' },
}));
