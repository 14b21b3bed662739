import { requireNativeComponent, type ViewProps } from 'react-native';

export interface WebDocument {
  /** An address to load, of a file too, or a document to show. */
  source: { uri?: string; html?: string };
  javaScriptEnabled?: boolean;
  automaticallyAdjustContentInsets?: boolean;
  scalesPageToFit?: boolean;
}

/** The host's web view. The platform lets it be named only once. */
export const PlatformWebView = requireNativeComponent<WebDocument & ViewProps>('KivWebView');
