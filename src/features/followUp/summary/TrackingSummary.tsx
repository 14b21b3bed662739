/*
 * Lists the calls with a customer as cards, each with its time below the summary. The calls come
 * in as a prop and nothing is loaded here; without them the page stays empty under its title.
 */
import { ScrollView, Text } from 'react-native';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { CallSummary } from '../customer/CallSummary';
import type { RecordedCall } from '../followUpRecords';

/** What was said in the calls with a customer. */
export default function TrackingSummary({ audioInfo }: { audioInfo?: readonly RecordedCall[] | null }) {
  const s = useStyles();
  return (
    <PageContainer title={t('trackingVoiceSummary')} style={s.bgColorGray}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={s.list}>
        {audioInfo?.map((call, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: calls have no number, and stay in their place
          <CallSummary key={at} call={call} style={s.card}>
            <Text style={s.time}>{call.callTime}</Text>
          </CallSummary>
        ))}
      </ScrollView>
    </PageContainer>
  );
}

/**
 * `bgColorGray` isn't among these, so it has to come from `makeStyles` itself. The column fills a
 * phone and stays centred at 560 on wider screens.
 */
const useStyles = makeStyles((c) => ({
  list: { width: '100%', maxWidth: 560, alignSelf: 'center', padding: 12, gap: 12 },
  card: { padding: 12, borderRadius: 8, borderColor: c.card, backgroundColor: c.card },
  time: { fontSize: 12, lineHeight: 18, textAlign: 'right', color: c.text2 },
}));
