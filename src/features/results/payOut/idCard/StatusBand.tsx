/*
 * Draws a coloured band with an icon and a text for a record that is authenticated, refused or
 * under review, and nothing otherwise. The icon and text come from statusOf, the colours from a
 * table here, and both must know the status.
 */
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { statusOf } from '../identityStatus';
import { identityStatusEnum, type PromotionInfo } from '../payOutRecords';

/** How far the review of a filing is, above what was filed. */
export function StatusBand({ record }: { record: PromotionInfo }) {
  const s = useStyles();
  const c = useColors();
  const { AUTHENTICATED, FAILED, UNDER_REVIEW } = identityStatusEnum;
  const looks: Readonly<Partial<Record<number, readonly [words: string, ground: string]>>> = {
    [AUTHENTICATED]: [c.doneText, c.doneTint],
    [FAILED]: [c.deep, c.tint],
    [UNDER_REVIEW]: [c.attentionText, c.attentionTint],
  };
  const status = statusOf(record);
  // statusOf counts a missing status as not authenticated, but this look-up doesn't: with -1 it
  // finds no colours, so somebody who has filed nothing gets no band.
  const look = looks[record.status ?? -1];
  if (!status?.icon || !look) return null;
  const [color, backgroundColor] = look;
  return (
    <View role="status" style={[s.band, { backgroundColor }]}>
      <Picture source={status.icon} size={16} color={color} />
      <Text style={[s.words, { color }]}>{status.text}</Text>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  band: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12, marginBottom: -12 },
  words: { fontSize: 14, lineHeight: 20, fontWeight: '500' },
}));
