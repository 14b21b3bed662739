import { requireNativeComponent, type ViewProps } from 'react-native';

export interface HostWebViewProps extends ViewProps {
  /** An address to load, or a document to show. */
  source: { uri?: string; html?: string };
  javaScriptEnabled?: boolean;
  originWhitelist?: readonly string[];
  automaticallyAdjustContentInsets?: boolean;
  scalesPageToFit?: boolean;
  textZoom?: number;
}

/** The platform's web view. */
export const HostWebView = requireNativeComponent<HostWebViewProps>('KivWebView');
