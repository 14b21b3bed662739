/*
 * Checks which text a coded result ends up with: the mapped one, the tenant's variant, the
 * server's message or a common text. The cases pass a small table of their own, so they don't
 * depend on the codes of the default one.
 */
import { beforeEach, expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';
import { addTexts, DEFAULT_LANGUAGE, type MessageKey, t } from './i18n';
import { type CodedResult, getTermByResCode } from './resCode';

/**
 * C3 has a key without a text, while C9 in the cases has no key at all; both end at the server's
 * message. The cast admits keys that MessageKey lacks.
 */
const terms = { C1: 'testPlain', C2: 'testValues', C3: 'testMissing' } as unknown as Record<string, MessageKey>;

beforeEach(() => {
  freshApp();
  addTexts(DEFAULT_LANGUAGE, {
    testPlain: 'plain',
    'testPlain-HKTenant': 'plain for Hong Kong',
    testValues: '{{count}} left',
  });
});

// For T4, C1 leads to testPlain-HKTenant, which exists; testValues-HKTenant doesn't, so C2 keeps
// its plain key. Lists skip the tenant's variant and drop unknown codes, hence "plain" twice for
// C1, C9, C1.
it.each<[string, string, CodedResult, string]>([
  ['the mapped text', 'F0', { resCode: 'C1', message: 'server' }, 'plain'],
  ['the tenant’s own wording', 'T4', { resCode: 'C1' }, 'plain for Hong Kong'],
  ['the plain text where the tenant has none', 'T4', { resCode: 'C2', messageData: { count: 2 } }, '2 left'],
  ['the server’s text for an unknown code', 'F0', { resCode: 'C9', message: 'server' }, 'server'],
  ['the server’s text for a key without one', 'F0', { resCode: 'C3', message: 'server' }, 'server'],
  ['a common text for nothing at all', 'F0', {}, t('commonServiceMessage')],
  [
    'one line for each known result of a list',
    'T4',
    { resCode: 'RA9844', message: 'server', data: [{ resCode: 'C1' }, { resCode: 'C9' }, { resCode: 'C1' }] },
    'plain\nplain',
  ],
  ['nothing for a list of unknown results', 'F0', { resCode: 'RA9844', message: 'server', data: [{}] }, ''],
  ['the server’s text for a list that is none', 'F0', { resCode: 'RA9844', message: 'server', data: 'x' }, 'server'],
])('tells %s', (_, tenant, result, expected) => {
  Global.identityInfo.currTenant = tenant;
  expect(getTermByResCode(result, terms)).toBe(expected);
});
