import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSteady } from '#/shell/useSteady';
import { uuid } from '#/shell/utils/records';
import { FileFrame } from './FileFrame.web';
import type { HostWebViewHandle, HostWebViewProps } from './HostWebView';
import { type FrameHandle, PageFrame } from './PageFrame.web';

/** A page that the view was led to. A page opened again gets another key. */
interface Visit {
  url?: string;
  key: string;
}

const visitTo = (url?: string): Visit => ({ url, key: uuid() });

/** In a browser each page stands in a frame of its own, and the way back is kept here: frames don't tell theirs. */
export function HostWebView({ source, style, ref, ...props }: HostWebViewProps & { ref?: Ref<HostWebViewHandle> }) {
  const frame = useRef<FrameHandle>(null);
  const [{ start, visits }, setWay] = useState({ start: source.uri, visits: [visitTo(source.uri)] });
  const go = (next: Visit[]) => setWay({ start: source.uri, visits: next });
  if (start !== source.uri) go([visitTo(source.uri)]);
  const visit = visits.at(-1);
  const before = visits.slice(0, -1);

  const goBack = () => {
    if (frame.current?.hasLeft()) go([...before, visitTo(visit?.url)]);
    else if (before.length) go([...before.slice(0, -1), visitTo(before.at(-1)?.url)]);
  };
  // Screens keep the handle that they get first.
  const step = useSteady(() => frame.current?.goBack() || goBack());
  useImperativeHandle(
    ref,
    // A browser keeps no pages that it would have to forget.
    () => ({ injectJavaScript: (script) => frame.current?.run(script), goBack: step, clearCache() {} }),
    [step],
  );
  const Frame = visit?.url?.startsWith('file:') ? FileFrame : PageFrame;

  return (
    <View style={[{ flex: 1 }, style]}>
      <Frame
        key={visit?.key}
        ref={frame}
        {...props}
        visitKey={visit?.key}
        source={{ uri: visit?.url, html: before.length ? undefined : source.html }}
        hasBefore={before.length > 0}
        isSeeThrough={StyleSheet.flatten(style)?.backgroundColor === 'transparent'}
        onGoBack={goBack}
        onOpen={(url, inPlace) => go([...(inPlace ? before : visits), visitTo(url)])}
      />
    </View>
  );
}
