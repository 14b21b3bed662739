import { type Insets, requireNativeComponent, type ViewProps } from 'react-native';

export interface WebDocument {
  /** An address to load, of a file too, or a document to show. */
  source: { uri?: string; html?: string };
  javaScriptEnabled?: boolean;
  automaticallyAdjustContentInsets?: boolean;
  scalesPageToFit?: boolean;
  contentInset?: Insets;
  /** Whether it hides what lies behind a page without a ground of its own. */
  opaque?: boolean;
  underlayColor?: string;
  scrollEnabled?: boolean;
}

/** The host's web view. The platform lets it be named only once. */
export const PlatformWebView = requireNativeComponent<WebDocument & ViewProps>('KivWebView');
