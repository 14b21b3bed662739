/*
 * Runs whole rounds against a canned answer and a silent voice, with `messages` standing in for
 * the page's state. The first round runs to its end; the second is stopped after one letter.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { beginTalk } from '../../talk/talk';
import type { SetMessages, SimulationMessage } from './messages';
import type { Company } from './round';
import { runWholeRoundFlow } from './wholeRound';

const reply = '您好，我想看看冰箱。';
const item = { text: '', beginTime: '00:00:00', endTime: '00:00:00' };
let messages: readonly SimulationMessage[] = [];
const setMessages: SetMessages = (change) => {
  messages = change(messages);
};
const texts = () => messages.map(({ text }) => text);

beforeEach(() => {
  messages = [];
  freshApp({ answers: { 'app.simulation.session.chat': { data: { reply } } } });
});

it('writes a reply down while it is spoken, and not on once the talk is stopped', async () => {
  const talk = Object.assign(beginTalk(), { sessionKey: 'S' });
  const streamAndPlay = vi.fn(async () => true);
  const company = { talk, setMessages, speech: { streamAndPlay, stop: async () => true } } as unknown as Company;
  await runWholeRoundFlow(company, item);
  expect(texts()).toEqual([reply]);

  const cut = runWholeRoundFlow(company, item);
  // Ten letters are spread over 1620 ms, so the first tick of 50 ms reaches 0.3 letters and shows
  // the minimum of one. Polling each 10 ms catches it before the next tick adds another.
  await vi.waitFor(() => expect(texts()[1]).toBe('您'), { interval: 10 });
  talk.stop();
  await cut;
  // The voice is asked before the writing begins, hence two calls although the second text was
  // cut.
  expect([texts()[1], streamAndPlay.mock.calls.length]).toEqual(['您', 2]);
});
