/*
 * Draws stages and their news as rows beside a vertical rail, in the order given. Each row draws
 * its own piece of the rail, one segment above its mark and one below, and the pieces of
 * neighbouring rows join into one line. Sorting is up to the caller, since only the first stage
 * gets the action colour.
 */
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { traceIconActiveIcon } from '../icons';

interface News {
  content?: string;
  time?: string;
}
/** A stage with what happened in it. */
export interface Stage {
  title?: string;
  news: readonly News[];
}

/** What has happened, stage by stage; the first one is how it stands now. */
export function Timeline({ stages }: { stages: readonly Stage[] }) {
  const s = useStyles();
  const colors = useColors();
  // The rail goes on below a mark as long as another row follows. With two stages, the first with
  // one piece of news and the second with none, the line runs from the first icon through the dot
  // to the second icon and ends there.
  const last = stages.length - 1;
  return (
    <View style={s.card}>
      {stages.map(({ title, news }, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a stage is its place
        <View key={at}>
          <View style={s.row}>
            <View style={s.rail}>
              <View style={[s.above, at > 0 && s.line]} />
              <Picture source={traceIconActiveIcon} size={16} color={at ? colors.text3 : colors.action} />
              <View style={[s.below, (at < last || news.length > 0) && s.line]} />
            </View>
            <Text style={[s.title, s.fontBold]}>{title}</Text>
          </View>
          {news.map(({ content, time }, nth) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: news are their place
            <View key={nth} style={s.row}>
              <View style={s.rail}>
                <View style={[s.above, s.line]} />
                <View style={s.dot} />
                <View style={[s.below, (at < last || nth < news.length - 1) && s.line]} />
              </View>
              <View style={s.words}>
                <Text style={s.fontTitle14}>{content}</Text>
                {time ? <Text style={s.fontSubtitle12}>{time}</Text> : null}
              </View>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * The segment above is fixed at 10 and the one below stretches to the row's end, so a gap or
 * margin between rows would break the line. An icon of 16 after those 10 has its centre at 18,
 * level with the title's: 6 of padding plus half of 24.
 */
const useStyles = makeStyles((c) => ({
  card: { padding: 12, borderRadius: 8, backgroundColor: c.card },
  row: { flexDirection: 'row', gap: 8 },
  rail: { width: 24, alignItems: 'center' },
  above: { width: 1, height: 10 },
  below: { width: 1, flex: 1 },
  line: { backgroundColor: c.outline },
  dot: { width: 6, height: 6, marginVertical: 2, borderRadius: 3, backgroundColor: c.outline },
  title: { flex: 1, paddingVertical: 6, fontSize: 16, lineHeight: 24, color: c.text },
  words: { flex: 1, gap: 2, paddingTop: 4, paddingBottom: 12 },
}));
