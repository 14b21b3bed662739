/*
 * Draws one request as a pressable summary, with its details below while it is expanded. The row
 * keeps no state: the parent says whether it is open and hears of presses through `onPress`. One
 * colour is worked out from the status and used both for the badge and in the details.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { BLUE, formatTime, GREEN, ORANGE, RED } from '../parts';
import { RequestDetail } from './RequestDetail';
import type { RequestRecord } from './requestRecords';

/**
 * The status word goes before the code. An XHR that answers 404 is recorded as `failed` and turns
 * red, while a `fetch` that answers 404 is `completed` and reaches the last line, which makes it
 * orange.
 */
function getStatusColor({ status, statusCode = 0 }: Pick<RequestRecord, 'status' | 'statusCode'>): string {
  if (status === 'pending') return BLUE;
  if (status === 'failed') return RED;
  // Green covers 200 to 299. A completed request without a code counts as 0 and so is orange.
  return statusCode >= 200 && statusCode < 300 ? GREEN : ORANGE;
}

/** Path and query of an address. */
const formatUrl = (url: string): string => url.replace(/^\w+:\/\/[^/?#]*(?=[/?])/, '').replace(/#.*$/, '');

interface Props {
  request: RequestRecord;
  isExpanded: boolean;
  onPress: () => void;
}

export function RequestRow({ request, isExpanded, onPress }: Props) {
  const s = useStyles();
  // The default of 0 hides the duration both for a waiting request and for one that ended within
  // the same millisecond.
  const { method, functionId, url, startTime, duration = 0, statusCode, status } = request;
  return (
    <View style={[s.request, isExpanded && s.expanded]}>
      <VexaTouchable aria-expanded={isExpanded} style={s.summary} onPress={onPress}>
        <View style={s.line}>
          <Text style={s.badge}>{method}</Text>
          <Text style={[s.badge, s.status, { backgroundColor: getStatusColor(request) }]}>{statusCode || status}</Text>
          {duration > 0 && <Text style={s.small}>{duration}ms</Text>}
          <Text style={s.marker}>{isExpanded ? '▼' : '▶'}</Text>
        </View>
        {functionId && (
          <Text numberOfLines={1} style={s.name}>
            {functionId}
          </Text>
        )}
        <Text numberOfLines={1} style={s.small}>
          {formatUrl(url)}
        </Text>
        <Text style={s.small}>{formatTime(startTime)}</Text>
      </VexaTouchable>
      {isExpanded && <RequestDetail request={request} statusColor={getStatusColor(request)} />}
    </View>
  );
}

/**
 * `status` and the inline background follow `badge` in the style array and override its colours.
 * `marker` takes up the free space on its left, which pushes the arrow to the right edge whether
 * or not a duration is shown.
 */
const useStyles = makeStyles((c) => ({
  request: { borderBottomWidth: 1, borderBottomColor: c.line, backgroundColor: c.card },
  expanded: { backgroundColor: c.noticeTint },
  summary: { paddingHorizontal: 12, paddingVertical: 8, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  badge: {
    paddingHorizontal: 6,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '600',
    color: c.text,
    backgroundColor: c.line,
  },
  status: { color: 'white' },
  name: { fontSize: 14, lineHeight: 20, fontWeight: '500', color: c.text },
  small: { fontSize: 12, lineHeight: 18, color: c.text2 },
  marker: { marginLeft: 'auto', fontSize: 12, lineHeight: 18, color: c.text3 },
}));
