/*
 * Checks the shared helpers as features import them, through one module that gathers them; the
 * date helpers come straight from their own file, as that module leaves them out. Tables of input
 * and result carry the edge cases of amounts, texts and dates. The press guard remembers its last
 * call between calls, so its test plays the clock.
 */
import { describe, expect, it, vi } from 'vitest';
import * as utils from '../utils';
import * as dates from './dates';

describe('amounts', () => {
  // Multiplying 1.005 by 100 gives 100.49999999999999, whereas shifting the exponent in its text
  // gives 100.5, hence 1.01. Math.round alone would take -100.5 to -100, so the sign is set apart
  // first.
  it.each([
    [1234567.5, '1234567.50'],
    ['0.1', '0.10'],
    [1.005, '1.01'],
    [-1.005, '-1.01'],
    [8.345, '8.35'],
    [0, '0.00'],
    [5.5e-17, '0.00'],
    ['', ''],
    [null, ''],
    [undefined, ''],
    ['abc', ''],
  ])('shows %s as "%s"', (amount, text) => {
    expect(utils.numberFixTwo(amount)).toBe(text);
    expect(utils.numberFixTwoWithZero(amount)).toBe(text || '0.00');
  });

  it('reckons like a till', () => {
    expect(utils.convertFenToYuan(123456)).toBe('1234.56');
    expect(utils.convertFenToYuan(5)).toBe('0.05');
    expect(utils.convertFenToYuan(null)).toBe('');
    // Both are scaled to whole numbers first: 1 + 2 = 3, then one place back. Plain addition gives
    // 0.30000000000000004.
    expect(utils.computerPlus(0.1, 0.2)).toBe(0.3);
    expect(utils.computerPlus('1999.99', null)).toBe(1999.99);
    expect(utils.computerPlus(0.3, -0.1)).toBe(0.2);
    expect(utils.computerMultiply(19.9, 3)).toBe(59.7);
    expect(utils.computerMultiply(0.07, 100)).toBe(7);
    // The text "1e-7" has no point, so its 7 decimals come from the exponent: 1 × 10, shifted back
    // 7 places.
    expect(utils.computerMultiply(1e-7, 10)).toBe(1e-6);
  });

  // Later points go but their digits stay: 12, then "3" and "456" joined and cut to "34". A
  // trailing point survives, or nobody could type decimals.
  it.each([
    ['1a2.3.456', '12.34'],
    ['12.', '12.'],
    ['..5', '.5'],
    ['abc', ''],
  ])('cleans the typed amount "%s"', (typed, text) => {
    expect(utils.formatInputNumber(typed)).toBe(text);
  });

  it('takes whole amounts only', () => {
    expect(['', '0', '1500'].every(utils.isAmountValid)).toBe(true);
    expect(['-1', '1.5', '1,500', '1e3', ' 1'].some(utils.isAmountValid)).toBe(false);
  });
});

describe('texts', () => {
  it.each([
    [null, true],
    [undefined, true],
    ['', true],
    ['  ', true],
    [0, false],
    [false, false],
    ['0', false],
  ])('tells whether %j counts as no text', (value, empty) => expect(utils.isNullStr(value)).toBe(empty));

  it.each([
    ['13800138000', undefined, true],
    ['12800138000', 'CN', false],
    ['1380013800', '0086', false],
    ['91234567', '0852', true],
    ['91234567', 'HK', true],
    ['9123456', 'HK', false],
    ['13800138000', '0852', false],
    ['612345678', 'FR', true],
    ['61-2345678', '0033', false],
  ])('checks the phone number %s of %s', (phone, country, correct) =>
    expect(utils.isPhoneNumberCorrectByCountryCode(phone, country)).toBe(correct),
  );

  it('knows an email address, and refuses a long text at once', () => {
    // The run after an @ stops at the next @, so each start in the long text fails after a few
    // characters.
    const texts = ['a@b.c', 'a@b', '@b.c', 'a@'.repeat(50_000)];
    expect(texts.map(utils.looksLikeEmail)).toEqual([true, false, false, false]);
  });

  // Eleven characters show 3 and 4, eight show 2 and 2. A number masked before has eleven as well
  // and comes out unchanged.
  it.each([
    ['13812345678', '138****5678'],
    ['91234567', '91****67'],
    ['139****0101', '139****0101'],
    [null, ''],
  ])('shows the phone number %s to others as "%s"', (phone, text) => expect(utils.maskedPhone(phone)).toBe(text));

  // Skin tones, joined families and keycaps must go whole, leaving no stray joiner or digit. A
  // bare "3#" or ® stays text. The last row holds a zero-width space: no emoji, yet refused in
  // free text.
  it.each([
    // text, without emoji, a name, a free text
    ['王小明', '王小明', true, true],
    ['𠮷野家（北京）', '𠮷野家（北京）', true, true],
    ["Anne-Marie O'Neil", "Anne-Marie O'Neil", true, true],
    ['', '', true, true],
    ['周末送货，5~7 点；电话 ¥0!\n谢谢', '周末送货，5~7 点；电话 ¥0!\n谢谢', false, true],
    ['Vexa® 3# 楼', 'Vexa® 3# 楼', false, true],
    ['好👍🏽的', '好的', false, false],
    ['👨‍👩‍👧一家❤️', '一家', false, false],
    ['🇨🇳1️⃣', '', false, false],
    ['<b>', '<b>', false, false],
    ['a\u200Bb', 'a\u200Bb', false, false],
  ])('judges "%s"', (text, withoutEmoji, isName, isFreeText) => {
    expect(utils.replaceEmoji(text)).toBe(withoutEmoji);
    expect(utils.isTextCorrectEmoji(text)).toBe(text !== withoutEmoji);
    expect(utils.nameTextCorrect(text)).toBe(isName);
    expect(utils.isInputTextCorrect(text)).toBe(isFreeText);
  });

  it('hides what others need not read', () => {
    // The first character takes two UTF-16 units; counting by code points keeps it whole and
    // yields two stars, not three.
    expect(utils.replaceName('𠮷小明')).toBe('𠮷**');
    expect(utils.replaceAddress('中山路 88 号 502 室')).toBe('中山路 ** 号 *** 室');
  });

  // Parts compare as numbers, so 9 is below 15; a missing part counts as 0.
  it.each([
    ['3.15.0', '3.15.0', 0],
    ['3.9', '3.15', -1],
    ['4', '3.99.99', 1],
    ['3.15', '3.15.1', -1],
  ])('orders the versions %s and %s', (a, b, order) => expect(utils.compareVersion(a, b)).toBe(order));

  it('encodes line ends alike and half characters by themselves', () => {
    expect(utils.base64('')).toBe('');
    expect(utils.base64('a\r\né汉')).toBe(utils.base64('a\né汉'));
    expect(utils.base64('a\né汉')).toBe(Buffer.from('a\né汉').toString('base64'));
    // Each half becomes three bytes, six in all, where standard UTF-8 has four.
    expect(utils.base64('😀')).toBe('7aC97biA');
  });
});

describe('dates', () => {
  // 2023-01-01 is a Sunday whose week has its Saturday on 2022-12-31, so it counts as week 53 of
  // 2022.
  it.each([
    ['2023-01-02', 2],
    ['2023-01-01', 53],
    ['2022-01-01', 1],
    ['2022-01-03', 2],
    ['2024-01-01', 1],
    ['2024-12-30', 1],
  ])('counts the week of %s', (date, week) => expect(dates.getWeek(date)).toBe(week));

  it('writes dates', () => {
    const date = new Date(2026, 0, 5, 0, 7, 9);
    expect(dates.formatDateTime(date)).toBe('2026-01-05');
    expect(dates.formatDateTime(date, 'time')).toBe('2026-01-05 00:07:09');
    expect(dates.getLastDayOfMonth('2028-02-01')).toBe(29);
  });
});

describe('records', () => {
  it('copies deeply into an empty list', () => {
    const source = [{ a: { b: [1, null] }, c: undefined }];
    const copy = utils.extend([], source);
    expect(copy).toEqual(source);
    // Equality alone would also pass if the inner list were shared.
    expect(copy?.[0]?.a.b).not.toBe(source[0]?.a.b);
  });

  it('keeps what is of another kind', () => {
    expect(utils.extend([], { a: 1 })).toBeUndefined();
    // Only gaps are filled and records merged: a filled field keeps its value against another kind
    // or null.
    expect(utils.extend({ a: 'text', b: [1], c: { d: 1 } }, { a: { x: 1 }, b: null, c: { e: 2 } })).toEqual({
      a: 'text',
      b: [1],
      c: { d: 1, e: 2 },
    });
  });

  it('never writes into all records at once', () => {
    // Parsing makes this key an own field; an object literal would set the prototype instead, and
    // the loop would never meet it.
    utils.extend({}, JSON.parse('{"__proto__": {"polluted": true}}'));
    expect('polluted' in {}).toBe(false);
  });

  it('lists first fields once, and makes ids of the usual form', () => {
    const groups = { a: [{ code: '86' }, { code: '852' }], b: [{ phone: '86' }, { code: '1' }] };
    expect(utils.getUniqueValuesPreservingFirst(groups)).toEqual(['86', '852', '1']);
    expect(utils.uuid()).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
    expect(utils.uuid()).not.toBe(utils.uuid());
  });
});

it('refuses a second press within a second', () => {
  vi.useFakeTimers({ now: new Date('2030-01-01') });
  expect([utils.clickedPrevent(), utils.clickedPrevent()]).toEqual([false, true]);
  // Exactly 1000 ms no longer counts as soon, since the guard compares with "less than".
  vi.advanceTimersByTime(1000);
  expect(utils.clickedPrevent()).toBe(false);
});
