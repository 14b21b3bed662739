import { View } from 'react-native';
import type { VexaWebViewProps } from './VexaWebView';

/** A browser's frame, whose page reaches nothing of the application. */
export const VexaWebView = ({ source, style, javaScriptEnabled = true }: VexaWebViewProps) => (
  <View style={style}>
    <iframe
      title={source.uri ?? 'document'}
      src={source.uri}
      srcDoc={source.html}
      sandbox={javaScriptEnabled ? 'allow-scripts' : ''}
      // A frame shows what lies behind it only where both keep to the same colours.
      style={{ flex: 1, minHeight: 0, border: 0, colorScheme: 'light' }}
    />
  </View>
);
