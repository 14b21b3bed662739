/*
 * Runs the region effects against faked answers. Each faked area is named after the id it was
 * asked with, so a name in the store shows which question filled that list. A whole chain, a
 * choice that cuts into one and two rival questions are tried.
 */
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';

const AREAS = 'app.cart.area.getChildAreaList';
interface Asked {
  body: { areaId: number | string };
}
const areaBelow = ({ body }: Asked) => ({ data: [{ areaId: `${body.areaId}1`, name: `below ${body.areaId}` }] });

it('loads all levels of an address, then tells the open picker', async () => {
  const app = freshApp({ answers: { [AREAS]: areaBelow } });
  const params = { provinceId: 33, cityId: 3301, countyId: 330108 };
  const callBack = vi.fn();
  await app.dispatch({ type: 'address/getProvinceInfo', params, isGetCityInfo: true, isNeedInit: true, callBack });
  // The dispatch settles once the provinces are in, as the lower levels go on unawaited; the
  // street step sets this flag last.
  await vi.waitFor(() => expect(app.getState().address.isNeedInit).toBe(true));
  const { province, city, area, street } = app.getState().address;
  expect([province, city, area, street].map(([first]) => first?.name)).toEqual([
    'below 4744',
    'below 33',
    'below 3301',
    'below 330108',
  ]);
  // Each level takes the callback out of what it hands on, so only the first level runs it.
  expect(callBack).toHaveBeenCalledExactlyOnceWith(province);
});

it('follows a choice that is made while the levels of an address load', async () => {
  const app = freshApp({ answers: { [AREAS]: areaBelow } });
  const params = { provinceId: 33, cityId: 3301, countyId: 330108 };
  const callBack = vi.fn();
  // Asking for cities again replaces the question of all three lower levels, so the running chain
  // finds its own outdated at the counties.
  const choose = () => void app.dispatch({ type: 'address/getCityInfo', params: { provinceId: 31 }, callBack });
  await app.dispatch({
    type: 'address/getCityInfo',
    params,
    isGetCityInfo: true,
    isNeedInit: true,
    callBack: choose,
  });
  await vi.waitFor(() => expect(callBack).toHaveBeenCalled());
  // Gives the outdated chain time to store counties or set the flag, if it wrongly went on.
  await new Promise((done) => setTimeout(done, 50));
  const { city, area, isNeedInit } = app.getState().address;
  expect([city[0]?.name, area, isNeedInit]).toEqual(['below 31', [], false]);
});

it('keeps the cities of the province that was asked for last', async () => {
  const app = freshApp({ answers: { [AREAS]: areaBelow } });
  const callBack = vi.fn();
  await Promise.all([
    app.dispatch({ type: 'address/getCityInfo', params: { provinceId: 33 }, callBack }),
    app.dispatch({ type: 'address/getCityInfo', params: { provinceId: 31 } }),
  ]);
  expect(app.getState().address.city[0]?.name).toBe('below 31');
  expect(callBack).not.toHaveBeenCalled();
});
