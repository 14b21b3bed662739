/*
 * Shows one log record in a dialog that is open for as long as its parent renders it. The record's
 * type and time are turned into text once and serve both the coloured head and the copied text.
 * Copying and the close controls end in `onClose`, so the parent alone decides when the dialog
 * goes.
 */
import { Alert, ScrollView, Text, View } from 'react-native';
import { ModalDialog } from '#/components/dialog/ModalDialog';
import { makeStyles } from '#/components/styles';
import { monospace } from '#/components/text/monospace';
import { KivClipboard } from '#/host/KivClipboard';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { BLUE, formatTime, SmallButton } from '../parts';
import type { LogRecord } from './ConsoleLogger';
import { useLogColor } from './logColor';

/** One line of the console in full. */
export function LogDetail({ log, onClose }: { log: LogRecord; onClose: () => void }) {
  const s = useStyles();
  // Upper case is for showing only: the colour lookup below takes `log.type` as it is, because its
  // table has keys such as `error`, not `ERROR`.
  const [type, time] = [log.type.toUpperCase(), formatTime(log.time, true)];
  const copy = () => {
    KivClipboard.setString(`[${type}] ${time}\n${log.text}`);
    Alert.alert('复制成功', '日志已复制到剪贴板');
    // The alert belongs to the system and not to this dialog, so it stays readable after the
    // dialog has closed.
    onClose();
  };
  return (
    <ModalDialog show onRequestClose={onClose} dialogStyle={s.box}>
      <View style={[s.head, { backgroundColor: useLogColor()(log.type) }]}>
        <Text style={s.type}>{type}</Text>
        <Text style={s.time}>{time}</Text>
        <VexaTouchable aria-label="关闭详情" style={s.close} onPress={onClose}>
          <Text style={s.type}>✕</Text>
        </VexaTouchable>
      </View>
      <ScrollView style={s.body}>
        <Text selectable style={[s.text, monospace]}>
          {log.text}
        </Text>
      </ScrollView>
      <View style={s.foot}>
        <SmallButton text="复制" color={BLUE} onPress={copy} />
        <SmallButton text="关闭" onPress={onClose} />
      </View>
    </ModalDialog>
  );
}

/**
 * The head has no padding on its right, so the 48 by 48 close button reaches the edge. Only the
 * body scrolls, above 400 in height, which keeps head and foot in view.
 */
const useStyles = makeStyles((c) => ({
  box: { width: '90%', maxWidth: 640, marginHorizontal: 0, overflow: 'hidden' },
  head: { height: 48, paddingLeft: 16, flexDirection: 'row', alignItems: 'center', gap: 12 },
  type: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: c.card },
  time: { flex: 1, fontSize: 12, lineHeight: 18, color: c.card },
  close: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  body: { maxHeight: 400, padding: 16 },
  text: { fontSize: 12, lineHeight: 18, color: c.text },
  foot: { padding: 12, flexDirection: 'row', justifyContent: 'flex-end', gap: 12 },
}));
