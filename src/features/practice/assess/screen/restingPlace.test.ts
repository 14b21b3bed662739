/*
 * Checks at which side and height the released floating button comes to rest.
 */
import { expect, it } from 'vitest';
import { restingPlace } from './restingPlace';

const screen = { width: 400, height: 800, statusBarHeight: 20, bottomBarHeight: 30 };

// With the button 124 wide, x 138 puts its centre at 200, exactly half of 400, which still counts
// as left.
it.each([
  ['its centre right in the middle', { x: 138, y: 300 }, { x: 0, y: 300 }],
  ['a little further right', { x: 139, y: 300 }, { x: 276, y: 300 }],
  ['above the status bar', { x: -40, y: -5 }, { x: 0, y: 28 }],
  ['over the bottom bar', { x: 390, y: 790 }, { x: 276, y: 714 }],
])('rests at the side when it is let go with %s', (_, from, to) => expect(restingPlace(from, screen)).toEqual(to));
