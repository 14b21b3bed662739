/*
 * Runs the identity model in a fresh app whose service answers are given by each test, and checks
 * the resulting state, the requests sent and the messages shown. Many tests hold an answer back or
 * act before awaiting it, because the rules at stake are about timing: late answers must not
 * overwrite input, newer answers or the state of another user.
 */
import { expect, it, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { KivLoading } from '#/components/dialog/KivLoading';
import { KivToast } from '#/components/dialog/KivToast';
import { noRegion } from './identityModel';
import { reloadIdentity } from './ownIdentity';

const QUERY = 'app.commission.identity.query';
const DEPARTMENT = 'app.dept.queryByOutBussiness';
const ID_CARD = '/gateway/upload/ocr/idCard';
const BANK_CARD = '/gateway/upload/ocr/BankCard';

/**
 * The status is a text here on purpose: the tests expect it in the state as the number 0.
 */
const record = {
  status: '0',
  name: '林夏',
  certificateNo: '33',
  bankCardNo: '62',
  provinceName: '浙江省',
  provinceCode: '33',
};
const answerOf = (...records: object[]) => ({ data: { data: records } });

/**
 * Signs a user in before anything is asked, since the requests depend on shop and department.
 * Answers passed in replace the defaults of the same name.
 */
function openApp(answers: Fresh['answers'] = {}, userInfo: object = {}) {
  const app = freshApp({ answers: { [QUERY]: answerOf(record), [DEPARTMENT]: { data: {} }, ...answers } });
  const signIn = (user: object) => app.dispatch({ type: 'Common/updateState', payload: { userInfo: user } });
  signIn({ pin: 'lin_xia', shopId: 1001, deptCode: 'D01', ...userInfo });
  const said = vi.spyOn(KivToast, 'showString');
  const ask = () => app.dispatch({ type: 'IdentityAuthentication/getPromotionInfo', payload: {} });
  const form = () => app.getState().IdentityAuthentication;
  return { ...app, signIn, said, ask, form };
}

const shop = (code: string) => ({ deptType: 'SHOP', code });
// Of several departments the last one of type SHOP counts, here S2. Without a list, or when the
// look-up is refused, the user's own deptCode D01 is used. Without a shopId the list of shops is
// null, not an empty array.
it.each([
  [{}, { data: { deptHeadInfoDTOList: [shop('S1'), { deptType: 'REGION', code: 'R' }, shop('S2')] } }, 'S2', [1001]],
  [{}, { data: {} }, 'D01', [1001]],
  [{}, { success: false, message: '门店不存在' }, 'D01', [1001]],
  [{ shopId: null }, undefined, 'D01', null],
])('asks for the department of the store: %j, %j', async (user, department, code, shopIdList) => {
  // An undefined department falls through to the default answers, so the look-up still has
  // something to return.
  const { ask, calls, said } = openApp(department && { [DEPARTMENT]: department }, user);
  expect(await ask()).toMatchObject({ status: 0, bankCardNo: '62' });
  expect(calls.find(({ functionId }) => functionId === QUERY)?.params).toEqual({ storeCodeList: [code], shopIdList });
  // A refused department look-up is reported with the service's words, though the question itself
  // goes on.
  expect(said.mock.calls.map(([text]) => text)).toEqual(department && 'message' in department ? ['门店不存在'] : []);
});

// An empty list is a successful answer: the outcome is "done" and the record is empty, which
// differs from a failed look-up.
it('counts who has filed nothing as not authenticated', async () => {
  const { ask, form } = openApp({ [QUERY]: answerOf() });
  expect(await ask()).toEqual({});
  expect(form()).toMatchObject({ outcome: 'done', bankCardFlag: '未认证', selectedCity: { name: '', code: '' } });
  expect(form().promotionInfo).toEqual({});
});

it('leaves alone what was entered before an answer arrives, and takes its state', async () => {
  const { ask, form, dispatch } = openApp();
  const asking = ask();
  const currentManInfo = { name: '林夏', certificateNo: '44' };
  // Dispatched while the answer is pending. It marks only the person as entered, so the account is
  // still taken from the record.
  dispatch({ type: 'IdentityAuthentication/setCurrentManInfo', currentManInfo });
  await asking;
  expect(form()).toMatchObject({ currentManInfo, promotionInfo: { status: 0 }, bankInfo: { bankCardNo: '62' } });
  // Beginning anew drops the entered "44" and returns to the "33" on file.
  dispatch({ type: 'IdentityAuthentication/beginPerson' });
  expect(form().currentManInfo.certificateNo).toBe('33');
});

it("doesn't bring back a region that was cleared before an answer arrives", async () => {
  const { ask, form, dispatch } = openApp();
  const asking = ask();
  // Clearing counts as entering too. Without that mark the record would put its own province back.
  dispatch({ type: 'IdentityAuthentication/setSelectedProvince', selectedProvince: noRegion });
  await asking;
  expect(form()).toMatchObject({ selectedProvince: noRegion, promotionInfo: { status: 0 } });
});

it('lets the newest question decide on the state', async () => {
  const answers: Array<(answer: object) => void> = [];
  const { ask, form } = openApp({ [QUERY]: () => new Promise<object>((resolve) => answers.push(resolve)) });
  const asking = [ask(), ask()];
  // The request carries the department's code, so it leaves only after that look-up; both must be
  // out before they can be answered in reverse.
  await vi.waitFor(() => expect(answers).toHaveLength(2));
  answers[1]?.(answerOf({ status: 2 }));
  await asking[1];
  // The older question is answered last, and its 3 must not replace the 2.
  answers[0]?.(answerOf({ status: 3 }));
  await asking[0];
  expect(form().promotionInfo.status).toBe(2);
});

it('takes nothing for known after a filing until the look-up succeeds', async () => {
  let answer: object = answerOf({ status: 3 });
  const { ask, form, said } = openApp({ [QUERY]: () => answer });
  await ask();
  answer = { success: false, message: '网络繁忙' };
  reloadIdentity();
  // Checked without waiting: the old record has to be marked as outdated at once, not when the new
  // answer arrives.
  expect(form().outcome).toBe('outdated');
  await vi.waitFor(() => expect(form().outcome).toBe('failed'));
  // The look-up after a filing runs in the background, so its failure shows in the outcome only.
  expect(said).not.toHaveBeenCalled();
});

it('keeps nothing for the next colleague, and no answer that was asked for before', async () => {
  const { ask, form, signIn, dispatch } = openApp();
  await ask();
  dispatch({ type: 'IdentityAuthentication/setAgreementRead', isRead: true });
  // Left pending across the change of user; its answer must resolve to undefined and store
  // nothing.
  const asking = ask();
  signIn({ pin: 'zhou_yuan', shopId: 1001 });
  expect([form().isRead, form().promotionInfo, form().bankInfo]).toEqual([false, {}, {}]);
  expect(await asking).toBeUndefined();
  expect(form().promotionInfo).toEqual({});
});

const front = { idNum: '44', name: '周远', birth: '19950313', address: '晴川里', imageId: 'new' };
// Columns: side asked for, answer, imageId expected afterwards, message expected. A successful
// answer that holds the other side's fields is refused although it has an imageId. The error code
// comes once as a number and once as a text, and both must lead to the same words.
it.each([
  ['FRONT', { data: front }, 'new', undefined],
  ['FRONT', { data: { authority: '公安局', imageId: 'new' } }, undefined, /^未识别到人像面/],
  ['FRONT', { success: false, code: 2010031 }, undefined, /^未能识别身份证/],
  ['BACK', { success: false, code: '2010031' }, undefined, /^未能识别身份证/],
  ['BACK', { data: front }, undefined, /^未识别到国徽面/],
  ['BACK', { data: { authority: '公安局', imageId: 'new' } }, 'new', undefined],
] as const)('reads the side %s from %j, in place of an earlier photo', async (cardSide, answer, imageId, words) => {
  const { form, dispatch, calls, said } = openApp({ [ID_CARD]: answer });
  dispatch({ type: 'IdentityAuthentication/setIdCardfrontImg', idCardfrontImg: 'photo' });
  dispatch({ type: 'IdentityAuthentication/setIdCardBackImg', idCardBackImg: 'photo' });
  // Both sides start with an earlier reading, so a failure has to clear the old imageId and not
  // merely skip the new one.
  for (const type of ['setFrontImgInfo', 'setBackImgInfo'] as const)
    dispatch({ type: `IdentityAuthentication/${type}`, payload: { imageId: 'old' } });
  const payload = { base64Str: 'data:image/jpeg;base64,AAAA', pin: 'lin_xia', fileName: 'x', cardSide };
  await dispatch({ type: 'IdentityAuthentication/toIdCardDiscern', payload });
  const { frontImgInfo, backImgInfo, idCardfrontImg, idCardBackImg, currentManInfo } = form();
  const sides = [
    [frontImgInfo.imageId, idCardfrontImg],
    [backImgInfo.imageId, idCardBackImg],
  ];
  // Puts the side that was read first, so one expectation serves both: that side has the new
  // imageId with its photo or has lost both, and the other is untouched.
  if (cardSide === 'BACK') sides.reverse();
  expect(sides).toEqual([
    [imageId, imageId ? 'photo' : ''],
    ['old', 'photo'],
  ]);
  // Only the front bears a date of birth: "19950313" becomes "1995-03-13".
  expect(currentManInfo.birthDate).toBe(cardSide === 'FRONT' && imageId ? '1995-03-13' : undefined);
  // The service gets the bare base64 text, without the prefix of the data address.
  expect(calls[0]?.params).toMatchObject({ imageBase64: 'AAAA', cardSide });
  // Where no words are expected, the pattern matches only the empty text, which means that no
  // message was shown.
  expect(said.mock.lastCall?.[0] ?? '').toMatch(words ?? /^$/);
  expect(KivLoading.isLoading()).toBe(false);
});

it("forgets bank and branch with another card's number, keeps the region, and spares a form opened anew", async () => {
  const { form, dispatch } = openApp({ [BANK_CARD]: { data: { cardNo: '63' } } });
  const bank = { bankAccount: '江海银行', bankAccountCode: 'JH', bankName: '支行', bankUnionNo: '1', cityCode: '3301' };
  dispatch({ type: 'IdentityAuthentication/setBankInfo', payload: { bankInfo: bank } });
  const read = () => {
    // The effect compares this photo with the one it sent, so it must be in the state before the
    // reading starts.
    dispatch({ type: 'IdentityAuthentication/setBankCardBase64', bankCardBase64: 'AAAA' });
    return dispatch({ type: 'IdentityAuthentication/toGetBankCard', payload: { imageBase64: 'AAAA' } });
  };
  await read();
  const rest = { bankAccount: '', bankName: '', bankUnionNo: '' };
  expect(form().bankInfo).toEqual({ ...bank, ...rest, bankCardNo: '63' });
  const reading = read();
  // Empties bankCardBase64 while the second reading is under way; its answer no longer matches and
  // is dropped. Nothing is on file here, so the number stays undefined.
  dispatch({ type: 'IdentityAuthentication/beginAccount' });
  await reading;
  expect(form().bankInfo.bankCardNo).toBeUndefined();
});

it('shows no branches that arrive after the choice was left', async () => {
  // Replaced by the resolver once the request is made, which lets the test decide when the
  // branches arrive.
  let answer = (_: object) => {};
  const branches = () =>
    new Promise<object>((resolve) => {
      answer = resolve;
    });
  const { form, dispatch, calls } = openApp({ 'app.commission.bank.branches': branches });
  const payload = { provinceCode: '33', cityCode: '3301', opBankName: '江海银行' };
  const asking = dispatch({ type: 'IdentityAuthentication/getBankUnionInfo', payload });
  // Answering earlier would call the empty placeholder, and the request would never end.
  await vi.waitFor(() => expect(calls).toHaveLength(1));
  await dispatch({ type: 'IdentityAuthentication/clearBanks' });
  answer({ data: [{ opBankName: '江海银行杭州支行', unionNo: '1' }] });
  await asking;
  expect(form().allBanks).toEqual([]);
});

// A refused look-up falls back to the user's deptCode in the table above, but a broken connection
// must stop the filing: one message, no callback and no filing request.
it('files nothing while the department of the store is unknown', async () => {
  const lost = () => {
    throw new Error('no connection');
  };
  const { dispatch, calls, said } = openApp({ [DEPARTMENT]: lost });
  const payload = { name: '林夏', certificateNo: '33', birthDate: '', address: '', memberProtocolDTOList: [] };
  const callback = vi.fn();
  await dispatch({ type: 'IdentityAuthentication/toRealNameVerify', payload, callback });
  expect([callback.mock.calls.length, said.mock.calls.length]).toEqual([0, 1]);
  expect(calls.map(({ functionId }) => functionId)).not.toContain('app.commission.identity.file');
});
