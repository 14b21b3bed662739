import { useEffect, useEffectEvent, useState } from 'react';
import type { NativeSyntheticEvent } from 'react-native';
import { KivMaNativeApi } from '#/host/KivMaNativeApi';
import { type FrameProps, PageFrame } from './PageFrame.web';

let bridge: Promise<string> | undefined;

/** The script that connects a page with the application. It is kept: pages from files open without a network too. */
async function bridgeScript(): Promise<string> {
  bridge ??= fetch('/selvo/bridge.js').then((response) => {
    if (!response.ok) throw new Error('net::ERR_FAILED');
    return response.text();
  });
  try {
    return await bridge;
  } catch (error) {
    bridge = undefined;
    throw error;
  }
}

const element = (script: string) => `<script>${script.replace(/<\/(script)/gi, '<\\/$1')}</script>`;

/** The letters that a device has of its own. The page doesn't wait for them. */
const typeface = () =>
  `<link rel="stylesheet" href="${location.origin}/selvo/typeface.css" media="print" onload="this.media='all'">`;

/** Puts what the host adds before everything that a document brings itself. */
function withStart(html: string, added: string): string {
  const start = /^\s*(?:<!doctype[^>]*>)?\s*(?:<html(?:\s[^>]*)?>)?\s*(?:<head(?:\s[^>]*)?>)?/i.exec(html)?.[0] ?? '';
  return start + added + html.slice(start.length);
}

/** The document of a file, at an address of the browser that lasts until it is given back. */
async function open(uri: string, firstScript = ''): Promise<string> {
  const [path = '', ...fragment] = uri.slice('file://'.length).split('#');
  const [script, { code, data = '' }] = await Promise.all([bridgeScript(), KivMaNativeApi.fileToBase64(path)]);
  if (code !== 0) throw new Error('net::ERR_FILE_NOT_FOUND');
  const html = new TextDecoder().decode(Uint8Array.from(atob(data), (character) => character.charCodeAt(0)));
  const document = new Blob([withStart(html, element(script) + element(firstScript) + typeface())], {
    type: 'text/html;charset=utf-8',
  });
  return [URL.createObjectURL(document), ...fragment].join('#');
}

/**
 * A page from a file, which is one whole: a browser has no folder to load the rest of it from. Nor does it let the page
 * load itself again, which then stays as it is.
 */
export function FileFrame(props: FrameProps) {
  const [address, setAddress] = useState<string>();
  const start = useEffectEvent(() => open(props.source.uri ?? '', props.injectedJavaScriptBeforeContentLoaded));
  const fail = useEffectEvent((error: Error) => {
    const nativeEvent = { url: props.source.uri, code: -1, description: error.message };
    props.onError?.({ nativeEvent } as NativeSyntheticEvent<typeof nativeEvent>);
  });
  useEffect(() => {
    let isOpen = true;
    const opening = start();
    opening.then(
      (opened) => isOpen && setAddress(opened),
      (error) => isOpen && fail(error),
    );
    return () => {
      isOpen = false;
      opening.then((opened) => URL.revokeObjectURL(opened.replace(/#.*$/s, '')), Boolean);
    };
  }, []);
  return address ? <PageFrame {...props} address={address} /> : null;
}
