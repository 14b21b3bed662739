/*
 * Draws the head of the contact list: the number of friends and the shares of three states of
 * activity. Missing shares count as "0%", a missing total shows as "--". The ground is grey when
 * all three shares are "0%" and white otherwise.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { LETTERS } from './FriendRow';
import type { FriendActivity } from './friendRecords';

/** How high it is, with the room below it. */
export const SUMMARY = 156;

/**
 * Serves both as the default for a missing share and as the text compared for the grey ground, so
 * the match is exact: "0.00%" would count as a share.
 */
const NONE = '0%';

/** How many friends there are, and how many of them are active. */
export function ActivitySummary({ activity }: { activity: FriendActivity }) {
  const s = useStyles();
  const { totalQuantity, activePercent = NONE, inactivePercent = NONE, inactivatedPercent = NONE } = activity;
  const shares = [
    [t('friendActive'), activePercent],
    [t('friendInactive'), inactivePercent],
    [t('friendNotActivated'), inactivatedPercent],
  ] as const;
  return (
    <View style={s.place}>
      <View style={[s.summary, shares.every(([, share]) => share === NONE) ? s.bgColorGray : s.bgColorWhite]}>
        <View style={s.total}>
          <Text style={s.title}>{t('totalCircleFriends')}</Text>
          <Text style={s.count}>{totalQuantity ?? '--'}</Text>
        </View>
        <Text style={s.title}>{t('dataPercentage')}</Text>
        <View style={s.row}>
          {shares.map(([name, share]) => (
            <View key={name} style={s.share}>
              <Text style={s.fontSubtitle14}>{name}</Text>
              <Text style={s.percent}>{share}</Text>
            </View>
          ))}
        </View>
      </View>
    </View>
  );
}

/**
 * The place has a fixed height because FriendList tells its list the header's height from the same
 * SUMMARY. The padding is inside it, leaving 132 for the panel. On the right, LETTERS is added to
 * keep the text clear of the strip of letters.
 */
const useStyles = makeStyles((c) => ({
  place: { height: SUMMARY, paddingVertical: 12 },
  summary: {
    flex: 1,
    justifyContent: 'space-between',
    paddingVertical: 12,
    paddingLeft: 12,
    paddingRight: LETTERS + 8,
  },
  total: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  count: { fontSize: 28, lineHeight: 36, fontWeight: '600', color: c.text },
  share: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  percent: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
}));
