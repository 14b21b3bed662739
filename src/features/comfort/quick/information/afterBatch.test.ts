import { expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { Actions } from '#/shell/Actions';
import { toHome } from './afterBatch';

const CART = 'ProductCartForQuick';

test.each([
  ['of its own leads to the home', undefined, ['Home', 'SmartComfortHome']],
  ['of a message leads back to what lay below its cart', CART, ['Home', 'SmartComfortHome', 'ProductCart', 'Messages']],
])('the end of a quick sale %s', (_, pageRoute, left) => {
  freshApp();
  const open = playRouter('Home', 'SmartComfortHome', 'ProductCart', 'Messages', CART, 'InformationFill');
  const routes = () => open.map((routeName) => ({ routeName, params: routeName === CART ? { pageRoute } : {} }));
  Object.assign(Actions.action ?? {}, { getCurrentRoutes: routes });
  toHome();
  expect(open).toEqual(left);
});
