import { View } from 'react-native';
import type { HostWebViewProps } from './HostWebView';

/** In a browser a page stands in a frame, cut off from the application's storage and login. */
export function HostWebView({ source, javaScriptEnabled = true, style }: HostWebViewProps) {
  return (
    <View style={[{ flex: 1 }, style]}>
      <iframe
        title={source.uri ?? 'document'}
        src={source.uri}
        srcDoc={source.html}
        sandbox={`allow-forms allow-popups ${javaScriptEnabled ? 'allow-scripts' : ''}`}
        style={{ flex: 1, border: 0, backgroundColor: '#FFFFFF' }}
      />
    </View>
  );
}
