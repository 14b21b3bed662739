/*
 * Checks where the button for a found code lands on the screen, for pictures that cover it with
 * some overhang and for devices held at several angles. The expected places are written as sums,
 * so each shows its scale, half a button and overhang.
 */
import { expect, it } from 'vitest';
import { onSystem } from '#/../tests/onSystem';

const phone = { width: 400, height: 800 };
/** Its middle is at 30, 50. */
const frame = { x: 10, y: 30, width: 40, height: 40 };

// 2 is the scale and 20 half the button. In the first row 400 / 200 = 2 beats 800 / 500 = 1.6, so
// the picture becomes 1000 high and 100 of it lie above the screen.
it.each([
  // As wide as the screen, and 200 higher than it.
  ['android', 0, { width: 200, height: 500 }, { top: 50 * 2 - 20 - 100, left: 30 * 2 - 20 }],
  // As high as the screen, and 200 wider than it.
  ['android', 0, { width: 300, height: 400 }, { top: 50 * 2 - 20, left: 30 * 2 - 20 - 100 }],
  ['android', 90, { width: 500, height: 200 }, { top: 30 * 2 - 20 - 100, right: 50 * 2 - 20 }],
  ['android', -90, { width: 500, height: 200 }, { bottom: 30 * 2 - 20 - 100, left: 50 * 2 - 20 }],
  ['android', 180, { width: 200, height: 400 }, { bottom: 50 * 2 - 20, right: 30 * 2 - 20 }],
  ['android', 45, { width: 200, height: 400 }, { top: 50 * 2 - 20, left: 30 * 2 - 20 }],
  ['ios', 0, { width: 400, height: 200 }, { top: 30 * 2 - 20, right: 50 * 2 - 20 }],
] as const)(
  'on %s, held at %i degrees, a button stands on the code of a picture %o',
  async (os, rotation, picture, place) => {
    // Imported for each case, since the module takes `isANDROID` as a fixed value and not as an
    // argument.
    const { placementOf, handlePositionStyle } = await onSystem(os, () => import('./pickPlaces'));
    expect(handlePositionStyle(frame, placementOf(picture, phone, rotation))).toEqual({
      position: 'absolute',
      ...place,
    });
  },
);

it('covers a tablet that lies on its side', async () => {
  const { placementOf } = await onSystem('android', () => import('./pickPlaces'));
  const tablet = { width: 1200, height: 800 };
  // 1200 / 600 and 800 / 400 are both 2, so nothing hangs over.
  expect(placementOf({ width: 600, height: 400 }, tablet, 0)).toEqual({
    scale: 2,
    rotation: 0,
    offset: { x: 0, y: 0 },
  });
});
