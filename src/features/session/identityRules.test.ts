import { describe, expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';
import { handleParmasByIdentity, handleSettleParmasByIdentity, isWobMixAll } from './identityRules';

describe('requests by identity', () => {
  it.each([
    // shopkeeper, tenant, franchise store, cart, settlement
    [true, 'T1', '', 10, 10],
    [false, 'F0', '88', '11', 10],
    [false, 'F0', '', '11', '11'],
    [false, 'T1', '88', '11', '11'],
  ])('shopkeeper %s of %s in the store "%s"', (isShopKeeper, currTenant, bStoreId, cartType, settleType) => {
    freshApp();
    Object.assign(Global.identityInfo, { isShopKeeper, currTenant });
    Global.userInfo = { bStoreId };
    const params = { cartType: '11', settleType: '11' };
    expect(handleParmasByIdentity(params).cartType).toBe(cartType);
    expect(handleSettleParmasByIdentity(params).settleType).toBe(settleType);
    expect(params).toEqual({ cartType: '11', settleType: '11' });
  });

  it.each([
    [{ data: { isMixAll: 1 } }, true],
    [{ data: { isMixAll: '0' } }, false],
    [{}, false],
    [{ success: false, data: { isMixAll: '1' } }, false],
  ])('reads %j', async (answer, all) => {
    const app = freshApp({ answers: { get_wob_mix_pre_white_list: answer } });
    expect(await isWobMixAll('erp1')).toBe(all);
    expect(app.calls[0]?.params).toEqual({ erpCode: 'erp1' });
  });
});
