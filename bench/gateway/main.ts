import { requestTarn } from '#/net/requestTarn';
import { getHost } from '#/shell/config';

const params = {
  keyword: '沁岚 空调',
  pageNum: 1,
  pageSize: 10,
  filters: [{ key: 'brand', values: ['沁岚', '禾岸'] }],
};

/** One call of the application: built, signed, sent and read. */
const signed = async () => (await requestTarn({ functionId: 'local.echo', params })).success;

/** The same exchange without the application: a form out, a record back. */
async function plain() {
  const body = new URLSearchParams({ functionId: 'local.echo', body: JSON.stringify(params) });
  return new Promise<boolean>((done) => {
    const request = new XMLHttpRequest();
    request.open('POST', `${getHost()}/`);
    request.onload = () => done(typeof JSON.parse(request.responseText) === 'object');
    request.send(body);
  });
}

/** Makes calls one after the other and answers how many came back as they should. */
async function run(kind: 'signed' | 'plain', count: number): Promise<number> {
  let good = 0;
  for (let i = 0; i < count; i += 1) if (await { signed, plain }[kind]()) good += 1;
  return good;
}

Object.assign(globalThis, { run });
