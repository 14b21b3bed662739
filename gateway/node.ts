import type { IncomingMessage, ServerResponse } from 'node:http';
import { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import type { Gateway } from './gateway';

/** Lets the gateway answer a request of Node's own server. */
export async function answerNode(gateway: Gateway, req: IncomingMessage, res: ServerResponse): Promise<void> {
  const chunks: Buffer[] = [];
  try {
    for await (const chunk of req) chunks.push(chunk);
  } catch {
    // The caller has gone before the end of the call.
    return;
  }
  const headers = Object.entries(req.headers).map(([name, value]) => [name, String(value)] as [string, string]);
  const body = chunks.length ? Buffer.concat(chunks) : undefined;
  const url = `http://${req.headers.host}${req.url}`;
  const response = await gateway(new Request(url, { method: req.method, headers, body }));

  res.writeHead(response.status, Object.fromEntries(response.headers));
  if (!response.body) {
    res.end();
    return;
  }
  // A caller that has gone, or an answer that breaks off, ends the connection and nothing else.
  await pipeline(Readable.fromWeb(response.body as never), res).catch(() => res.destroy());
}
