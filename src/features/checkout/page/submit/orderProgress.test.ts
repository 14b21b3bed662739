/*
 * Checks the states an order passes through, from the press to its end or its handover to a later
 * page. The tests hold work open or nest one run in another, to see what is reported meanwhile and
 * that nothing runs twice.
 */
import { expect, it, test } from 'vitest';
import { orderProgress } from './orderProgress';

type OrderProgress = ReturnType<typeof orderProgress>;
/**
 * Flags that are off drop out and the rest keep this order, which the expected lists have to
 * follow.
 */
const stateOf = (progress: OrderProgress) =>
  [progress.isPressed() && 'pressed', progress.isUnderWay() && 'under way', progress.isThrough() && 'through'].filter(
    Boolean,
  );

test.each<[string, (progress: OrderProgress) => void, string[], string[]]>([
  ['has failed', () => {}, ['under way'], []],
  ['has gone on', (progress) => progress.goOn(), ['under way', 'through'], ['through']],
  [
    'could not go on after all',
    (progress) => {
      progress.goOn();
      progress.stay();
    },
    ['under way'],
    [],
  ],
  ['has gone on below another page', (progress) => progress.waitFor(() => {}), ['through'], ['through']],
])('an order that %s', async (_, play, during, after) => {
  const progress = orderProgress();
  progress.press();
  let end = () => {};
  // The run has to start its work at once: that is what puts the real resolver into end. Otherwise
  // end() would do nothing and awaiting work would hang.
  const work = progress.run(() => new Promise((done) => (end = done)));
  play(progress);
  expect(stateOf(progress)).toEqual(during);
  end();
  await work;
  expect(stateOf(progress)).toEqual(after);
});

it('is not made a second time meanwhile', async () => {
  const progress = orderProgress();
  const made: string[] = [];
  await progress.run(async () => {
    made.push('first');
    // The inner run must settle without doing its work. If it waited for the outer one, both would
    // wait forever.
    await progress.run(async () => void made.push('second'));
  });
  expect(made).toEqual(['first']);
});

it('is sent once staff are back, and only once', async () => {
  const progress = orderProgress();
  const sent: string[] = [];
  const send = async () => void sent.push('sent');
  // The first run ends with the sending merely stored. The first comeBack starts it, and the
  // second must find nothing left.
  await progress.run(async () => progress.waitFor(() => void progress.run(send)));
  progress.comeBack();
  progress.comeBack();
  expect(sent).toEqual(['sent']);
});
