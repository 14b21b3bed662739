/*
 * Draws one coupon as a row: a small picture, its grade text, a line that joins its state and
 * quota, and at the end whatever the caller passes as children. The row knows nothing of what the
 * buttons do, so the order page can hang a refund button on it while the refund form shows it
 * bare.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { gradeText, quotaText } from '../gradeText';
import { PrestorePicture } from '../PrestorePicture';
import type { PrestoreItem } from '../prestoreRecords';

interface Props {
  item: PrestoreItem;
  /**
   * Leaves out the line that divides it from the next row.
   */
  isLast?: boolean;
  /** What can be done with it. */
  children?: ReactNode;
}

/** One coupon of a prepayment. */
export function ItemRow({ item, isLast, children }: Props) {
  const s = useStyles();
  return (
    <View style={[s.row, !isLast && s.divided]}>
      <PrestorePicture isSmall />
      <View style={s.words}>
        <Text numberOfLines={2} style={s.fontTitle16}>
          {gradeText(item)}
        </Text>
        <Text numberOfLines={2} style={s.fontSubtitle14}>
          {[item.statusName, quotaText(item)].filter(Boolean).join(' · ')}
        </Text>
      </View>
      {children}
    </View>
  );
}

/**
 * `words` takes the width that the picture and the children leave over.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  divided: { borderBottomWidth: 1, borderBottomColor: c.line },
  words: { flex: 1, minWidth: 0, gap: 4 },
}));
