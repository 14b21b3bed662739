/*
 * Lists the recorded console lines, with a filter by level and a detail view for one line.
 * useRecorded supplies the records of ConsoleLogger, and they are split by level once per change.
 * The chosen filter picks one of these lists, and a pressed row becomes `selected`, which opens
 * LogDetail above the list.
 */
import { useMemo, useState } from 'react';
import { FlatList, Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { monospace } from '#/components/text/monospace';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { BLUE, formatTime, Nothing, RED, SmallButton, Toolbar } from '../parts';
import { useRecorded } from '../recorder';
import { ConsoleLogger, type LogRecord } from './ConsoleLogger';
import { LogDetail } from './LogDetail';
import { useLogColor } from './logColor';

/**
 * 'info' and 'debug' lines have no button of their own and show up only under 'all'. Titles of
 * console.group are recorded as 'log' and are counted there.
 */
const filters = { all: '全部', log: 'Log', warn: 'Warn', error: 'Error' } as const;
type Filter = keyof typeof filters;

/** What the application has written to its console. */
export function ConsoleView() {
  const logs = useRecorded(ConsoleLogger.getLogs, ConsoleLogger.addListener);
  const [filter, setFilter] = useState<Filter>('all');
  // Keeps the record itself and not its id, so an open detail survives when the list is cleared or
  // the record drops out of it.
  const [selected, setSelected] = useState<LogRecord>();
  // All lists are built together because each button shows its count, whether chosen or not. The
  // memo spares this work when only the filter or the selection changes.
  const byFilter = useMemo(() => {
    const of = (type: Filter) => logs.filter((log) => log.type === type);
    // 'all' is the unfiltered list; passing it to `of` would find nothing, since no record has
    // that type.
    return { all: logs, log: of('log'), warn: of('warn'), error: of('error') };
  }, [logs]);
  return (
    <View style={{ flex: 1 }}>
      <Toolbar>
        {(Object.keys(filters) as Filter[]).map((name) => (
          <SmallButton
            key={name}
            text={`${filters[name]} (${byFilter[name].length})`}
            color={name === filter ? BLUE : undefined}
            onPress={() => setFilter(name)}
          />
        ))}
        <SmallButton text="清空" color={RED} onPress={ConsoleLogger.clear} />
      </Toolbar>
      <FlatList
        data={byFilter[filter]}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <LogRow log={item} onPress={setSelected} />}
        ListEmptyComponent={<Nothing text="暂无日志" />}
        initialNumToRender={20}
        maxToRenderPerBatch={10}
        windowSize={10}
        removeClippedSubviews
        style={{ flex: 1 }}
      />
      {selected && <LogDetail log={selected} onClose={() => setSelected(undefined)} />}
    </View>
  );
}

function LogRow({ log, onPress }: { log: LogRecord; onPress: (log: LogRecord) => void }) {
  const s = useStyles();
  const color = useLogColor()(log.type);
  // The hint depends on line breaks, not on wrapping. The limit of 4 stops the split early on long
  // texts: three lines give 3 parts and no hint, while ten lines give 4 parts and the hint.
  return (
    <VexaTouchable style={[s.log, { borderLeftColor: color }]} onPress={() => onPress(log)}>
      <View style={s.head}>
        <Text style={[s.type, { color }]}>{log.type.toUpperCase()}</Text>
        <Text style={s.time}>{formatTime(log.time, true)}</Text>
      </View>
      <Text numberOfLines={3} style={[s.text, monospace]}>
        {log.text}
      </Text>
      {log.text.split('\n', 4).length > 3 && <Text style={s.more}>点击查看详情...</Text>}
    </VexaTouchable>
  );
}

/**
 * The left border gets its width here and its colour in LogRow, where the level is known.
 */
const useStyles = makeStyles((c) => ({
  log: {
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderLeftWidth: 4,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
    backgroundColor: c.card,
  },
  head: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 4 },
  type: { fontSize: 12, lineHeight: 18, fontWeight: '600' },
  time: { fontSize: 12, lineHeight: 18, color: c.text2 },
  text: { fontSize: 12, lineHeight: 18, color: c.text },
  more: { marginTop: 4, fontSize: 12, lineHeight: 18, color: BLUE },
}));
