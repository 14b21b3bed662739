import { type NativeSyntheticEvent, requireNativeComponent, type ViewProps } from 'react-native';

export interface HostWebViewProps extends ViewProps {
  /** An address to load, or a document to show. */
  source: { uri?: string; html?: string };
  javaScriptEnabled?: boolean;
  originWhitelist?: readonly string[];
  automaticallyAdjustContentInsets?: boolean;
  scalesPageToFit?: boolean;
  textZoom?: number;
  /** Addresses that begin so are never loaded: `onHeldLoad` gets them instead. */
  heldAddress?: string;
  onHeldLoad?: (event: NativeSyntheticEvent<{ url: string }>) => void;
  /** The system has ended the page, as when memory runs out. */
  onContentProcessDidTerminate?: () => void;
  onNavigationStateChange?: (event: NativeSyntheticEvent<{ title?: string; loading: boolean }>) => void;
}

/** The platform's web view. */
export const HostWebView = requireNativeComponent<HostWebViewProps>('KivWebView');
