/*
 * Draws the earlier visits as cards with intention, staff name, time and remark. It keeps the
 * order it is given and sorts nothing, so the order is up to whoever supplies `visits`.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { intentionName } from '../customer/intentions';
import type { Visit } from './followUpService';

/** What was noted of earlier talks, the newest first. */
export function VisitList({ visits }: { visits: readonly Visit[] }) {
  const s = useStyles();
  // A visit without an id takes its position as key. An intention without a name shows as '--',
  // and a missing staff name or time is left out with its separator. The time is cut to 16
  // characters: '2031-05-06 10:30:00' would show as '2031-05-06 10:30'.
  return (
    <View style={s.list}>
      <Text role="heading" style={[s.fontTitle16, s.fontMedium]}>
        {t('returnVisits')}
      </Text>
      {visits.map(({ id, intentionTag, trackContent, trackReturnTime, shopGuideName }, at) => (
        <View key={id ?? at} style={s.visit}>
          <View style={s.line}>
            <Text numberOfLines={1} style={s.tag}>
              {intentionName(intentionTag) ?? '--'}
            </Text>
            <Text numberOfLines={1} style={s.fontSubtitle12}>
              {[shopGuideName, trackReturnTime?.slice(0, 16)].filter(Boolean).join('  ')}
            </Text>
          </View>
          {trackContent ? <Text style={s.words}>{trackContent}</Text> : null}
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  list: { gap: 8, paddingTop: 16, paddingHorizontal: 12 },
  visit: { gap: 4, padding: 12, borderRadius: 4, backgroundColor: c.field },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  tag: { flexShrink: 1, fontSize: 14, lineHeight: 20, fontWeight: '500', color: c.text },
  words: { fontSize: 14, lineHeight: 20, color: c.text2 },
}));
