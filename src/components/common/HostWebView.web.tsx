import { useEffect, useEffectEvent, useRef } from 'react';
import { type NativeSyntheticEvent, View } from 'react-native';
import type { HostWebViewProps } from './HostWebView';

const eventOf = <T,>(nativeEvent: T) => ({ nativeEvent }) as NativeSyntheticEvent<T>;

/** In a browser a page stands in a frame, cut off from the application's storage and login. */
export function HostWebView({ source, javaScriptEnabled = true, style, ...props }: HostWebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  /** A frame keeps to itself what it shows and where it goes. Pages of the browser's host tell it by message. */
  const hear = useEffectEvent(({ source: sender, data }: MessageEvent) => {
    if (!sender || sender !== frame.current?.contentWindow) return;
    const { title, url } = Object(data);
    if (typeof title === 'string') props.onNavigationStateChange?.(eventOf({ title, loading: false }));
    if (typeof url !== 'string') return;
    if (props.heldAddress && url.startsWith(props.heldAddress)) props.onHeldLoad?.(eventOf({ url }));
    else frame.current.src = url;
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);
  return (
    <View style={[{ flex: 1 }, style]}>
      <iframe
        ref={frame}
        title={source.uri ?? 'document'}
        src={source.uri}
        srcDoc={source.html}
        sandbox={`allow-forms allow-popups ${javaScriptEnabled ? 'allow-scripts' : ''}`}
        style={{ flex: 1, border: 0, backgroundColor: '#FFFFFF' }}
      />
    </View>
  );
}
