/*
 * Checks what the reporting functions hand to `recordWithModel`, from position and id to label and
 * data. The spy takes effect because the track functions call the method through the `KivMa`
 * object.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { KivMa } from '../track';
import { depositListGoodSearchPv, setDepositListGoodSearch } from './deposits';
import { setOrderCancelClick, setOrderManageLog, setSwipingCardPay, setToPay } from './orders';
import { setProductSearchClick } from './products';

// Resetting drops the calls of the row before. `void` keeps the mock from being returned, as
// Vitest would run a returned function as cleanup.
beforeEach(() => void vi.spyOn(KivMa, 'recordWithModel').mockReset().mockReturnValue());

const extra = { orderId: '1' };
// Each row gives the call, the event type and the fields that must be among those sent; other
// fields may be there too.
test.each<[() => void, string, object]>([
  [
    () => setOrderCancelClick(extra, 'b004612', 'c00009968'),
    'click',
    {
      spm: 'a0441.b004612.c00009968.orderCancel',
      cls: 'W_Selvo_orderCancel',
      clp: '正式订单详情-取消点击埋点',
      extra,
    },
  ],
  [() => setOrderCancelClick(extra, 'b', 'c', '取消'), 'click', { clp: '取消' }],
  [
    () => setOrderManageLog(extra, '改价'),
    'click',
    { spm: 'a0441.b004627.c00009950.orderManageLog', cls: 'W_Selvo_orderManageLog', clp: '改价' },
  ],
  [() => depositListGoodSearchPv(), 'pv', { spm: 'a0441.b004622', page_id: 'W_Selvo_DepositListGoodSearch' }],
  [
    () => setDepositListGoodSearch(extra),
    'click',
    { spm: 'a0441.b004622.c00009931.depositListGoodSearch', cls: 'W_Selvo_DepositListGoodSearch' },
  ],
  [() => setSwipingCardPay(), 'click', { cls: 'W_Selvo_swipingCardPay', clp: '扫码刷卡支付' }],
  [() => setToPay('p'), 'click', { cls: 'W_Selvo_toPay', clp: '唤起支付', pin: 'p' }],
  [() => setProductSearchClick({ searchValue: 'tv' }), 'click', { extra: { searchValue: 'tv' } }],
])('%s', (track, type, params) => {
  track();
  // Comparing the whole list of calls also proves that exactly one event was sent.
  expect(vi.mocked(KivMa.recordWithModel).mock.calls).toEqual([[type, expect.objectContaining(params)]]);
});
