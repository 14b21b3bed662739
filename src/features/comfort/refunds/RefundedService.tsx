/*
 * Draws the picture, code, name and count of a refund's service from a record in which each field
 * may be absent. A missing code shows as `--`, and the count is left out when null or undefined
 * but drawn when 0.
 */
import { Text, View } from 'react-native';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { RefundRow } from '../contracts/contractRecords';

/** The service that a refund is about. */
export function RefundedService({ refund }: { refund: Partial<RefundRow> }) {
  const s = useStyles();
  return (
    <View style={s.line}>
      <GoodsPicture uri={refund.imgUrl || undefined} isService />
      <View style={s.words}>
        <Text numberOfLines={1} style={s.fontSubtitle12}>
          {t('itemCode') + (refund.skuId ?? '--')}
        </Text>
        <Text numberOfLines={2} style={s.fontTitle16}>
          {refund.skuName}
        </Text>
        {refund.refundSkuNum != null && <Text style={s.fontSubtitle14}>×{refund.refundSkuNum}</Text>}
      </View>
    </View>
  );
}

/**
 * With `minWidth: 0` the words can shrink beside the picture, so a long name is cut off instead of
 * widening the row.
 */
const useStyles = makeStyles(() => ({
  line: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 4 },
}));
