/*
 * Checks how a key turns into text: language lookup, placeholders and singulars. Cases share the
 * module's packs, so texts added by one stay for the next; only the current language is put back.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { addTexts, DEFAULT_LANGUAGE, i18n, type MessageKey, t, tText } from './i18n';

afterEach(() => i18n.changeLanguage(DEFAULT_LANGUAGE));

describe('texts', () => {
  it('come in the current language, else in Simplified Chinese, else as the default text or the key', async () => {
    addTexts('xx_XX', { cancel: 'Cancel' });
    await i18n.changeLanguage('xx_XX');
    expect([t('cancel'), t('confirm')]).toEqual(['Cancel', '确定']);
    expect([tText('noSuchKey', 'the default'), tText('noSuchKey')]).toEqual(['the default', 'noSuchKey']);
    // Plain objects inherit `constructor` as a function, and the lookup accepts strings only, so
    // the key itself comes back.
    expect(tText('constructor')).toBe('constructor');
  });

  it('take values as they are', () => {
    addTexts(DEFAULT_LANGUAGE, { testList: '{{1}} from {{0}}', testNames: '{{count}} of {{max}}' });
    // The text is scanned once, so the {{0}} that arrives inside value 1 stays, as does $&, which
    // a replacement string would expand.
    expect(tText('testList', '', ['<a> & b', '$t(cancel) $& {{0}}'])).toBe('$t(cancel) $& {{0}} from <a> & b');
    // A one-element array has no index 1, so that mark stays.
    expect(tText('testList', '', ['a'])).toBe('{{1}} from a');
    expect(tText('testNames', '', { count: 2, max: 5 })).toBe('2 of 5');
  });

  it('have a singular where the language knows one', async () => {
    addTexts('en_US', { testCount: '{{count}} items', testCount_one: '{{count}} item' });
    await i18n.changeLanguage('en_US');
    // Only a count of exactly 1 looks for the `_one` key; 0 takes the plural.
    expect([0, 1, 2].map((count) => tText('testCount', '', { count }))).toEqual(['0 items', '1 item', '2 items']);
  });

  it('exist for every key that compiles', () => {
    // @ts-expect-error no such text
    const key: MessageKey = 'noSuchKey';
    expect(t(key)).toBe('noSuchKey');
  });
});
