/*
 * Tests the papers through the table of gateway functions, as a page would call them, so filing,
 * approval and reading are covered together. Staff file and void as one person and decide as
 * another. The store is opened anew before each test, since the tests file papers and change the
 * state of begun ones.
 */
import { beforeEach, expect, test } from 'vitest';
import type { CarrierDocument, CarrierRow } from '#/features/documents/carrier/carrierRecords';
import { carrierStatusEnum as STATUS } from '#/features/documents/carrier/carrierRecords';
import type { ApplicationRow } from '#/features/documents/education/educationRecords';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import { allGoods } from '../product/data/goods';

async function ask<T>(functionId: string, params: object, pin = 'lin_xia') {
  const call = { functionId, pin, tenant: 'F0', language: 'zh_CN' };
  return (await functions[functionId]?.(params, call)) as { success?: boolean; message?: string; data: T };
}
/**
 * A size of 50 holds the 34 begun papers of the largest store and the one that a test adds, so
 * counting rows counts papers.
 */
const rows = async (status: number | '' = '') =>
  (await ask<{ content: CarrierRow[] }>('app.digitalstore.isp.query', { page: 0, size: 50, status })).data.content;
/**
 * Opinion 0 approves and 1 refuses, as the statuses expected below show.
 */
const decide = (instanceId: string | undefined, opinion: number) =>
  ask('app.workFlow.flowPassOrReject', { instanceId, comments: '', opinion }, 'zhou_yuan');

beforeEach(() => openStore());

test('a form gives one document, whose package brings a coupon once it is approved', async () => {
  const before = (await rows()).length;
  const packages = await ask<{ id: string; isIssueCoupons: number }[]>('app.digitalstore.isp.comboRuleList', {
    comboCategoryId: '11',
    userTypeId: '1',
  });
  const comboRuleId = packages.data.find(({ isIssueCoupons }) => isIssueCoupons)?.id;
  const form = { formId: 'r', customerPin: 'su_wan', comboRuleId, ispNum: '17800001111', prepayAmount: '600' };
  const save = async (changed?: object) =>
    (await ask('app.digitalstore.isp.save', { ...form, ...changed })).message ?? '';
  // The calls run one after another: the first files the form, the second is the same and is
  // quietly accepted, and the third has another number under the same `formId` and is refused.
  expect([await save(), await save(), await save({ ispNum: '17800002222' })]).toEqual([
    '',
    '',
    '此单已提交，如需更改请重新填写',
  ]);
  // Rows come newest first, so the new paper leads. As many others as before means that three
  // calls made just one paper.
  const [filed, ...others] = await rows();
  expect([others.length, filed?.ispNum]).toEqual([before, '17800001111']);
  await decide(filed?.approveProcessId, 0);
  const detail = await ask<CarrierDocument>('app.digitalstore.isp.detail', { formNum: filed?.formNum });
  expect([detail.data.status, detail.data.couponList?.length]).toEqual([STATUS.COMPLETED, 1]);
});

test('what is voided waits for nobody, and what was refused stays so', async () => {
  // Two begun papers that still wait: one to be voided, the other to be refused.
  const [waiting, other] = await rows(STATUS.PENDING);
  const voidPaper = (paper: CarrierRow | undefined) =>
    ask('app.digitalstore.isp.orderRefund', { formNum: paper?.formNum });
  await voidPaper(waiting);
  // Voiding has withdrawn the flow, so there is nothing left to approve.
  expect(await decide(waiting?.approveProcessId, 0)).toMatchObject({ success: false });
  await decide(other?.approveProcessId, 1);
  expect(await voidPaper(other)).toMatchObject({ success: false });
  const states = Object.fromEntries((await rows()).map(({ formNum, status }) => [formNum, status]));
  expect([states[waiting?.formNum ?? ''], states[other?.formNum ?? '']]).toEqual([STATUS.VOIDED, STATUS.REJECTED]);
});

test('an application is for known customers, up to five products, and for who filed it', async () => {
  // Each customer and count gives its own `formId`, so no call passes for a repeat of another. The
  // made-up `appleNum` keeps begun papers out of the search.
  const apply = (customerPin: string, count: number) =>
    ask('app.appleEduDiscountForm.apply', {
      customerPin,
      customerName: '岑阳',
      appleNum: 'X-77',
      formId: `${customerPin}${count}`,
      uploadUrlList: [],
      productList: allGoods()
        .slice(0, count)
        .map(({ skuId }) => ({ skuId, buyoutPrice: 9 })),
    });
  expect((await apply('nobody', 1)).success).toBe(false);
  expect((await apply('cen_yang', 6)).success).toBe(false);
  await apply('cen_yang', 5);
  const found = async (createBy: string) =>
    (
      await ask<{ content: ApplicationRow[] }>('app.appleEduDiscountForm.page', {
        page: 0,
        size: 9,
        appleNum: 'X-77',
        createBy,
      })
    ).data.content[0]?.appleNum;
  // The filer's search finds the paper; for a colleague the page is empty, and its first row is
  // undefined.
  expect([await found('lin_xia'), await found('qin_yue')]).toEqual(['X-77', undefined]);
});
