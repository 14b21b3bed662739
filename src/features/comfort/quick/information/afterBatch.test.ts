/*
 * Checks which pages are left once toHome or toCart has run for a quick sale that was opened from
 * a message. The array that playRouter returns is read again at the end, so it has to follow the
 * pages as they open and close.
 */
import { expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { interruptSale } from '#/features/session/waitingSales';
import { Actions } from '#/shell/Actions';
import type { RouteName } from '#/shell/feature';
import { toCart, toHome } from './afterBatch';

const sale: readonly RouteName[] = ['ProductCartForQuick', 'InformationFill'];

// With another sale waiting, its cart is in the stack twice, and only the upper one may go.
test.each([
  ['the end', 'the home', [], toHome, ['HomeView', 'SmartComfortHome']],
  ['the end', 'what lay below it', sale, toHome, ['HomeView', 'SmartComfortHome', ...sale, 'MessageCenter']],
  [
    'the way to more goods',
    'its own cart',
    sale,
    () => toCart(),
    ['HomeView', 'SmartComfortHome', ...sale, 'MessageCenter', 'ProductCartForQuick'],
  ],
])('%s of a quick sale that a message has opened leads to %s', (_, __, waiting, go, left) => {
  freshApp();
  const open = playRouter('HomeView', 'SmartComfortHome', ...waiting);
  interruptSale();
  for (const routeName of ['MessageCenter', ...sale] as RouteName[]) Actions.push({ routeName } as never);
  go();
  expect(open).toEqual(left);
});
