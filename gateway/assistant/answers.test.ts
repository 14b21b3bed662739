/*
 * Checks that answers keep to the language and wording of the question, in their text as well as
 * in the cards they carry.
 */
import { beforeEach, expect, test } from 'vitest';
import { zh_CN } from '#/i18n/packs/zh_CN';
import { zh_HK } from '#/i18n/packs/zh_HK';
import { openStore } from '../core/store';
import { hongKong } from '../core/words/hongKong';
import { answerTo } from './answers';
import { welcome } from './topics';

// Each test starts from a newly opened store, so none depends on data that another has changed.
beforeEach(() => openStore());

const ask = (question: string) =>
  answerTo(question, { functionId: '', pin: 'lin_xia', tenant: 'F0', language: 'zh_CN' }, '');

test.each([
  'howToRefundPrestore',
  'prototypeProductionRequirements',
  'howToHelpCustomerOrder',
  'howToModifyOrderDeliveryInfo',
  'whatCommiCanBeFound',
] as const)('answers Hong Kong as the mainland, in its own words: %s', (key) => {
  // Takes the text before the first link. The check against the welcome text matters: two
  // unrecognised questions would otherwise agree too.
  const [text] = ask(zh_CN[key]).split('[open]');
  expect(text).not.toBe(welcome.zh);
  expect(ask(zh_HK[key])).toContain(hongKong(text ?? ''));
});

test.each([
  ['推薦一款雪櫃', '**雪櫃**', '"skuSearchParam":"冰箱"'],
  ['有哪些未付款的訂單', '這些訂單還沒有付款', '"orderStateStr":"待付款"'],
  ['show me washing machines', '**Washers**', '"skuName":"Nanqi '],
])('answers "%s" in the words of the question', (question, text, card) => {
  const answer = ask(question);
  expect(answer).toContain(text);
  expect(answer).toContain(card);
});
