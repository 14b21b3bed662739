/*
 * Shows the bundled chart document in a web view and passes texts to it as script calls of
 * `hearChart`, which exists only once the page's own script has run, so a parent should post after
 * `onLoad`.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import type { ViewProps } from 'react-native';
import { isANDROID } from '#/shell/platform';
import document from '#chartPage';
import { HostWebView, type HostWebViewHandle, type HostWebViewProps } from '../webView/HostWebView';

export interface ChartPageProps {
  style: ViewProps['style'];
  onLoad: () => void;
  onMessage?: HostWebViewProps['onMessage'];
  ref?: Ref<ChartPageHandle>;
}

export interface ChartPageHandle {
  post(text: string): void;
}

const source = { html: document };

/** The page with the chart engine, in the platform's web view. */
export function ChartPage({ ref, ...props }: ChartPageProps) {
  const view = useRef<HostWebViewHandle>(null);
  useImperativeHandle(ref, () => ({
    // Quoting turns the text into one string literal, so `hideTip` runs as `hearChart("hideTip")`
    // and the quotes within JSON stay escaped.
    post: (text) => view.current?.injectJavaScript(`hearChart(${JSON.stringify(text)})`),
  }));
  return (
    <HostWebView
      ref={view}
      {...props}
      source={source}
      originWhitelist={['*']}
      javaScriptEnabled
      scalesPageToFit={isANDROID}
      textZoom={100}
      scrollEnabled={false}
    />
  );
}
