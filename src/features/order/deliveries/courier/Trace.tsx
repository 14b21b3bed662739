/*
 * Draws the courier's stops as a vertical timeline, in the order in which they come. Nothing is
 * sorted here, so the caller must pass the newest stop first for the highlight to fall on it.
 */
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { LogisticsNode } from '../../model/orderDeliveryService';
import { traceIconActiveIcon, traceIconInactiveIcon } from '../icons';

/** Where the courier has been; the first one is where they are now. */
export function Trace({ nodes }: { nodes: readonly LogisticsNode[] }) {
  const s = useStyles();
  const colors = useColors();
  // Index 0 is falsy, which picks the active icon, colour and text for the first stop. The
  // connecting line is left out after the last: three stops get lines at 0 and 1.
  return nodes.map(({ desc, operateSiteName, operateTime, operatorName }, at) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a node is its place
    <View key={at} style={s.row}>
      <View style={s.rail}>
        <Picture
          source={at ? traceIconInactiveIcon : traceIconActiveIcon}
          size={16}
          color={at ? colors.text3 : colors.action}
        />
        {at < nodes.length - 1 && <View style={s.line} />}
      </View>
      <View style={s.words}>
        <Text style={at ? s.fontSubtitle14 : [s.fontTitle14, s.fontMedium]}>{desc}</Text>
        <Text style={s.fontSubtitle12}>{[operateSiteName, operateTime].filter(Boolean).join('  ')}</Text>
        {operatorName ? <Text style={s.fontSubtitle12}>{t('deliveryDetailOperator') + operatorName}</Text> : null}
      </View>
    </View>
  ));
}

/**
 * The bottom padding belongs to the words, so the row and the rail stretched beside it grow with
 * it, and the line runs on towards the next icon.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', gap: 8 },
  rail: { width: 24, alignItems: 'center', gap: 4, paddingTop: 2 },
  line: { width: 1, flex: 1, backgroundColor: c.outline },
  words: { flex: 1, gap: 2, paddingBottom: 16 },
}));
