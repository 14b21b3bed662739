/*
 * Draws the head of the achievements, from which one switches between referral and distribution
 * figures. The component keeps no state: `isCps` comes from the parent, and a press only reports
 * the wanted value through `onChange`. For Tovrin a plain title takes the place of the tabs.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { isTovrinTenant } from '#/i18n/tenant';

interface Props {
  /** The figures of the affiliate programme show. */
  isCps: boolean;
  /**
   * Called on a press of the active tab too, with the value that already holds.
   */
  onChange: (isCps: boolean) => void;
}

/** Which achievements of a circle show. Tovrin has only those of referrals. */
export function CircleAchievementsMiddleByTenant({ isCps, onChange }: Props) {
  const s = useStyles();
  // The title takes no presses, so `onChange` is never called here and `isCps` has no effect.
  if (isTovrinTenant())
    return (
      <View style={s.only}>
        <Text numberOfLines={1} style={s.activeTitle}>
          {t('drainagePerformance')}
        </Text>
      </View>
    );
  // `value` is what `isCps` becomes when the tab is pressed.
  const tabs = [
    { title: t('drainagePerformance'), value: false },
    { title: t('distributionPerformance'), value: true },
  ];
  return (
    <View role="tablist" style={s.row}>
      {tabs.map(({ title, value }) => {
        // With `isCps` true the second tab is active, with false the first.
        const isActive = value === isCps;
        return (
          <KivTouchableOpacity
            key={title}
            role="tab"
            aria-selected={isActive}
            activeOpacity={1}
            style={s.tab}
            onPress={() => onChange(value)}
          >
            <Text style={isActive ? s.activeTitle : s.fontSubtitle18}>{title}</Text>
            <View style={[s.bar, isActive && s.activeBar]} />
          </KivTouchableOpacity>
        );
      })}
    </View>
  );
}

/**
 * The bar is in the card's colour until its tab is active, so it takes up its 4 points either way
 * and the titles do not jump.
 */
const useStyles = makeStyles((c) => ({
  only: { flex: 1, justifyContent: 'center', paddingLeft: 12 },
  row: { flexDirection: 'row', height: '100%' },
  tab: { height: '100%', alignItems: 'center', justifyContent: 'flex-end', marginHorizontal: 14 },
  activeTitle: { fontSize: 22, fontWeight: 'bold', color: c.text },
  bar: { width: 70, height: 4, marginTop: 4, backgroundColor: c.card },
  activeBar: { backgroundColor: '#FA2C19' },
}));
