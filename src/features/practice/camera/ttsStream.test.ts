/*
 * Checks the streamed voice against a fake host module that starts streams but reports nothing.
 * `say` begins a text, `tell` plays the host's events, and `started` holds the requests that got
 * through. Events carry a request id, which is how an old text is told from the one now playing.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { emit } from '#/../web/host/events';
import { createKivTtsStream } from './ttsStream';

beforeEach(() => {
  vi.useFakeTimers();
});

/** A player that tells nothing by itself. */
function played(module: object = {}) {
  const started: { requestId: string; url: string; headers: Record<string, string>; body: string }[] = [];
  const stopStream = vi.fn(async () => {});
  const host = {
    startStreamAndPlay: async (requestId: string, url: string, headers: Record<string, string>, body: string) =>
      void started.push({ requestId, url, headers, body }),
    stopStream,
    addListener() {},
    removeListeners() {},
    ...module,
  };
  freshApp({ host: { KivTtsStreamModule: host } });
  const onWarn = vi.fn();
  const speech = createKivTtsStream({ onWarn });
  const say = async (text: string) => {
    // A promise can't be asked whether it has settled, so its result is copied here; undefined
    // means still speaking.
    const outcome = { now: undefined as unknown };
    void speech.streamAndPlay({ sessionKey: 'talk', text }).then((isSpoken) => {
      outcome.now = isSpoken;
    });
    // Moves no time, but lets the signing finish and the request reach the host.
    await vi.advanceTimersByTimeAsync(0);
    return outcome;
  };
  const tell = async (type: string, of = started.at(-1), message?: string) => {
    emit('KivTtsStreamEvent', { requestId: of?.requestId, type, message });
    await vi.advanceTimersByTimeAsync(0);
  };
  return { speech, started, say, tell, onWarn, stopStream };
}

it('asks for a text as speech, and waits until it was heard', async () => {
  const { started, say, tell } = played();
  const outcome = await say('您好');
  const [{ url = '', headers = {}, body = '' } = {}] = started;
  // The base lets a relative address be parsed as well.
  const form = new URL(url, location.href).searchParams;
  expect([form.get('functionId'), form.get('body')]).toEqual(['app.simulation.session.tts', body]);
  expect([JSON.parse(body), headers.Accept]).toMatchObject([{ sessionKey: 'talk', text: '您好' }, 'audio/pcm']);
  await tell('playback_started');
  expect(outcome.now).toBeUndefined();
  await tell('complete');
  expect(outcome.now).toBe(true);
});

it('speaks one text at a time: the newest', async () => {
  const { started, say, tell } = played();
  const first = await say('一');
  const second = await say('二');
  expect([first.now, second.now]).toEqual([false, undefined]);
  // The first text has already been answered, so its late end must not finish the second.
  await tell('complete', started[0]);
  expect(second.now).toBeUndefined();
  await tell('complete');
  expect(second.now).toBe(true);
});

it('begins none that was stopped while its call was signed', async () => {
  const { speech, started } = played();
  // Not awaited, so that the stop falls between the call and the end of its signing.
  const spoken = speech.streamAndPlay({ sessionKey: 'talk', text: '一' });
  expect([await speech.stop(), await spoken, started]).toEqual([true, false, []]);
});

it('counts a text as not spoken when the host fails, or never tells the end', async () => {
  const { say, tell, onWarn, stopStream } = played();
  const refused = await say('一');
  await tell('error');
  expect([refused.now, onWarn.mock.lastCall]).toEqual([false, ['TTS流式播放失败']]);
  // Starting a text also silences what came before, so the count begins anew here.
  stopStream.mockClear();
  const endless = await say('二');
  // One character is allowed 15,000 + 500 = 15,500 ms, which has passed by then.
  await vi.advanceTimersByTimeAsync(16_000);
  // One stop before the text began, and one when its time ran out.
  expect([endless.now, stopStream.mock.calls.length]).toEqual([false, 2]);

  const broken = played({ startStreamAndPlay: () => Promise.reject(new Error('busy')) });
  expect([(await broken.say('三')).now, broken.onWarn.mock.lastCall]).toEqual([false, ['busy']]);
  // Without listeners the end could never be heard, so the text is refused before anything is
  // sent.
  expect((await played({ addListener: undefined }).say('四')).now).toBe(false);
});
