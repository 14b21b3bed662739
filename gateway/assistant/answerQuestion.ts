/*
 * Streams the assistant's answer to one question as a series of growing texts. The request is
 * checked for its function, ticket and post, then the text comes either from the faults that can
 * be asked for by a word or from answerTo, and inPieces cuts it up.
 */
import { parseRecord } from '#/shell/utils/records';
import { withFaults } from '../core/faults';
import { isTicket } from '../core/keys';
import { eventStream } from '../core/stream';
import { postOf } from '../session/data/staff';
import { answerTo } from './answers';
import { assistantFaults } from './faults';

const FUNCTION = 'app.mirek.ai.answer';
/** In ms between two pieces. */
const PACE = 50;
/**
 * The aim for a long text; short ones take fewer because a piece has at least four letters.
 */
const PIECES = 24;

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

interface Asked {
  keyword?: string;
  tenantId?: string;
  traceId?: string;
}

/** The agent's service: answers one question, each event with all that it has said so far. */
export async function answerQuestion(request: Request): Promise<Response> {
  const { functionId, pin = '', token = '', body = '' } = Object.fromEntries(new URL(request.url).searchParams);
  const { keyword = '', tenantId = '', traceId = '' } = parseRecord<Asked>(body) ?? {};
  if (functionId !== FUNCTION) return Response.json({ success: false, code: '404' }, { status: 404 });
  // The ticket must fit the pin, and the pin must hold a post in the tenant it names.
  if (!isTicket('token', pin, token) || !postOf(pin, tenantId))
    return Response.json({ success: false, code: '401' }, { status: 401 });
  // It carries nothing of what the page's address asks for, but browsers tell the page.
  const page = new URL(request.headers.get('referer') ?? request.url);
  const faults = Object.fromEntries(page.searchParams);
  return withFaults(faults, { functionId: FUNCTION, riskPassed: false }, async () => {
    const call = { functionId: FUNCTION, pin, tenant: tenantId, language: 'zh_CN' };
    // On a product's page more follows the word.
    const { text, end } = assistantFaults.get(/^\/\w+/.exec(keyword)?.[0] ?? '') ?? {
      text: answerTo(keyword, call, page.origin),
    };
    return eventStream(inPieces(text, { traceId, reqId: `answer-${Date.now()}` }, end));
  });
}

async function* inPieces(text: string, ids: object, end?: 'breaks' | 'stalls') {
  const event = (responseAll: string, finished = false) => ({ data: { responseAll, finished, ...ids } });
  yield event('');
  // Spreading splits by code point, so a character made of two UTF-16 units isn't cut in half.
  const letters = [...text];
  // 240 letters give pieces of 10, and so 24 texts after the empty first one; 30 letters would
  // give 2 and are raised to 4.
  const size = Math.max(4, Math.ceil(letters.length / PIECES));
  for (let length = size; length < letters.length; length += size) {
    await pause(PACE);
    yield event(letters.slice(0, length).join(''));
  }
  await pause(PACE);
  // With a fault the full text still goes out, but never marked as finished.
  yield event(text, !end);
  if (end === 'breaks') throw new Error('broken on request');
  // This promise never settles, which keeps the stream open without another event.
  if (end === 'stalls') await new Promise(() => {});
}
