/*
 * Checks the panel against a faked area service: which region it opens on, and in what order its
 * owner is called.
 */
import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { type AddressRegion, KivAddressPannel } from './KivAddressPannel';

const names: Record<string, string[]> = {
  4744: ['浙江省', '上海市'],
  1: ['杭州市'],
  2: ['上海城区'],
  11: ['西湖区'],
  21: ['黄浦区'],
};
/**
 * Provinces get the ids 1 and 2; below them, a 1 is appended to the parent's id, so 2 leads to 21
 * and then 211. Nothing is listed under 211, hence the town "0" expected at the end.
 */
const areas = (areaId: string | number) =>
  (names[areaId] ?? []).map((name, at) => ({ areaId: areaId === 4744 ? at + 1 : Number(`${areaId}1`), name }));

it('opens on the region of an address, and closes before its owner hears of another', async () => {
  const app = freshApp({
    answers: { 'app.cart.area.getChildAreaList': ({ body }) => ({ data: areas((body as { areaId: number }).areaId) }) },
  });
  // Another page has loaded the cities of another province.
  app.dispatch({ type: 'address/setProvince', province: areas(4744) });
  app.dispatch({ type: 'address/setCity', city: areas(2) });
  // Both callbacks write to one list, so the test also proves their order.
  const heard: Array<AddressRegion | 'closed'> = [];
  const panel = (visible: boolean) => (
    <KivAddressPannel
      visible={visible}
      selectAddress={{ provinceId: 1, cityId: 11, countyId: 111, townId: '0' }}
      onClose={() => heard.push('closed')}
      changeAddress={(address) => heard.push(address)}
    />
  );
  const { rerender } = render(panel(false));
  rerender(panel(true));
  expect((await screen.findByRole('radio', { name: '西湖区' })).ariaChecked).toBe('true');
  // This city belongs to province 2, while the address lies in province 1.
  expect(screen.queryByText('上海城区')).toBeNull();
  await press('浙江省');
  await press('上海市');
  await press('上海城区');
  await press('黄浦区');
  expect(heard).toEqual([
    'closed',
    {
      provinceId: '2',
      provinceName: '上海市',
      cityId: '21',
      cityName: '上海城区',
      countyId: '211',
      countyName: '黄浦区',
      townId: '0',
      townName: '',
    },
  ]);
});
