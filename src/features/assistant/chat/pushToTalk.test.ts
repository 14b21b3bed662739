/*
 * Plays a finger on the talk button against a fake device under fake time. `hold` builds the
 * device from the delays of a case, presses and releases, and returns a log in which the device's
 * steps and the button's reports stand in the order they happened. The cases compare that whole
 * log, so a recording too many, or one that is never closed, fails them.
 */
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { emit } from '#/../web/host/events';
import { wait } from '#/shell/clock';
import { talkButton } from './pushToTalk';

interface Device {
  isGranted?: boolean;
  /** How long the question for the permission, and the opening of the microphone, take. */
  asks?: number;
  opens?: number;
  /** How long the recogniser takes to start, and somebody has already held the button meanwhile. */
  prepares?: number;
  /** How long after the first hold there is another one. */
  rests?: number;
  isBroken?: boolean;
}

async function hold(
  { isGranted = true, asks = 0, opens = 0, prepares = 0, rests = 0, isBroken = false }: Device,
  time: number,
  send: boolean,
  words = '',
) {
  vi.useFakeTimers();
  const did: string[] = [];
  const note = (text: string) => () => void did.push(text);
  freshApp({
    host: {
      KivNativeUtil: { requestPermission: () => wait(asks).then(() => ({ code: isGranted ? 0 : 1 })) },
      KivSherpaNcnnModule: {
        async initialize() {
          // Noted only where starting takes time, so the other cases needn't list it.
          if (prepares) did.push('prepares');
          await wait(prepares);
        },
        startRecording: async () => {
          await wait(opens);
          // Thrown before `open` is noted: a broken microphone was never open, and so needs no
          // `closed`.
          if (isBroken) throw new Error('no microphone');
          did.push('open');
        },
        stopRecording: async () => void did.push('closed'),
      },
    },
  });
  const button = talkButton({
    onRecording: () => {},
    onSaid: (question) => did.push(question),
    onFailed: (reason) => did.push(reason),
    onRefused: note('refused'),
  });
  const leave = button.enter();
  // The first hold ends halfway through the start. With 4000 ms to prepare, the second begins at
  // 2000 and lasts 3000, so it records for its last 1000 ms, and the recogniser is prepared once.
  if (prepares) {
    void button.press();
    await vi.advanceTimersByTimeAsync(prepares / 2);
    button.release(true);
  }
  void button.press();
  await vi.advanceTimersByTimeAsync(time);
  // With a hold of 1000 ms, a permission that takes 1500 comes after this release and nothing
  // opens; a microphone that takes 1500 does open, and is closed at once.
  button.release(send);
  // The button waits 500 ms for the last words before it closes. A rest of 300 after sending falls
  // within that and goes on with the same recording; after a cancel the microphone is closed
  // already, so a new one opens.
  if (rests) {
    await vi.advanceTimersByTimeAsync(rests);
    void button.press();
    await vi.advanceTimersByTimeAsync(time);
    button.release(true);
  }
  // The last words come after the finger is up.
  emit('onSherpaTranscript', { text: words });
  // Outlasts both the wait for the last words and the late permission or microphone, so that
  // nothing is still to come when the log is read.
  await vi.advanceTimersByTimeAsync(2000);
  leave();
  return did;
}

// The columns are the device, the length of the hold in ms, whether letting go sends, the words
// heard, and the expected log.
test.each([
  ['what was said is asked', {}, 1000, true, '退款怎么办', ['open', 'closed', '退款怎么办']],
  ['a cancelled recording asks nothing', {}, 1000, false, '退款怎么办', ['open', 'closed']],
  ['silence asks nothing', {}, 1000, true, ' ', ['open', 'closed', 'speechNotHeard']],
  ['a refused microphone records nothing', { isGranted: false }, 1000, true, '', ['refused']],
  ['permitted too late, nothing starts', { asks: 1500 }, 1000, true, '', []],
  ['a microphone that opens too late is closed again', { opens: 1500 }, 1000, true, '', ['open', 'closed']],
  [
    'who holds again while the recogniser starts is heard',
    { prepares: 4000 },
    3000,
    true,
    '退款怎么办',
    ['prepares', 'open', 'closed', '退款怎么办'],
  ],
  ['who holds again at once goes on', { rests: 300 }, 1000, true, '退款怎么办', ['open', 'closed', '退款怎么办']],
  [
    'who cancels and holds again at once begins anew',
    { rests: 100 },
    1000,
    false,
    '退款怎么办',
    ['open', 'closed', 'open', 'closed', '退款怎么办'],
  ],
  ['a broken one is told', { isBroken: true }, 1000, true, '', ['speechUnavailable']],
])('%s', async (_, device, time, send, words, did) => {
  vi.spyOn(console, 'error').mockReturnValue();
  expect(await hold(device, time, send, words)).toEqual(did);
});
