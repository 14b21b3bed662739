import type { NativeSyntheticEvent } from 'react-native';
import type { WebPageMessage } from './HostWebView';

/** Answers a page. Without a name to call, the page wants no answer; `log` false keeps the answer out of the log. */
export type DoCallback = (callbackId: string | undefined, data: unknown, log?: boolean) => void;

/** Carries out what a page asks for and answers once. What a page sends may have any shape. */
export type BridgeHandler = (
  params: Record<string, unknown>,
  callbackId: string | undefined,
  doCallback: DoCallback,
) => void | Promise<void>;

/** What a page hands over when it closes, or why it has to. */
export type CloseReason = { message?: string; type?: number } & Record<string, unknown>;

export type WebViewMessageEvent = NativeSyntheticEvent<WebPageMessage>;
