import { bodyText } from '#/net/signedForm';

/**
 * Answers by function id: the body, or what makes it of the parameters. `success` and `code` are filled in.
 * One that throws plays a connection that fails; one that gives a text has written the whole answer.
 */
// biome-ignore lint/suspicious/noExplicitAny: each function has parameters of its own
export type Answers = Record<string, object | ((params: any) => object | Promise<object | string>)>;

export interface PlayedCall {
  functionId: string;
  /** What the caller gave, without the fields that every call has. */
  params: Record<string, unknown>;
}

/** The application calls these whenever it likes: they count only for a test that answers them. */
const byItself = ['ostra.consume.recordLogs', 'ostra.consume.checkClientBindAndUpdate'];

/** An XMLHttpRequest that never leaves the test: the client builds and signs its calls as always, `answers` answers them. */
export function playedGateway(answers: Answers, calls: PlayedCall[]) {
  return class {
    status = 0;
    response = '';
    method = '';
    url = '';
    onload?: () => void;
    onerror?: () => void;
    onabort?: () => void;
    json = false;

    open(method: string, url: string) {
      this.method = method;
      this.url = url;
    }
    setRequestHeader(name: string, value: string) {
      if (name === 'Content-Type') this.json = value === 'application/json';
    }
    getAllResponseHeaders() {
      return 'content-type: application/json\r\n';
    }
    abort() {
      this.onabort?.();
    }
    async send(sent = '') {
      const inUrl = this.json || this.method === 'GET';
      const form = new URLSearchParams(inUrl ? this.url.split('?')[1] : sent);
      const functionId = form.get('functionId') ?? this.url;
      const params = ownParams(JSON.parse((this.json ? sent : form.get('body')) || '{}'));
      if (!byItself.includes(functionId) || functionId in answers) calls.push({ functionId, params });
      const answer = answers[functionId] ?? { success: false, message: `The test has no answer for "${functionId}".` };
      try {
        const body = await (typeof answer === 'function' ? answer(params) : answer);
        this.status = 200;
        this.response = typeof body === 'string' ? body : JSON.stringify({ success: true, code: '200', ...body });
        this.onload?.();
      } catch {
        this.onerror?.();
      }
    }
  };
}

function ownParams(body: Record<string, unknown>): Record<string, unknown> {
  const common = JSON.parse(bodyText());
  // The time of a call is a number; texts name what is asked for.
  const isTime = (name: string) => name === 'requestId' && typeof body[name] === 'number';
  const isCommon = (name: string) => isTime(name) || (name in common && common[name] === body[name]);
  return Object.fromEntries(Object.entries(body).filter(([name]) => !isCommon(name)));
}
