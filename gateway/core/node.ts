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
  const response = await answer(gateway, req, body);

  res.writeHead(response.status, Object.fromEntries(response.headers));
  if (!response.body) {
    res.end();
    return;
  }
  // A caller that has gone, or an answer that breaks off, ends the connection and nothing else.
  await pipeline(Readable.fromWeb(response.body as never), res).catch(() => res.destroy());
}

const refusal = (status: number) => new Response(null, { status });

async function answer(gateway: Gateway, req: IncomingMessage, body: Buffer<ArrayBuffer>): Promise<Response> {
  const { headers, method, url } = req;
  const fields = Object.entries(headers).map(([name, value]) => [name, String(value)] as [string, string]);
  let request: Request;
  try {
    request = new Request(`http://${headers.host}${url}`, { method, headers: fields, body: body.length ? body : null });
  } catch {
    // No call looks like this: a body where none belongs, an unknown method, a broken address.
    return refusal(400);
  }
  try {
    return await gateway(request);
  } catch (error) {
    // The rest of the address may hold a login.
    console.error(`gateway: ${new URL(request.url).pathname}`, error);
    return refusal(500);
  }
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
