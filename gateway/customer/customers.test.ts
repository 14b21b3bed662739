/*
 * Drives the gateway's customer functions by id, as a till would, while customerPhoneServices
 * plays the customer's side of the same conversation. The store is opened again before each test,
 * so registrations, consents and addresses are built up inside the test that needs them. Consent
 * codes and phone messages sit in module maps instead, which is why tests ask for codes of their
 * own. Order matters within a test: several steps check what an earlier answer, a used code or a
 * full address list has left behind.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import type { Answer } from '../core/types';
import { customerPhoneServices as phone } from './customerPhones';

beforeEach(() => openStore());
// Needed because the expiry test freezes the clock; left frozen, it would also stop time for the
// tests after it.
afterEach(() => void vi.useRealTimers());

/**
 * The device tells one till from another; the rest of the call is the same for each request. An
 * unknown id gives undefined instead of throwing here, so a mistyped one shows up at the caller's
 * assertion or its access to data.
 */
async function ask<T>(functionId: string, params: object, device = 'one') {
  const call = { functionId, pin: 'lin_xia', tenant: 'F0', language: 'zh_CN', device };
  return (await functions[functionId]?.(params, call)) as Answer & { data: T };
}

/**
 * The scene travels as JSON text inside the parameters, and the store in it is where an agreement
 * will count.
 */
const newCode = async () => {
  const scene = { content: JSON.stringify({ shopId: 1001 }), qrCodeType: 1 };
  return (await ask<{ qrCodeUuid: string }>('app.qrcode.getWxMiniprogramQRCode', scene)).data.qrCodeUuid;
};
const consents = (qrCodeUuid: string) => ask('app.authorize.getBindResultByQrCodeUuid', { qrCodeUuid });

it('tells what customers answered on their phones, also late and twice', async () => {
  const qrCodeUuid = await newCode();
  const answer = (given: 'agree' | 'refuse') =>
    phone.answerConsent({ qrCodeUuid, customerPin: 'su_wan', answer: given });
  const agreed = { qrCodeUuid, customerPin: 'su_wan', successFlag: true };
  expect((await consents(qrCodeUuid)).data).toEqual([]);
  answer('refuse');
  expect((await consents(qrCodeUuid)).data).toEqual([{ ...agreed, successFlag: false }]);
  // Agreeing drops the earlier refusal, so one entry is left. Agreeing once more only appends,
  // hence the two equal entries further down.
  answer('agree');
  expect((await consents(qrCodeUuid)).data).toEqual([agreed]);
  answer('agree');
  expect((await consents(qrCodeUuid)).data).toEqual([agreed, agreed]);
  // Answers belong to a code, not to the store: a fresh one starts empty although su_wan has just
  // agreed there.
  expect((await consents(await newCode())).data).toEqual([]);
});

it('lets a code expire while someone looks for their phone', async () => {
  // Must come before the code is made, as its expiry is reckoned from the clock at that moment.
  vi.useFakeTimers();
  const qrCodeUuid = await newCode();
  // Exactly the life of a code. The check is expires > now, so at equality it has already lapsed;
  // one millisecond less and the answer would count.
  vi.advanceTimersByTime(3 * 60 * 1000);
  expect(phone.answerConsent({ qrCodeUuid, customerPin: 'su_wan', answer: 'agree' })).toEqual({ isValid: false });
  // A lapsed code is a failure, not an empty list, so a till can tell it from one that nobody has
  // answered yet.
  expect(await consents(qrCodeUuid)).toMatchObject({ success: false });
});

it('registers someone by the code sent to their phone, who can then be served', async () => {
  const number = { areaCode: '0852', mobile: '69998888' };
  const auth = { ...number, sceneType: 1 };
  // Scene 1 is refused for a number without an account, while scene 0 below sends the code that
  // opens one.
  expect(await ask('app.mobile.applyCaptcha', auth)).toMatchObject({ success: false, resCode: 'X20602' });
  const registration = { ...number, sceneType: 0 };
  expect(await ask('app.mobile.applyCaptcha', registration)).not.toHaveProperty('success');
  const captcha = phone.customerMessage(number).code;
  // Reading marks the message as read but keeps it, so the code can still be verified afterwards.
  expect(phone.customerMessage(number).code).toBeUndefined();
  // A wrong guess doesn't use up the code; only a match deletes it. The right one therefore still
  // works next, and fails the time after.
  expect(await ask('app.mobile.verifyCaptcha', { ...registration, captcha: 'x' })).toMatchObject({ success: false });
  const { data: pin } = await ask<string>('app.mobile.verifyCaptcha', { ...registration, captcha });
  expect(await ask('app.mobile.verifyCaptcha', { ...auth, captcha })).toMatchObject({ success: false });
  const record = await ask('app.userInfo.getBasicInfoByPinWithMask', { pin });
  // Eight digits keep two in front and two behind: 69998888 becomes 69****88.
  expect(record.data).toMatchObject({ pin, mobile: '69****88', countryCode: '0852' });
  // No consent code was scanned: verifying the message is enough to let the store serve the new
  // customer.
  const status = await ask('app.authorize.customer.checkStatus', { customerPin: pin });
  expect(status.data).toEqual({ status: true });
});

it('hides personal data, and opens what it sealed itself', async () => {
  const { data } = await ask<Record<string, string>>('app.userInfo.getBasicInfoByPinWithMask', { pin: 'su_wan' });
  expect(JSON.stringify(data)).not.toContain('13900000101');
  // The record and the decrypt request name the same sealed values differently, so they are
  // renamed on the way. The answer uses the request's names without "Encrypt".
  const { mobileEncrypt: customerPhoneEncrypt, realNameEncrypt: customerNameEncrypt, emailEncrypt } = data;
  const opened = await ask('app.tde.decrypt', { customerPhoneEncrypt, customerNameEncrypt, emailEncrypt });
  expect(opened.data).toEqual({ customerPhone: '13900000101', customerName: '苏晚', email: 'su_wan@mail.example' });
  expect(await ask('app.tde.decrypt', { customerPhoneEncrypt: 'AAAA' })).toMatchObject({ success: false });
});

it('lists customers page by page, each once, and by what is asked for', async () => {
  interface Page {
    content: { customerPin: string; customerMobilePhone: string }[];
    totalPages: number;
  }
  const list = async (query: object) =>
    (await ask<Page>('app.authorize.getEffectiveCustomerList', { shopId: 1001, ...query })).data;
  const { totalPages } = await list({});
  // Pages count from 0, so this asks for one beyond the last. If that one repeated customers, the
  // check for duplicates would fail.
  const pages = await Promise.all(Array.from({ length: totalPages + 1 }, (_, page) => list({ page })));
  const pins = pages.flatMap(({ content }) => content.map(({ customerPin }) => customerPin));
  expect(totalPages).toBe(2);
  expect(new Set(pins).size).toBe(pins.length);
  // The Hong Kong number 61230103 ends in 103 too, but store 1001 has mainland customers, so one
  // match is expected. toMatchObject also compares the length of arrays.
  expect((await list({ customerPhoneLastThree: '103' })).content).toMatchObject([{ customerPin: 'ye_zhiqiu' }]);
  // Size 50 keeps both lists on a single page; otherwise their lengths couldn't add up to the
  // number of pins.
  const [withDeposit, others] = [await list({ queryScene: 1, size: 50 }), await list({ queryScene: 2, size: 50 })];
  expect(withDeposit.content.length + others.content.length).toBe(pins.length);
  expect((await list({ customerPinSet: ['su_wan', 'lu_chen'], size: 2 })).content).toHaveLength(2);
});

it('gives each till a customer of its own', async () => {
  const pinOf = async (device: string) =>
    (await ask<{ publicPin: string }>('app.store.getDetail', { storeId: 1001 }, device)).data.publicPin;
  expect(await pinOf('one')).toBe(await pinOf('one'));
  expect(await pinOf('one')).not.toBe(await pinOf('two'));
  // A walk-in pin is in no customer list; its record is made up from the pin itself.
  expect(await ask('app.userInfo.getBasicInfoByPinWithMask', { pin: await pinOf('one') })).toHaveProperty('data.pin');
});

it('keeps addresses with hidden phone numbers, also when one comes back hidden', async () => {
  const form = { pin: 'pei_xing', name: '裴行', mobile: '13900000109', provinceId: 330000, cityId: 330100 };
  const whole = { ...form, countyId: 330108, townId: '', addressDetail: '江汉路 1 号' };
  const [made] = (await ask<{ addressId: string; mobile: string }[]>('app.cart.address.insertAddress', whole)).data;
  // The names come from the area ids, and the empty town id is kept as 0.
  expect(made).toMatchObject({ mobile: '139****0109', countyName: '滨江区', townId: 0, effectiveFlag: true });
  // made comes after whole, so the form now carries the address id and the hidden number, as when
  // staff edit a saved address without retyping the phone.
  const changed = { ...whole, ...made, name: '裴小行' };
  expect((await ask('app.cart.address.updateAddress', changed)).data).toMatchObject([{ name: '裴小行' }]);
  // A new address has no kept number to fall back on, so a hidden one is refused.
  expect(await ask('app.cart.address.insertAddress', { ...whole, mobile: '139****0109' })).toMatchObject({
    success: false,
  });
  // One address exists already; nine more make ten, the most an account can have. Equal addresses
  // count separately.
  for (let count = 1; count < 10; count++) await ask('app.cart.address.insertAddress', whole);
  expect(await ask('app.cart.address.insertAddress', whole)).toMatchObject({ success: false, code: 'F001' });
});

it('lets staff add the first address of a company, which keeps the others itself', async () => {
  // A company account that begins without addresses, so the first one may still be added.
  const pin = 'harbour_cafe';
  const mayAdd = async () =>
    (await ask<{ addAddressPermission: boolean }>('app.cart.address.queryAddress', { pin })).data.addAddressPermission;
  expect(await mayAdd()).toBe(true);
  const place = { provinceId: 52993, cityId: 52994, countyId: 810103, addressDetail: '彌敦道 688 號' };
  await ask('app.cart.address.insertAddress', { ...place, pin, name: '陳大文', mobile: '61230104' });
  expect(await mayAdd()).toBe(false);
});

it("forgets the oldest address of a till's walk-in customers, and no newer one", async () => {
  const pin = (await ask<{ publicPin: string }>('app.store.getDetail', { storeId: 1001 })).data.publicPin;
  const form = { pin, name: '来客', mobile: '13900000199', provinceId: 330000, cityId: 330100, countyId: 330108 };
  const details = Array.from({ length: 12 }, (_, at) => `江汉路 ${at + 1} 号`);
  // One after another, since the order of arrival decides which are forgotten.
  for (const addressDetail of details)
    await ask('app.cart.address.insertAddress', { ...form, townId: '', addressDetail });
  const { addressList } = (await ask<{ addressList: object[] }>('app.cart.address.queryAddress', { pin })).data;
  // Of twelve, numbers 3 to 12 remain, oldest first.
  expect(addressList).toMatchObject(details.slice(2).map((addressDetail) => ({ addressDetail })));
});

// Each row is a pasted text and the parts that must be found in it; other parts may come along.
// The rows vary the order, the separators and the spaces in a phone number, and leave out the
// province or the city. 旺角 leads to its district but stays in the detail, whereas a district
// written out, as 油尖旺區, is taken off.
it.each([
  [
    '苏晚 13900000101 浙江省杭州市滨江区长河街道江晖路88号',
    { name: '苏晚', phone: '13900000101', townName: '长河街道', addressDetail: '江晖路88号' },
  ],
  ['杭州西湖区文二路 210 号，陆沉，13900000102', { name: '陆沉', cityName: '杭州市', countyId: 330106 }],
  [
    '陳大文 6123 4567 香港九龍旺角彌敦道 688 號 5 樓',
    { name: '陳大文', phone: '61234567', countyId: 810103, addressDetail: '旺角彌敦道 688 號 5 樓' },
  ],
  ['香港油尖旺區彌敦道688號', { countyId: 810103, addressDetail: '彌敦道688號' }],
  ['上海浦东新区世纪大道1600号', { provinceId: 310000, countyName: '浦东新区', addressDetail: '世纪大道1600号' }],
])('reads "%s"', async (address, expected) => {
  expect((await ask('app.ai.address', { address })).data).toMatchObject(expected);
});

it('recognises no address in a greeting', async () => {
  // The request still gets an answer; only the area is absent from it.
  expect((await ask('app.ai.address', { address: '你好' })).data).not.toHaveProperty('provinceId');
});
