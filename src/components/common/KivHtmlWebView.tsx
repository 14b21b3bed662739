/*
 * On Android the document is downloaded first and handed to the web view as HTML; elsewhere the
 * view loads the address itself.
 */
import { useEffect, useState } from 'react';
import { send } from '#/shell/http';
import { KivLog } from '#/shell/log';
import { isANDROID } from '#/shell/platform';
import { HostWebView, type HostWebViewProps } from './HostWebView';

interface Props extends Omit<HostWebViewProps, 'source' | 'textZoom'> {
  /** Read once: another document needs another `key`. */
  source?: { uri?: string };
}

/** Shows a static document, such as an agreement. */
export function KivHtmlWebView({ source, ...rest }: Props) {
  // State keeps its first value, so a later `source` has no effect while the component stays
  // mounted.
  const [uri] = useState(source?.uri);
  const downloads = isANDROID && Boolean(uri);
  const [html, setHtml] = useState<string>();

  useEffect(() => {
    if (!uri || !downloads) return;
    send({ method: 'GET', url: uri, responseType: 'text' }).then(
      ({ data }) => setHtml(String(data)),
      (error: unknown) => KivLog.e('KivHtmlWebView', `获取${uri}出错：${JSON.stringify(error)}`),
    );
  }, [uri, downloads]);

  // `textZoom` and `source` come after `rest` and so always win, while the three props before it
  // are defaults that a caller can replace.
  return (
    <HostWebView
      originWhitelist={['*']}
      automaticallyAdjustContentInsets
      scalesPageToFit
      {...rest}
      textZoom={100}
      source={downloads ? { html } : { uri }}
    />
  );
}
