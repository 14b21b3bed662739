/*
 * Renders the address page against a fresh app whose backend calls are answered from a table keyed
 * by function id, then works it as a user would. The shared `open` gives a test the store, its
 * dispatch and `sent`, which lists the recorded calls of one function. `paste` runs the
 * recognition, and `changeCallBack` stands for the page's opener. The tests compare what was sent,
 * what the fields show and what the opener was given.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { pause, press } from '#/../tests/press';
import { Global } from '#/shell/Global';
import AddCustomerAddressView from './AddCustomerAddressView';

const AREAS = 'app.cart.area.getChildAreaList';
const INSERT = 'app.cart.address.insertAddress';
const UPDATE = 'app.cart.address.updateAddress';
const READ = 'app.ai.address';
const CHECK = 'app.sch.stagingBatch.check';

/**
 * Keyed by the parent's id: 4744 leads to the province 1, that to the city 11 and that to the
 * county 111. A parent that is not listed, such as 111, is answered with an empty list.
 */
const areas: Record<string, object[]> = {
  4744: [{ areaId: 1, name: '浙江省' }],
  1: [{ areaId: 11, name: '杭州市' }],
  11: [{ areaId: 111, name: '滨江区' }],
};
const shopInfo = { storeAddressProvince: '9', storeAddressProvinceName: '门店省', storeAddressDetail: '门店路 1 号' };
/**
 * The phone has 13 digits, two more than the form keeps of a pasted number, and the region is a
 * province alone, which is enough to save.
 */
const pasted = { provinceId: 1, provinceName: '浙江省', name: '苏晚', phone: '1390000010199', addressDetail: '江晖路' };

const changeCallBack = vi.fn();
// The mock is shared by the whole module, so calls left from one test would spoil the counts of
// the next.
beforeEach(() => changeCallBack.mockClear());

/**
 * A test's own answers are spread last and so replace the usual ones. It returns only once the
 * provinces requested on mounting are in the store, so that they do not arrive in the middle of a
 * test.
 */
async function open(props: ComponentProps<typeof AddCustomerAddressView> = {}, answers: Fresh['answers'] = {}) {
  const app = freshApp({
    answers: {
      [AREAS]: ({ body }: { body: { areaId: string } }) => ({ data: areas[body.areaId] ?? [] }),
      [INSERT]: (address: object) => ({ data: [{ ...address, addressId: '7' }] }),
      [UPDATE]: (address: object) => ({ data: [address] }),
      [READ]: { data: pasted },
      ...answers,
    },
  });
  app.dispatch({ type: 'Common/updateState', payload: { shopInfo, currentCpin: 'su_wan' } });
  render(<AddCustomerAddressView changeCallBack={changeCallBack} {...props} />);
  await vi.waitFor(() => expect(app.getState().address.province).toHaveLength(1));
  const sent = (functionId: string) => app.calls.filter((call) => call.functionId === functionId);
  return { ...app, sent };
}

const field = (name: string) => screen.getByRole<HTMLInputElement>('textbox', { name });
const fill = (name: string, text: string) => fireEvent.change(field(name), { target: { value: text } });
const shown = () => ['收货人', '手机号', '详细地址'].map((name) => field(name).value);

const BOX = '粘贴姓名、手机号和地址，可自动填写';
const TEXT = '苏晚 1390000010199 浙江省江晖路';

/**
 * Waits for the box to be emptied, which takes a successful reading. A test whose text can't be
 * read has to press the button itself.
 */
async function paste(): Promise<void> {
  fill(BOX, TEXT);
  await press('识别');
  await vi.waitFor(() => expect(field(BOX).value).toBe(''));
}

it('fills itself in from a pasted text, and hands over the kept address once', async () => {
  // Set when the insert is called and run after both presses, so the second press falls while the
  // first save is still waiting.
  let answer = () => {};
  const insert = (address: object) =>
    new Promise<object>((done) => {
      answer = () => done({ data: [{ ...address, addressId: '7' }] });
    });
  const { sent, getState } = await open({}, { [INSERT]: insert });
  await paste();
  expect(shown()).toEqual(['苏晚', '13900000101', '江晖路']);
  await press('保存');
  await press('保存');
  answer();
  await vi.waitFor(() => expect(changeCallBack).toHaveBeenCalledOnce());
  const [address, isNew] = changeCallBack.mock.calls[0] ?? [];
  expect([address.addressId, isNew, sent(INSERT).length]).toEqual(['7', true, 1]);
  expect(getState().address.useAddress).toEqual(address);
});

it('keeps what is there when nothing can be read', async () => {
  await open({}, { [READ]: { data: { name: '苏晚' } } });
  fill('收货人', '陆尘');
  fill(BOX, TEXT);
  await press('识别');
  await pause();
  expect([...shown(), field(BOX).value]).toEqual(['陆尘', '', '', TEXT]);
});

it('says what is wrong with a pasted phone number', async () => {
  await open({}, { [READ]: { data: { ...pasted, phone: '61230101' } } });
  await paste();
  expect(screen.getByRole('alert').textContent).toContain('手机号格式不正确');
});

it('delivers to the store, and takes only the person from a pasted text then', async () => {
  const { sent } = await open({ shipmentType: 0 });
  await paste();
  expect(shown()).toEqual(['苏晚', '13900000101', '门店路 1 号']);
  expect(screen.queryByRole('button', { name: /所在地区/ })).toBeNull();
  await press('保存');
  await vi.waitFor(() => expect(sent(INSERT)[0]?.params).toMatchObject({ provinceId: '9', provinceName: '门店省' }));
  // The form behind the store's address never received the pasted street, since recognition leaves
  // it out in this mode.
  fireEvent.click(screen.getByRole('switch'));
  expect(field('详细地址').value).toBe('');
});

it('has what was typed again when it is not to go to the store after all', async () => {
  await open();
  await paste();
  fireEvent.click(screen.getByRole('switch'));
  expect(field('详细地址').value).toBe('门店路 1 号');
  fireEvent.click(screen.getByRole('switch'));
  expect(field('详细地址').value).toBe('江晖路');
  // `getByRole` throws when there is no match, so this line is an assertion: the region is back
  // and can be pressed.
  screen.getByRole('button', { name: /所在地区.*浙江省/ });
});

it('changes an address that was kept, but refused for the quick sale, and leaves it in the list', async () => {
  let isRefused = true;
  // The insert succeeds while the check refuses, so the form holds id 7 from then on and the
  // second press sends an update, not another insert.
  const { sent, dispatch, getState } = await open({}, { [CHECK]: () => ({ success: !isRefused }) });
  dispatch({ type: 'Common/setSalesScene', salesScene: 'quickSales' });
  dispatch({ type: 'address/setQuestion', question: { pin: 'su_wan', status: 'loaded' } });
  await paste();
  await press('保存');
  await vi.waitFor(() => expect(sent(CHECK)).toHaveLength(1));
  await act(async () => {});
  expect(changeCallBack).not.toHaveBeenCalled();
  isRefused = false;
  await press('保存');
  await vi.waitFor(() => expect(changeCallBack).toHaveBeenCalledOnce());
  expect([sent(INSERT).length, sent(UPDATE).map(({ params }) => params.addressId)]).toEqual([1, ['7']]);
  expect(getState().address.address.map(({ addressId }) => addressId)).toEqual(['7']);
});

it('tells no change from the address that it changes, and sends it again when its answer is lost', async () => {
  const region = { provinceId: 1, cityId: 11, countyId: 111, provinceName: '', cityName: '', countyName: '' };
  const old = { ...region, addressId: '7', name: '苏晚', mobile: '139****0101', addressDetail: '江晖路' };
  const editAddress = { ...old, townId: 2, townName: '长河街道' };
  // The first two updates fail (2 and 1 are above 0) and the third is answered. The first press
  // alone accounts for both lost ones.
  let lost = 2;
  const update = (address: object) => (lost-- > 0 ? Promise.reject(new Error('offline')) : { data: [address] });
  const answers = { [UPDATE]: update, 'app.cart.address.queryAddress': { data: { addressList: [old] } } };
  const { sent } = await open({ editAddress }, answers);
  await press('保存');
  await vi.waitFor(() => expect(sent(UPDATE)).toHaveLength(2));
  await pause();
  expect(changeCallBack).not.toHaveBeenCalled();
  // A press may fall while the earlier save is still busy and then does nothing, so pressing is
  // repeated until one gets through.
  await vi.waitFor(async () => {
    await press('保存');
    expect(changeCallBack).toHaveBeenCalledOnce();
  });
  expect(changeCallBack.mock.calls[0]?.[0]).toMatchObject({ addressId: '7', townId: 2 });
});

it('says that a customer has no room for another address, and keeps what was typed', async () => {
  await open({}, { [INSERT]: { success: false, code: 'F001', message: 'full' } });
  await paste();
  await press('保存');
  await pause();
  expect([shown()[0], changeCallBack.mock.calls]).toEqual(['苏晚', []]);
});

it('sends no name with pictures in it', async () => {
  const { sent } = await open();
  await paste();
  fill('收货人', '苏晚😀');
  await press('保存');
  expect(sent(INSERT)).toEqual([]);
});

it('gives the address to nobody when the next customer is served by then', async () => {
  let answer = (_: object) => {};
  const { dispatch, getState } = await open(
    {},
    {
      [INSERT]: () =>
        new Promise((done) => {
          answer = done;
        }),
    },
  );
  await paste();
  await press('保存');
  dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'lu_chen' });
  // `act` lets what follows the late answer finish before the store and the callback are compared.
  await act(async () => answer({ data: [{ addressId: '7' }] }));
  expect([getState().address.useAddress, changeCallBack.mock.calls]).toEqual([{}, []]);
});

it('begins with the phone numbers of Hong Kong there, and with those of a known address', async () => {
  const open = (editAddress?: object) => {
    // The tenant has to be set before rendering, as the form reads it once for its first state. An
    // area code on the address goes before the tenant's, hence +86 in the second case.
    Global.identityInfo.currTenant = 'T4';
    const { unmount } = render(<AddCustomerAddressView editAddress={editAddress as never} />);
    const code = screen.getByRole('button', { name: /\+/ }).textContent;
    unmount();
    return code;
  };
  freshApp();
  expect([open(), open({ areaCode: '0086' })]).toEqual(['+852', '+86']);
});
