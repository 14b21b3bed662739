/** What is made piece by piece, each when it is asked for. */
export function streamOf(pieces: Iterable<Uint8Array> | AsyncIterable<Uint8Array>): ReadableStream<Uint8Array> {
  async function* each() {
    yield* pieces;
  }
  const source = each();
  return new ReadableStream({
    async pull(controller) {
      const { done, value } = await source.next();
      if (done) controller.close();
      else controller.enqueue(value);
    },
    async cancel() {
      await source.return(undefined);
    },
  });
}

/** An answer that arrives as a stream of events, each payload when it is ready. */
export function eventStream(payloads: Iterable<unknown> | AsyncIterable<unknown>): Response {
  const encoder = new TextEncoder();
  async function* lines() {
    for await (const payload of payloads) {
      const text = typeof payload === 'string' ? payload : JSON.stringify(payload);
      yield encoder.encode(`data: ${text}\n\n`);
    }
  }
  const body = streamOf(lines());
  return new Response(body, { headers: { 'content-type': 'text/event-stream', 'cache-control': 'no-cache' } });
}
