/*
 * Drives a conversation through its public methods, with a fake answer service and fake time. The
 * fake puts the questions into `asked`, and `say` and `end` play the server by calling a
 * question's callback, by default that of the last one. `shown` boils the messages down to their
 * texts. The history is the real one, so a later `begin` in the same test finds what an earlier
 * talk has saved.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { t } from '#/i18n/i18n';
import { type Router, setActions } from '#/shell/Actions';
import type { Question } from '../answers/StreamRequestService';
import { beginConversation, type Conversation } from './conversation';
import { readHistory } from './history';
import { pageBelow } from './pageContext';

/** The questions that were sent, each with the answer service at its other end. */
const { asked } = vi.hoisted(() => ({ asked: [] as Question[] }));
// Like a connection that reports its own end: closing calls back with `isFinished`, so the
// conversation must cope with that call while it is stopping an answer.
vi.mock('../answers/StreamRequestService', () => ({
  StreamRequestService: class {
    private open?: Question;
    questionMirek(question: Question) {
      this.closeConnection();
      this.open = question;
      asked.push(question);
    }
    closeConnection() {
      const { open } = this;
      // Cleared before the callback, so that a close from within it finds nothing open.
      this.open = undefined;
      open?.callback?.({ isFinished: true });
    }
  },
}));

const anywhere = { routeName: 'HomeView', params: {} };
let app: ReturnType<typeof freshApp>;
const signIn = (pin: string) => app.dispatch({ type: 'Common/updateState', payload: { userInfo: { pin } } });
const begin = async (page = anywhere): Promise<Conversation> => {
  const conversation = beginConversation(page);
  // Lets the reading of the history settle, so that the earlier messages are there before the test
  // goes on.
  await vi.advanceTimersByTimeAsync(0);
  return conversation;
};
const say = (content: string, at = -1, finished = false) =>
  asked.at(at)?.callback?.({ isFinished: false, content, reqId: 'r', traceId: 't', finished });
const end = (at = -1) => asked.at(at)?.callback?.({ isFinished: true });
/**
 * An answer that is still awaited ends in `…`, so a bare `…` is one of which nothing has come.
 */
const shown = ({ read }: Conversation) =>
  read().messages.map(({ content, isThinking }) => content + (isThinking ? '…' : ''));

beforeEach(async () => {
  vi.useFakeTimers();
  asked.length = 0;
  app = freshApp();
  await signIn('guide');
});

test('an answer grows in its place, whatever comes late from the one before', async () => {
  const talk = await begin();
  talk.startAiChat('一');
  say('A');
  say('AB');
  // Ids are made from the time, the question's from now and the answer's from now + 1. On a clock
  // that stands still the next pair would get the same ids.
  vi.advanceTimersByTime(5);
  talk.startAiChat('二');
  // The first question is no longer the current one: its `ABC` and its end are dropped, `AB`
  // stays, and the second answer is still awaited.
  say('ABC', 0);
  end(0);
  expect([shown(talk), talk.read().isAnswering]).toEqual([['一', 'AB', '二', '…'], true]);
  say('D');
  end();
  expect([shown(talk), talk.read().isAnswering]).toEqual([['一', 'AB', '二', 'D'], false]);
  (await begin()).startAiChat('三');
  const [first, second, ofNext] = asked.map(({ traceId }) => traceId);
  expect([first === second, second === ofNext]).toEqual([true, false]);
});

// The last column is the text that remains. Undefined stands for the error tip, while the empty
// string means that a stopped answer stays empty; hence `??` and not `||` below.
test.each([
  ['ends without a word', () => end(), undefined],
  ['never begins', () => vi.advanceTimersByTime(20_000), undefined],
  ['is stopped by staff', (talk: Conversation) => talk.handleStopGeneration(), ''],
  [
    'begins late, and never ends',
    () => {
      // Just under the 20 s allowed for a first word. `A` then starts a limit of 60 s, `AB` after
      // 59 s starts it anew, and the last 60 s use it up: the answer is stopped and keeps `AB`.
      vi.advanceTimersByTime(19_000);
      say('A');
      vi.advanceTimersByTime(59_000);
      say('AB');
      vi.advanceTimersByTime(60_000);
    },
    'AB',
  ],
])('nobody waits for ever for an answer that %s', async (_, go, answer) => {
  const talk = await begin();
  talk.startAiChat('问');
  go(talk);
  expect([shown(talk), talk.read().isAnswering]).toEqual([['问', answer ?? t('aiNetWorkErrorTip')], false]);
});

test('a question about the open product names it', async () => {
  (await begin({ routeName: 'ProductDetail', params: { skuId: 100 } } as never)).startAiChat('卖点');
  expect(asked[0]?.keyword).toBe('卖点；context：[{"data":{"skuId":100},"dataKeyDesc":{"skuId":"商品编码"}}]');
});

// With no product in the store the route's `100` counts; once the store holds `101`, that replaces
// it.
test('the page below a question is the product on show, whatever it was opened with', () => {
  const page = { routeName: 'ProductDetail', params: { skuId: '100' } };
  setActions({ getCurrentRoutes: () => [page] } as Partial<Router> as Router);
  expect(pageBelow()).toEqual(page);
  app.dispatch({ type: 'productDetail/setProductDetail', productDetail: { skuId: '101' } });
  expect(pageBelow()).toEqual({ ...page, params: { skuId: '101' } });
});

test('the last twenty messages come back, for their own account only', async () => {
  const talk = await begin();
  // Twelve questions with answers make 24 messages, and the stopped one below adds two. Of these
  // 26 the last 20 are kept.
  for (let count = 1; count <= 12; count += 1) {
    vi.advanceTimersByTime(5);
    talk.startAiChat(`问${count}`);
    say(`答${count}`, -1, true);
    end();
  }
  vi.advanceTimersByTime(5);
  talk.startAiChat('最后');
  talk.handleStopGeneration();
  await vi.advanceTimersByTimeAsync(0);
  // Third from the end is `答12`, before the last question and its empty answer. The judgement must
  // survive the next opening.
  talk.judge(talk.read().messages.at(-3)?.id ?? '', 'thumbsUp');
  await vi.advanceTimersByTimeAsync(0);
  const again = await begin();
  expect(again.read().messages.at(-3)?.state).toBe('thumbsUp');
  expect(shown(again)).toEqual([...shown(talk).slice(-20)]);
  expect(shown(again).slice(-3)).toEqual(['答12', '最后', '']);
  await signIn('colleague');
  // The talk of before ends only now.
  again.startAiChat('顾客林知夏的电话');
  // The talk belongs to `guide`, but `colleague` is signed in by now, so it is written for
  // neither: the colleague finds nothing, and the guide's history still ends with `最后`.
  again.handleStopGeneration();
  expect(shown(await begin())).toEqual([]);
  expect((await readHistory('guide')).at(-2)?.content).toBe('最后');
  await app.dispatch({ type: 'MirekMiniApp/forgetStaff', pin: 'guide' });
  expect(await readHistory('guide')).toEqual([]);
});
