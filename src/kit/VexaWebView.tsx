/*
 * Renders the platform's web view with scripts on, unless the caller's props turn them off.
 */
import type { ViewProps } from 'react-native';
import { PlatformWebView, type WebDocument } from './platformWebView';

export type VexaWebViewProps = WebDocument & ViewProps;

/** A page whose scripts run. */
export const VexaWebView = (props: VexaWebViewProps) => <PlatformWebView javaScriptEnabled {...props} />;
