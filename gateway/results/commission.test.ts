/*
 * Plays the commission functions through from the photo of a card to the pay-out. Helpers build
 * photos that the card readers can decode and file an identity with the ids they return; the tests
 * then follow the states of filings and pay-outs. The clock is set by hand where a review has to
 * take its time.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { functions } from '../core/functions';
import { qrPicture } from '../core/qrPicture';
import { openStore } from '../core/store';
import type { Answer } from '../core/types';
import { menuGroupsOf } from '../permissions/data/menus';
import { idCardOf } from '../session/data/idCards';
import { readBankCard, readIdCard } from './cardReading';
import { type DemoCard, demoCards } from './data/demoCards';

// Tests file under the same pin and expect no earlier filing, so each needs a newly opened store.
beforeEach(() => openStore());

const call = { functionId: '', pin: 'lin_xia', tenant: 'F0', language: 'zh_CN' };
/**
 * Calls a function by the end of its id. An unknown name gives undefined instead of throwing, and
 * shows up only in the expectation.
 */
const ask = async <T>(name: string, params: object = {}, pin = call.pin) =>
  (await functions[`app.commission.${name}`]?.(params, { ...call, pin })) as Answer & { data: T };

/**
 * Packs the picture as `cardIn` unpacks it: JSON with the base64 image in the form field `body`.
 */
function photoOf(card: DemoCard): Request {
  const body = JSON.stringify({ imageBase64: qrPicture(demoCards[card]) });
  return new Request('https://selvo.example/', { method: 'POST', body: new URLSearchParams({ body }).toString() });
}
const read = async (card: DemoCard, pin = call.pin) =>
  (await readIdCard(photoOf(card), pin)) as Answer & { data: { imageId: string } };

/**
 * Reads both sides anew for each filing, so the photo ids belong to the filing pin. The index
 * serves as file type: 0 for the front, 1 for the back. `person` is spread last to replace single
 * fields of the matching card.
 */
async function fileAs(person: object) {
  const sides = [await read('front'), await read('back')];
  const memberProtocolDTOList = sides.map(({ data: { imageId } }, fileType) => ({ fileType, imageId, fileName: 'x' }));
  const { name, idNum: certificateNo, birth: birthDate, address } = idCardOf(call.pin);
  return ask('identity.file', { name, certificateNo, birthDate, address, memberProtocolDTOList, ...person });
}
/**
 * Undefined as long as nothing has been filed.
 */
const status = async () => {
  const { data } = await ask<{ data: { status: number }[] }>('identity.query');
  return data.data[0]?.status;
};

it('reads cards by their codes, each for who shows it', async () => {
  expect(await read('front')).toMatchObject({ data: { name: '林夏', idNum: '330108199603120022' } });
  expect(await read('front', 'zhou_yuan')).toMatchObject({ data: { name: '周远' } });
  expect(await read('other')).toMatchObject({ data: { name: '王小明' } });
  expect(await read('blurred')).toMatchObject({ success: false, code: '2010031' });
  expect(await readBankCard(photoOf('front'))).toMatchObject({ success: false });
});

// Data that match the card end in 0, a number that differs from it in 1.
it.each([
  [{}, 0],
  [{ certificateNo: '330108199603120999' }, 1],
])('reviews a filing: %j ends in state %i', async (person, end) => {
  // Fakes the date alone; real timers keep running, so awaited work is not held up.
  vi.useFakeTimers({ now: new Date(2026, 5, 1), toFake: ['Date'] });
  expect(await status()).toBeUndefined();
  expect(await fileAs(person)).toEqual({});
  // Array elements are evaluated in order, so the state is read before the second filing is tried.
  // That one is refused while the first is in state 2.
  expect([await status(), (await fileAs({})).success]).toEqual([2, false]);
  // One minute later by the clock. No timer has to fire for the state to change.
  vi.setSystemTime(new Date(2026, 5, 1, 0, 1));
  expect(await status()).toBe(end);
});

it('asks for new photos where it has not read those of the filing', async () => {
  // The photo was read properly, but for another pin, which is what the refusal rests on.
  const stolen = await read('front', 'zhou_yuan');
  const memberProtocolDTOList = [{ fileType: 0, fileName: 'x', imageId: stolen.data.imageId }];
  expect(await ask('identity.file', { memberProtocolDTOList })).toMatchObject({ success: false, code: '-19' });
});

it('pays out again once a returned pay-out has another account, and grants Hong Kong no menu for it', async () => {
  const states = async (pin = 'zhou_yuan') =>
    (await ask<{ state: number }[]>('payOut.list', {}, pin)).data.map(({ state }) => state);
  // State 2 marks the returned pay-out; its position is kept to find the same one again after the
  // change.
  const at = (await states()).indexOf(2);
  const { data } = await ask<{ requestId: string }[]>('payOut.list', {}, 'zhou_yuan');
  const change = { requestId: data[at]?.requestId, bankCardNo: '62' };
  expect((await ask('payOut.changeAccount', change, 'zhou_yuan')).success).toBeUndefined();
  expect((await states())[at]).toBe(0);
  // The same change is refused now, since the pay-out has left state 2.
  expect((await ask('payOut.changeAccount', change, 'zhou_yuan')).success).toBe(false);
  // Saving an account, without naming any pay-out, also leaves none in state 2.
  await ask('account.save', { bankCardNo: '62' }, 'jiang_yifan');
  expect(await states('jiang_yifan')).not.toContain(2);

  const hasMenu = (tenantId: string) =>
    menuGroupsOf({ tenantId, role: 'manager', shopId: 1001 }, false)
      .flatMap(({ menuList }) => menuList)
      .some((menu) => menu?.menuRouter === 'IdentityAuthentication');
  // Role and shop are the same in both calls, so the tenant alone makes the difference.
  expect([hasMenu('F0'), hasMenu('T4')]).toEqual([true, false]);
});
