/*
 * Puts the manual tests on one scrolling page: video steps, saving and files, the push sound, and
 * a log. `useVideoTools` holds the current video and what was made from it, and the page passes
 * these on to the section that saves them. The steps report through the one `log` created here, so
 * their lines mix in the order in which they happen, newest first.
 */
import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { PageContainer } from '#/components/page/PageContainer';
import { KivVideoView } from '#/host/KivVideoView';
import { Field, Group, useStyles } from '../parts';
import { KivNativeApiTestSection } from './KivNativeApiTestSection';
import { PushMessageTestSection } from './PushMessageTestSection';
import { TestButton } from './TestButton';
import { useVideoTools } from './useVideoTools';

const presets = ['LowQuality', 'MediumQuality', 'HighQuality'];
/**
 * The log drops its oldest lines beyond this, so a long session or a stream of progress events
 * can't make the text grow without end.
 */
const MOST_LINES = 200;

/** Tries by hand what the host does with videos, files and the sound of notices. */
export default function TestPage() {
  const s = useStyles();
  const [lines, setLines] = useState<string[]>([]);
  // Built from the state before it, not from `lines`: several calls between two renders, or one
  // from a closure of an older render, would otherwise lose lines. With 200 lines held, the next
  // goes on top and the last falls off.
  const log = (line: string) => setLines((before) => [line, ...before].slice(0, MOST_LINES));
  const tools = useVideoTools(log);
  return (
    <PageContainer title="TestPage">
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[s.panel, s.formWidth]}>
        <Group title="视频" hint={`当前视频: ${tools.videoUtilUri || '无'}`}>
          <TestButton text="拍摄视频" onPress={tools.openCapture} />
          <TestButton text="使用录屏视频" onPress={tools.takeRecording} />
          {presets.map((preset) => (
            <TestButton key={preset} text={`压缩 ${preset}`} onPress={() => tools.compress(preset)} />
          ))}
          <Field placeholder="水印文字" value={tools.watermarkText} onChangeText={tools.setWatermarkText} />
          <TestButton text="添加水印" busy={tools.watermarkBusy} onPress={tools.addWatermark} />
          {tools.watermarkBusy && <Text style={s.hint}>{`水印进度: ${tools.watermarkProgress}%`}</Text>}
          {tools.previewVideoUri && <Preview key={tools.previewVideoUri} uri={tools.previewVideoUri} />}
        </Group>
        <KivNativeApiTestSection videoUri={tools.videoUtilUri} localVideo={tools.localVideo} onLog={log} />
        <PushMessageTestSection onLog={log} />
        <Group title="日志">
          <TestButton text="清空日志" onPress={() => setLines([])} />
          <Text selectable style={s.resultText}>
            {lines.join('\n') || '暂无日志'}
          </Text>
        </Group>
      </ScrollView>
    </PageContainer>
  );
}

const video = { width: '100%', height: 220, backgroundColor: 'black' } as const;

/**
 * The player is mounted only while open. The caller uses the URI as key, so a new video starts
 * again with a closed preview.
 */
function Preview({ uri }: { uri: string }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <TestButton text={isOpen ? '关闭预览' : '预览视频'} onPress={() => setOpen(!isOpen)} />
      {isOpen && <KivVideoView source={{ uri }} muted={false} paused={false} style={video} />}
    </>
  );
}
