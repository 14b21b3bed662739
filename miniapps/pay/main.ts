/*
 * Takes the payment for an order, either by a code the customer scans or by scanning the
 * customer's own. While the order is pending, the page shows the code and starts a loop that looks
 * at the order's state. When the state changes, the loop redraws the page, and the same page
 * function then shows how the order ended. Scanning only sets a payment going; the loop finds out
 * about its outcome too.
 */
import './pay.css';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { vexaPayStatusEnum as PAY } from '#/features/pay/enums';
import type { OrderPayState, OrderToPay, PrePayOrder } from '#/features/pay/payRecords';
import { ask } from '../kit/bridge';
import { button, h, toast } from '../kit/elements';
import { call } from '../kit/gateway';
import { price } from '../kit/money';
import { close, isCovered, refresh, show, type View } from '../kit/page';
import { wording } from '../kit/texts';

const text = wording({
  title: ['收银台', '收銀處', 'Payment'],
  order: ['订单编号 {0}', '訂單編號 {0}', 'Order number {0}'],
  ask: ['请顾客扫码付款', '請顧客掃描 QR code 付款', 'The customer scans this code to pay'],
  scan: ['扫顾客付款码', '掃描顧客付款碼', "Scan the customer's code"],
  confirming: ['等待顾客在手机上确认', '等待顧客在手機上確認', 'Waiting for the customer to confirm'],
  paid: ['已收款', '已收款', 'Paid'],
  cancelled: ['订单已取消', '訂單已取消', 'Order canceled'],
  failed: ['付款未完成，请重新扫码', '付款未完成，請重新掃描', 'Not paid. Scan again.'],
  done: ['完成', '完成', 'Done'],
});

/** Between two looks at the order, in ms. */
const PAUSE = 2000;

const stateOf = (orderId: string) => call<OrderPayState>('app.order.state', { orderId, sceneType: 1 });
const number = (orderNo: string) => h('p.quiet', text('order', orderNo));

/**
 * Must not be given a pending order: any state but the two of cancelling counts as paid here, in
 * the words as well as in the code passed on closing.
 */
function ended({ orderState }: OrderPayState, orderNo: string, amount: number): View {
  const isPaid = orderState !== STATE.CANCELLED && orderState !== STATE.CANCELLING;
  const words = isPaid ? h('h2.done', text('paid')) : h('h2.attention', text('cancelled'));
  return {
    title: text('title'),
    body: h('section.card.wide.centre', words, price(amount, 'large'), number(orderNo)),
    foot: button(text('done'), () => close({ code: isPaid ? '0' : '1' }), 'main'),
  };
}

/** Follows the order for as long as its page is open. */
async function follow(orderNo: string, isOpen: () => boolean, tellState: (state: OrderPayState) => void) {
  // Ends when the page is left or the order is no longer pending. A failed look, or a screen lying
  // above, only means another round.
  for (;;) {
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
    if (!isOpen()) return;
    if (isCovered()) continue;
    // The network may be away for a while.
    const state = await stateOf(orderNo).catch(() => undefined);
    // The page may have been left during the call; `continue` then leads to the check after the
    // pause, which ends the loop.
    if (!state || !isOpen()) continue;
    // The redraw makes `isOpen` false for this loop and loads the state anew, so no second loop
    // runs beside it.
    if (state.orderState !== STATE.PENDING_PAYMENT) return refresh();
    tellState(state);
  }
}

/**
 * Waits for the scanned code, then confirms the payment with it. `amount` is no longer in the
 * smallest coin: 1250 on the order arrives as 12.5 and is sent as "12.50".
 */
async function charge(orderNo: string, amount: number): Promise<void> {
  const orderInfo = { orderNum: orderNo, price: amount.toFixed(2) };
  const params = { sceneType: 'ScanPayHK', orderInfo };
  const { data } = await ask<{ data?: string }>('scan', { params });
  await call('app.tpp.pay.confirm', { orderId: orderNo, authCode: data });
}

show(
  {
    '': async ({ orderNo = '', userOrderPin }, isOpen) => {
      const [state, order] = await Promise.all([
        stateOf(orderNo),
        call<OrderToPay>('app.order.pay.detail', { orderId: orderNo, pin: userOrderPin }),
      ]);
      // In the smallest coin.
      const amount = order.actualPayment / 100;
      // Decided before the code is loaded, so an order that is over never asks for one.
      if (state.orderState !== STATE.PENDING_PAYMENT) return ended(state, orderNo, amount);

      const { paymentQrCode } = await call<PrePayOrder>('app.prePayOrder.detail', { orderNum: orderNo });
      const code = h('img.code') as HTMLImageElement;
      code.alt = text('ask');
      code.src = `data:image/png;base64,${paymentQrCode}`;
      const hint = h('p', text('ask'));
      hint.role = 'status';
      // A failed payment shows the reason that came with it, or general words if there is none.
      // States other than paying and failed lead back to the invitation to scan.
      const tellState = ({ payStatus, failedReason }: OrderPayState) => {
        if (payStatus === PAY.PAYING) hint.textContent = text('confirming');
        else hint.textContent = payStatus === PAY.FAILED ? failedReason || text('failed') : text('ask');
      };
      tellState(state);
      // Not awaited, as it lasts as long as the page and the view would never be returned.
      void follow(orderNo, isOpen, tellState);
      // Who leaves the scanner without a code never gets an answer: the button doesn't wait for one.
      const scan = () => {
        // Success changes the hint at once; the next look then sets it from the order's real
        // state.
        charge(orderNo, amount).then(
          () => tellState({ payStatus: PAY.PAYING }),
          (error: Error) => toast(error.message),
        );
      };
      return {
        title: text('title'),
        body: h(
          'section.card.wide.centre',
          price(amount, 'large'),
          number(orderNo),
          code,
          hint,
          button(text('scan'), scan, 'main'),
        ),
      };
    },
  },
  text('title'),
);
