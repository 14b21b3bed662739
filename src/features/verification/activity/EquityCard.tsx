/*
 * Draws one benefit with its code, the units left out of those sent, and its validity. The status
 * decides what stands at the lower right: a button that calls `onUse`, or just the name of the
 * status. The card uses nothing up itself; what a press leads to is up to the parent.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { Equity } from '../coupons/couponRecords';
import { equityStatusCodeEnum } from '../coupons/enums';

/**
 * Typed as plain strings so that `includes` takes the text made from `equity.status`. The status
 * may be a number, and without `String` a 0 would never equal '0'.
 */
const usable: readonly string[] = [equityStatusCodeEnum.UNUSED, equityStatusCodeEnum.PARTIALUSED];

export function EquityCard({ equity, onUse }: { equity: Equity; onUse: () => void }) {
  const s = useStyles();
  // Missing times become empty strings, so a benefit without dates shows a lone hyphen.
  const { thirdPartyCouponName: name, startTime = '', endTime = '' } = equity;
  return (
    <View style={s.card}>
      <View style={s.upper}>
        <View style={s.words}>
          <Text numberOfLines={2} style={[s.fontTitle16, s.fontBold]}>
            {name}
          </Text>
          <Text numberOfLines={1} style={s.fontSubtitle14}>
            {t('VexaEquityCodeColon')}
            {equity.equityKey}
          </Text>
        </View>
        <Text style={s.fontSubtitle14}>
          <Text style={s.available}>{equity.availableCount}</Text>/{equity.sendCount}
        </Text>
      </View>
      <View style={s.lower}>
        <Text numberOfLines={1} style={[s.fontSubtitle12, s.validity]}>
          {startTime}-{endTime}
        </Text>
        {usable.includes(String(equity.status)) ? (
          <KivButton
            title={t('usage')}
            aria-label={`${t('usage')} ${name}`}
            hitSlop={6}
            contentContainerStyle={s.use}
            textStyle={[s.fontRed14, s.fontBold]}
            onPress={onUse}
          />
        ) : (
          <Text style={s.fontSubtitle14}>{equity.statusName}</Text>
        )}
      </View>
    </View>
  );
}

/**
 * `upper` takes the spare height when a card is stretched, which keeps `lower` at the bottom edge.
 * The button is 32 high, and its `hitSlop` of 6 above and below makes 44 that react to a press.
 */
const useStyles = makeStyles((c) => ({
  card: { flex: 1, paddingHorizontal: 12, borderRadius: 8, backgroundColor: c.card },
  upper: { flex: 1, paddingVertical: 12, flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 6 },
  available: { fontSize: 28, lineHeight: 36, fontWeight: '600', color: c.actionText },
  lower: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  validity: { flexShrink: 1 },
  use: {
    height: 32,
    paddingHorizontal: 16,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: c.action,
    backgroundColor: c.card,
  },
}));
