/**
 * What the page's address asks the gateway to do wrong, for people and tests: `?slow=3000`, `?fail=500`,
 * for one function only `?fail=605:app.cart.query`, several joined by commas.
 */
export interface Faults {
  slow?: string;
  fail?: string;
}

/** The value of the first entry that means this function. */
function chosen(entries = '', functionId: string): string | undefined {
  const found = entries.split(',').map((entry) => entry.split(':'));
  return found.find(([value, id]) => value && (!id || id === functionId))?.[0];
}

/** Each has a number, by which the company finds it again. */
const json = (body: object, headers?: Record<string, string>) =>
  Response.json({ success: false, ...body }, { headers: { 'x-reduz-at': crypto.randomUUID(), ...headers } });

const answers: Record<string, () => Response> = {
  500: () => new Response('Internal error', { status: 500 }),
  text: () => new Response('<html>Busy</html>'),
  401: () => json({ code: '401' }),
  605: () => json({ code: '605', disposal: { rpId: 'played' } }),
  echo: () => json({ code: '500', echo: true }),
  login: () => json({}, { 'x-api-wl-message': '1' }),
  // Two answers of `app.account.checkLoginStatus`: the login is over, or in use on another device.
  ended: () => json({ success: true, code: '200', data: 0 }),
  elsewhere: () => json({ success: true, code: '200', data: 2 }),
};

/** Answers as asked for, or passes on what `answer` gives. A call that passed the risk check isn't stopped again. */
export async function withFaults(
  { slow, fail }: Faults,
  call: { functionId: string; riskPassed: boolean },
  answer: () => Promise<Response>,
): Promise<Response> {
  const delay = Number(chosen(slow, call.functionId) ?? 0);
  if (delay) await new Promise((resolve) => setTimeout(resolve, delay));
  const kind = chosen(fail, call.functionId);
  if (!kind || (kind === '605' && call.riskPassed)) return answer();
  if (kind === 'stall' || kind === 'broken') return cut(await answer(), kind);
  return answers[kind]?.() ?? json({ resCode: kind, message: `?fail=${kind}` });
}

/** Half of the answer's first piece, and then silence or the end of the connection. */
function cut(response: Response, how: 'stall' | 'broken'): Response {
  const reader = response.body?.getReader();
  const body = new ReadableStream({
    async start(controller) {
      const { value = new Uint8Array() } = (await reader?.read()) ?? {};
      controller.enqueue(value.slice(0, value.length / 2));
    },
    async pull(controller) {
      if (how === 'stall') return new Promise(() => {});
      // The half that is on its way still arrives.
      await new Promise((resolve) => setTimeout(resolve, 50));
      controller.error(new Error('broken on request'));
    },
    cancel: () => reader?.cancel(),
  });
  return new Response(body, { headers: response.headers });
}
