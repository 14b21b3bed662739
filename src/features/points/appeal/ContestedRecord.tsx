/*
 * Shows the title, time and points of a deduction, and below a dividing line the remark and
 * pictures that were given as evidence. The lower part is left out when the record has neither, so
 * no empty band or stray line remains.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { SignedPoints } from '../parts/SignedPoints';
import { Thumbnails } from '../parts/Thumbnails';
import type { PointsRecord } from '../pointsRecords';

/** The deduction that an appeal is about. */
export function ContestedRecord({ item }: { item: PointsRecord }) {
  const s = useStyles();
  const { createTime, points, evidenceRemark, evidenceAttachments } = item;
  // Made a real boolean because `length` may be 0, and `0 && …` would leave a bare 0 to be
  // rendered, which React Native does not accept outside a `Text`.
  const hasPictures = Boolean(evidenceAttachments?.length);
  return (
    <View style={s.record}>
      <View style={s.head}>
        <View style={s.flex1}>
          <Text style={[s.fontTitle16, s.fontMedium]}>{t('pointsDeductTitle')}</Text>
          <Text style={s.fontSubtitle12}>{createTime}</Text>
        </View>
        <SignedPoints points={points} sign="-" />
      </View>
      {(evidenceRemark || hasPictures) && (
        <View style={s.below}>
          {evidenceRemark ? <Text style={s.fontTitle14}>{evidenceRemark}</Text> : null}
          {hasPictures && <Thumbnails label={t('pointsAttachment')} pictures={evidenceAttachments} />}
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  record: { padding: 12 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  below: { gap: 12, marginTop: 12, paddingTop: 12, borderTopWidth: 1, borderTopColor: c.line },
}));
