import { requestTarn } from '#/net/requestTarn';

const params = {
  keyword: '沁岚 空调',
  pageNum: 1,
  pageSize: 10,
  filters: [{ key: 'brand', values: ['沁岚', '禾岸'] }],
};

/** The gateway sends the parameters back, among others of each call: whatever else comes is no answer. */
const isEcho = (data: unknown) => JSON.stringify({ ...(data as object), ...params }) === JSON.stringify(data);

/** One call of the application: built, signed, sent and read. */
const signed = async () => isEcho((await requestTarn({ functionId: 'local.echo', params })).data);

/** What a signed call sends. */
const sent = { method: '', url: '', headers: [] as [string, string][], body: '' };

async function recordCall(): Promise<void> {
  const Original = XMLHttpRequest;
  globalThis.XMLHttpRequest = class extends Original {
    override open(method: string, url: string | URL) {
      Object.assign(sent, { method, url: String(url) });
      super.open(method, url);
    }
    override setRequestHeader(name: string, value: string) {
      sent.headers.push([name, value]);
      super.setRequestHeader(name, value);
    }
    override send(body?: XMLHttpRequestBodyInit) {
      sent.body = String(body);
      super.send(body);
    }
  };
  await signed();
  globalThis.XMLHttpRequest = Original;
}

/** The same exchange without the application: those bytes once more. */
async function plain(): Promise<boolean> {
  if (!sent.url) await recordCall();
  return new Promise((done) => {
    const request = new XMLHttpRequest();
    request.open(sent.method, sent.url);
    for (const [name, value] of sent.headers) request.setRequestHeader(name, value);
    request.onload = () => done(isEcho(JSON.parse(request.responseText).data));
    request.send(sent.body);
  });
}

/** Makes calls one after the other and answers how many came back as they should. */
async function run(kind: 'signed' | 'plain', count: number): Promise<number> {
  let good = 0;
  for (let i = 0; i < count; i += 1) if (await { signed, plain }[kind]()) good += 1;
  return good;
}

Object.assign(globalThis, { run });
