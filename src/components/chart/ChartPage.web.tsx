import { useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import document from '#chartPage';
import type { ChartPageProps } from './ChartPage';

/** The letters that a device has of its own. */
const typeface = `<link rel="stylesheet" href="${location.origin}/selvo/typeface.css">`;

/** In a browser the page stands in a frame that is cut off from the application. */
export function ChartPage({ style, onLoad, ref }: ChartPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(ref, () => ({ post: (text) => frame.current?.contentWindow?.postMessage(text, '*') }));
  return (
    <View style={style}>
      <iframe
        ref={frame}
        title="chart"
        tabIndex={-1}
        sandbox="allow-scripts"
        srcDoc={document.replace('<style>', `${typeface}<style>`)}
        style={{ flex: 1, border: 0 }}
        onLoad={onLoad}
      />
    </View>
  );
}
