/*
 * Plays writing calls against a pretend store room whose connection fails on cue, and checks what
 * the user is told and which boxes end up inside. `answers` scripts how each write goes and
 * `looks` how each look goes, one sign per call. A second test watches the loading mask while a
 * write follows a look.
 */
import { expect, test } from 'vitest';
import { KivLoading } from '#/components/dialog/KivLoading';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from './result';
import { writeOnce } from './writeOnce';

/**
 * The `Error` makes this a call without an answer. With a plain refusal `writeOnce` would return
 * at once and never look.
 */
const lost: ServiceResult<never> = { success: false, error: new Error('no connection'), resCodeToMessage: 'failed' };

/** What looking finds while it can't see: no connection, or a busy gateway. */
const lookings: Record<string, ServiceResult<never>> = {
  '-': lost,
  '~': { success: false, code: 'busy', resCodeToMessage: 'busy' },
};

/** A store room that takes boxes: it answers, or the answer gets lost on the way there ("-") or back ("?"). */
function storeRoom(answers: string, looks = '') {
  const boxes: string[] = [];
  const sent = [...answers];
  const asked = [...looks];
  const put = (box: string) =>
    writeOnce<string, readonly string[]>({
      place: 'room',
      content: { box },
      write: async () => {
        // When the signs run out, `way` is undefined and acts like "?": the box goes in and the
        // answer is lost.
        const way = sent.shift();
        if (way !== '-') boxes.push(box);
        return way === '!' ? { success: true, data: `${box} in` } : lost;
      },
      // A sign without an entry, such as "!", and a list that has run out both give a look that
      // works.
      look: async () => lookings[asked.shift() ?? ''] ?? { success: true, data: [...boxes] },
      // A missing box gives false, so the work counts as not done. For a box "a" that is there, "a
      // seen" becomes the data of the result.
      isDone: ({ data }) => data?.includes(box) && `${box} seen`,
    });
  return { boxes, put };
}

// The columns are name, answers, looks, presses, what is said and the boxes held; 1 stands for the
// network error text. With "-!" and "~~" the first press loses its write and is told "busy"; the
// second is refused another look, so it writes and gets "a in". All rows share the place "room",
// so each has to end with a settled press, or the next row would begin with a look.
test.each([
  ['an answer', '!', '', ['a'], ['a in'], 'a'],
  ['one that got lost after the work', '?', '', ['a'], ['a seen'], 'a'],
  ['one that never arrived, and a second press', '-!', '', ['a', 'a'], ['failed', 'a in'], 'a'],
  ['a line that is down for a while after the work', '?', '--!', ['a', 'a', 'a'], [1, 1, 'a seen'], 'a'],
  ['a line that is down for a while before the work', '-!', '-!', ['a', 'a'], [1, 'a in'], 'a'],
  ['a gateway that is busy for a moment after the work', '?', '~', ['a', 'a'], ['busy', 'a seen'], 'a'],
  ['a look that is always refused', '-!', '~~', ['a', 'a'], ['busy', 'a in'], 'a'],
  ['other work in between, after which nobody can tell', '?!!', '-', ['a', 'b', 'a'], [1, 'b in', 'a in'], 'aba'],
])('a writing call with %s', async (_, answers, looks, presses, expected, held) => {
  const { boxes, put } = storeRoom(answers, looks);
  const said: unknown[] = [];
  for (const box of presses) {
    const { success, data, resCodeToMessage } = await put(box);
    said.push(success ? data : resCodeToMessage);
  }
  expect(said).toEqual(expected.map((text) => (text === 1 ? t('networkError') : text)));
  // Order and repeats count: a second write after "?" would leave "aa" instead of "a".
  expect(boxes.join('')).toBe(held);
});

test('nobody changes a form while it is sent after a look', async () => {
  const covered: boolean[] = [];
  const put = () =>
    KivLoading.during(() =>
      writeOnce({
        place: 'form',
        write: async () => {
          covered.push(KivLoading.isLoading());
          return lost;
        },
        // A failed call ends the mask.
        look: async () => (covered.length === 1 && !looks++ ? lost : { success: true }),
        // Never done, so the second press, whose look succeeds, has to write again and adds the
        // second entry to `covered`.
        isDone: () => false,
      }),
    );
  let looks = 0;
  await put();
  await put();
  expect(covered).toEqual([true, true]);
});
