import type { IncomingMessage, ServerResponse } from 'node:http';
import { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import type { Gateway } from './gateway';

/** In bytes: room for a video from a phone. */
const LARGEST_BODY = 100_000_000;

/** Lets the gateway answer a request of Node's own server. */
export async function answerNode(gateway: Gateway, req: IncomingMessage, res: ServerResponse): Promise<void> {
  let body: Buffer<ArrayBuffer> | undefined;
  try {
    body = await readBody(req);
  } catch {
    // The caller has gone before the end of the call.
    return;
  }
  if (!body) {
    res.writeHead(413, { connection: 'close' }).end();
    return;
  }
  const headers = Object.entries(req.headers).map(([name, value]) => [name, String(value)] as [string, string]);
  const url = `http://${req.headers.host}${req.url}`;
  const response = await gateway(
    new Request(url, { method: req.method, headers, body: body.length ? body : undefined }),
  );

  res.writeHead(response.status, Object.fromEntries(response.headers));
  if (!response.body) {
    res.end();
    return;
  }
  // A caller that has gone, or an answer that breaks off, ends the connection and nothing else.
  await pipeline(Readable.fromWeb(response.body as never), res).catch(() => res.destroy());
}

/** Nothing when it is too large; the rest is then left unread. */
async function readBody(req: IncomingMessage): Promise<Buffer<ArrayBuffer> | undefined> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of req.iterator({ destroyOnReturn: false })) {
    size += chunk.length;
    if (size > LARGEST_BODY) return undefined;
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
}
