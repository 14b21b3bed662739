import { expiryTeller, tellExpiryIn } from './expiry';
import { parseSseDataLines, pieceReader, tryParseJsonBody } from './sse';

interface EventListener {
  /** The text of one event. */
  onMessage: (text: string) => void;
  /** The connection or the server failed, or the server has refused; the connection closes by itself. */
  onError: () => void;
  /** Once for each connection, whoever closes it. */
  onClose: () => void;
}

export interface Connection {
  /** Nothing is heard after it. */
  close(): void;
}

/** Reads a stream of events from an address: one request, and none again when it ends. */
export function openEvents(url: string, { onMessage, onError, onClose }: EventListener): Connection {
  const tellExpired = expiryTeller();
  const xhr = new XMLHttpRequest();
  const reader = pieceReader();
  let buffer = '';
  let isOpen = true;

  const close = () => {
    if (!isOpen) return;
    isOpen = false;
    xhr.abort();
    onClose();
  };
  const fail = () => {
    if (!isOpen) return;
    onError();
    close();
  };
  const take = (end = '') => {
    const parsed = parseSseDataLines({ chunk: reader.next(xhr.responseText) + end, buffer });
    buffer = parsed.buffer;
    for (const { payloadText } of parsed.events) if (isOpen) onMessage(payloadText);
  };
  const isAnswered = () => xhr.status >= 200 && xhr.status < 300;

  xhr.onreadystatechange = () => {
    if (isOpen && xhr.readyState === XMLHttpRequest.LOADING && isAnswered()) take();
  };
  xhr.onload = () => {
    if (!isOpen) return;
    const refusal = tryParseJsonBody(xhr.responseText);
    if (refusal) tellExpiryIn(refusal, xhr, tellExpired);
    if (refusal || !isAnswered()) return fail();
    // The last line may end without a break.
    take('\n');
    close();
  };
  xhr.onerror = fail;
  xhr.ontimeout = fail;
  xhr.onabort = fail;
  xhr.open('GET', url);
  // The address holds the login: cookies have no part in it.
  xhr.withCredentials = false;
  xhr.send();
  return { close };
}
