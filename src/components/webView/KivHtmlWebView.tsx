import { useEffect, useEffectEvent, useState } from 'react';
import { send } from '#/shell/http';
import { KivLog } from '#/shell/log';
import { isANDROID } from '#/shell/platform';
import { HostWebView, type HostWebViewProps } from './HostWebView';

interface Props extends Omit<HostWebViewProps, 'source' | 'textZoom'> {
  /** Read once: another document needs another `key`. */
  source?: { uri?: string };
  /** Hears once whether the document is there to be read. */
  onOutcome?: (isThere: boolean) => void;
}

/** Shows a static document, such as an agreement. */
export function KivHtmlWebView({ source, onOutcome, ...rest }: Props) {
  const [uri] = useState(source?.uri);
  // A web view that loads by itself can't tell every failure.
  const downloads = (isANDROID || onOutcome !== undefined) && Boolean(uri);
  const [html, setHtml] = useState<string>();
  const tell = useEffectEvent((isThere: boolean) => onOutcome?.(isThere));

  useEffect(() => {
    if (!uri || !downloads) return;
    send({ method: 'GET', url: uri, responseType: 'text' }).then(
      ({ data }) => {
        setHtml(String(data));
        tell(true);
      },
      (error: unknown) => {
        KivLog.e('KivHtmlWebView', `获取${uri}出错：${JSON.stringify(error)}`);
        tell(false);
      },
    );
  }, [uri, downloads]);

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
