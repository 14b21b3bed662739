/*
 * Follows the affiliate programme along its two paths: from a sealed request through the agreement
 * page to a bound account, and from a link through a click to earnings. The first path goes
 * through the real pages, the second calls the data functions directly once it has a link.
 */
import { beforeEach, expect, it } from 'vitest';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import type { Answer } from '../core/types';
import { servePage } from '../pages/index';
import { issueJumpToken } from '../pages/visitors';
import { allGoods } from '../product/data/goods';
import { affiliateEarnings, clickAffiliateLink, creditAffiliates, paysAffiliates } from './data/affiliates';

beforeEach(() => void openStore());

const ask = async (functionId: string, pin: string, params: object = {}) =>
  (await functions[functionId]?.(params, { functionId, pin, tenant: 'F0', language: 'zh_CN' })) as Answer;

/** Opens the binding page as one member of staff, with what was sealed for another. */
async function agreementOf(visitor: string, asking = visitor): Promise<string | undefined> {
  const { data } = await ask('kiv.cps.common.unionEncrypt', asking);
  // Encoded so that the inner path, with a query of its own, stays one value of `to`.
  const to = encodeURIComponent(`/gateway/pages/affiliate?p=${data}`);
  const address = `http://localhost/gateway/pages/loginJump?wjmpkey=${issueJumpToken(visitor)}&to=${to}`;
  const page = await servePage(new Request(address), 'loginJump').text();
  // The page carries this link only when it grants the agreement; otherwise the result is
  // undefined.
  return /allianceTransferPage\?p=([\w-]+)/.exec(page)?.[1];
}

it('binds an account only to whoever has agreed', async () => {
  const pidOf = async (pin: string) => (await ask('kiv.cps.user.queryUnionPid', pin)).data;
  expect(await pidOf('gu_wei')).toEqual({ pid: undefined });
  expect(await agreementOf('lin_xia', 'gu_wei')).toBeUndefined();
  const encryptBody = await agreementOf('gu_wei');
  // An agreement that gu_wei gave is of no use to lin_xia.
  expect(await ask('kiv.cps.common.unionDecrypt', 'lin_xia', { encryptBody })).toMatchObject({ success: false });
  const { data } = await ask('kiv.cps.common.unionDecrypt', 'gu_wei', { encryptBody });
  expect(await pidOf('gu_wei')).toEqual(data);
});

it('credits a sale to whose link was clicked, once', async () => {
  const SKU = allGoods().find(paysAffiliates)?.skuId ?? '';
  const { data } = await ask('kiv.cps.share.linkAndQrcode', 'lin_xia', { skuIds: [SKU] });
  const { skuInfoList } = data as { skuInfoList: Array<{ shortUrl: string }> };
  const link = skuInfoList[0]?.shortUrl ?? '';
  const lines = [{ skuId: SKU, price: 1000, num: 2 }];
  // This sale comes before any click, so it earns nothing, although lin_xia already has an account
  // and a link.
  creditAffiliates('lin_xia', lines);
  expect(affiliateEarnings('lin_xia')).toBe(0);
  for (const url of [link, link]) expect(clickAffiliateLink('lin_xia', url)).toBeTruthy();
  expect(clickAffiliateLink('lin_xia', 'https://elsewhere.test/1-1')).toBeUndefined();
  creditAffiliates('lin_xia', lines);
  // Two pieces at 1000 make 2000, which earns 30. The link was clicked twice, and counting both
  // clicks would give 60.
  expect(affiliateEarnings('lin_xia')).toBe(30);
});
