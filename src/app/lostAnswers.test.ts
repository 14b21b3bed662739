/*
 * Checks what happens when a request is carried out but its answer is lost: the next try has to
 * find out that the work is done, report success and not send it again. A table names for each
 * work the call that writes, the call that shows the result, and what the latter answers before
 * and after. One test plays a gateway with three flags and tries the work three times: the request
 * is lost, then the answer is lost, then the line is back. Success is reported in several ways, so
 * one helper reduces them to a boolean.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivToast } from '#/components/dialog/KivToast';
import { assignServicePerson } from '#/features/circleFriends/upgrades/assignServicePerson';
import { recommend } from '#/features/circleFriends/upgrades/recommenderRules';
import { changeStartDay, reduceContract } from '#/features/comfort/contracts/changeContract';
import { linesOf } from '#/features/comfort/contracts/changedLines';
import { deleteCustomer } from '#/features/comfort/home/useInService';
import { retryRefund } from '#/features/comfort/refunds/retryRefund';
import { confirmTransfer } from '#/features/comfort/serviceOrders/pay/confirmTransfer';
import { orderServices } from '#/features/comfort/serviceOrders/settlement/orderServices';
import { t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';

const orders = 'app.ordering';
/**
 * This look serves the works on orders, while those on quotations look at the other call below;
 * the two deletions expect no data at all afterwards.
 */
const detail = `${orders}.order.queryOrderDetail`;
const quotation = `${orders}.provisionalOrder.getDetail`;
/**
 * This is the address as it is sent, with a number for the county and the full mobile number.
 */
const address = { pin: 'c', name: '林', addressDetail: '1 号', countyId: 3, mobile: '13800138000' };
/**
 * The gateway gives the same address back in another form: countyId 3 has become '3', 13800138000
 * has become 138****8000, and an addressId has been added. A plain comparison of the records would
 * miss it, and the address would be saved a second time.
 */
const saved = { addressList: [{ ...address, countyId: '3', mobile: '138****8000', addressId: '5' }] };
/**
 * One entry parks this cart with the remark 'x' and another with an empty one, yet the list shows
 * 'x' for both. So an empty remark must not keep the cart from being recognized.
 */
const parked = { cartId: '9', customerPin: 'c', cartType: 0, remark: 'x' };
const day = '2030-05-01';
/**
 * The day and the hours are sent in separate fields. The order shows them as shipmentDate
 * '2030-05-01 00:00:00' and shipmentTime '9:00-12:00', so the day has to match although a time of
 * day is attached. Before the change the day is the same and only the hours differ, so the day
 * alone proves nothing.
 */
const calendarDomain = { dateStr: day, timeRange: '9:00-12:00', reservingDate: 1, codDate: '', batchId: null };
/**
 * The serial numbers for this line are sent as ['n', ''] and shown as ['n']: an empty entry must
 * not count as a difference.
 */
const line = { skuId: '7', skuUuid: 'u' };
/**
 * Used in both directions: it is the state after a distribution is requested or created, and the
 * state before one is cancelled, where its absence means success.
 */
const arranged = { prototypeDistributeInfo: { deliveryDate: day } };
const order = { orderId: '1', pin: 'c' };
const coupon = { channelId: '20', verificationId: '1' };
const booking = { bookingNo: 'b' };
/**
 * Before the booking the look answers an empty object without a flowList, so a missing list has to
 * pass for one that lacks the booking.
 */
const booked = { flowList: [booking] };
/**
 * The look for a saved account first shows the card '61' and then this one, so an account that
 * merely exists is no proof; the number has to match.
 */
const account = { bankCardNo: '62', bankUnionNo: '1' };
const consent = { areaCode: '0086', mobile: '13800138000', captcha: '1234' };
/**
 * This customer is in the list before and after. A list that isn't empty therefore proves nothing:
 * what counts is an entry whose masked number, 138****8000, fits the 13800138000 of the consent.
 */
const someoneElse = { customerPin: 'd', customerMobilePhone: '139****0101' };

/**
 * Reducing the line to 1 left turns the quantity 3 into 1 in the contract shown afterwards. The
 * start day is tested on the same contract, where plannedCommenceDate is added.
 */
const contract = { code: 'c', pendingOrderSkuList: [{ skuCode: '7', quantity: 3 }] };

/**
 * Turns the answer of a function into the boolean that the table asks for. Inside the test a flag
 * of the same name hides it.
 */
const isDone = ({ success }: { success: boolean }) => success;

/** An effect, or what stands in a function of its own; the call that does its work, and the one that shows it, with its data before and after. */
const works: ReadonlyArray<
  readonly [string, object | (() => Promise<boolean>), readonly [string, string], unknown, unknown]
> = [
  [
    'ProductCart/addCart',
    { params: { cartType: 0, userPin: 'c', skuItem: { baseSkuItem: { skuId: '1' } } } },
    ['app.cart.getAddCartItem', 'app.cart.getQueryCartNum'],
    { quantity: 1 },
    { quantity: 2 },
  ],
  [
    'ProductCartForQuick/addCart',
    { params: { cartType: 13, userPin: 'c', skuItem: { baseSkuItem: { skuId: '1' } } } },
    ['app.cart.quick.getAddCartItem', 'app.cart.quick.getCartInfo'],
    { productInfos: [] },
    { productInfos: [{ productType: 1, product: { id: '1', num: 1 } }] },
  ],
  [
    'QuickSalesServiceProduct/addServiceProduct',
    { params: { batchCode: 'b', serviceProductItemDTOList: [{ productCode: 'Q', quantity: 1 }] } },
    ['app.sch.serviceProduct.add', 'app.sch.serviceProduct.query'],
    { serviceProductItemDTOList: [] },
    { serviceProductItemDTOList: [{ productCode: 'Q', quantity: 1 }] },
  ],
  [
    'handingOrder/delHangingOrderData',
    { params: { id: '1' } },
    ['app.cart.cartIntent.deleteCartIntent', 'app.cart.cartIntent.getCartIntentList'],
    [{ id: '1' }],
    [],
  ],
  [
    'DeliveryHandingOrder/delHangingOrderData',
    { params: { id: '1' } },
    ['app.cart.cartIntent.deleteCartIntent', 'app.cart.cartIntent.getCartIntentList'],
    [{ id: '1' }],
    [],
  ],
  [
    'GiftVerification/toGiftVerify',
    { payload: { receiveFormNum: 'R1' } },
    ['app.store.gift.verify', 'app.store.gift.receiveForm.info'],
    { verifyStatus: 'UNVERIFIED' },
    { verifyStatus: 'VERIFIED' },
  ],
  [
    'AppointmentCheckIn/saveCheckIn',
    { params: { voucherCode: 'V1' } },
    ['app.appointment.checkIn.save', 'app.appointment.checkIn.detail'],
    { voucherStatus: '1' },
    { voucherStatus: '2' },
  ],
  [
    'ProductCart/addCartIntent',
    { params: parked },
    ['app.cart.addCartIntent', 'app.cart.cartIntent.getCartIntentList'],
    [],
    [parked],
  ],
  [
    'ProductCart/addCartIntent',
    { params: { ...parked, remark: '' } },
    ['app.cart.addCartIntent', 'app.cart.cartIntent.getCartIntentList'],
    [],
    [parked],
  ],
  [
    'ProductCart/changePriceFinish',
    { params: { cartId: '9' } },
    ['app.cart.changePriceFinish', 'app.cart.cartIntent.getCartIntentList'],
    [parked],
    [],
  ],
  [
    'address/saveAddress',
    { params: address },
    ['app.cart.address.insertAddress', 'app.cart.address.queryAddress'],
    {},
    saved,
  ],
  [
    'CustomerAuth/verifyPhoneCaptchaAndAuth',
    { payload: { ...consent, sceneType: 1 } },
    ['app.mobile.verifyCaptcha', 'app.authorize.getEffectiveCustomerList'],
    { content: [someoneElse] },
    { content: [someoneElse, { customerPin: 'c', customerMobilePhone: '138****8000' }] },
  ],
  [
    'CustomerRegister/submitRegister',
    { payload: consent },
    ['app.mobile.verifyCaptcha', 'app.authorize.getEffectiveCustomerList'],
    { content: [someoneElse] },
    { content: [someoneElse, { customerPin: 'c', customerMobilePhone: '138****8000' }] },
  ],
  [
    'VerifyCoupon/revokeCoupon',
    { params: coupon },
    ['app.groupon.revokeCoupon', 'app.groupon.getVerificationDetail'],
    { verifyStatus: '10' },
    { verifyStatus: '20' },
  ],
  [
    'Pay/confirmTppPayWay',
    { payload: { orderId: '1', authCode: '62' } },
    ['app.tpp.pay.confirm', 'app.order.state'],
    { payStatus: -1 },
    { payStatus: 0 },
  ],
  [
    'Pay/confirmTppPayWay',
    { payload: { orderId: '1', payType: 4 }, pin: 'zhao' },
    ['app.tpp.pay.confirm', 'app.order.pay.detail'],
    { confirmedPayWay: null },
    { confirmedPayWay: '4' },
  ],
  [
    'ManagerTaskDashboard/operateAcceptance',
    { payload: { instanceId: '1', operation: 1 } },
    ['app.csuperv.acceptance.operation', 'app.homepage.getTodoTasksInfo'],
    { approveList: [{ processId: 1 }] },
    { approveList: [{ processId: 2 }] },
  ],
  [
    'OrderManage/cancelMasterOrder',
    { payload: order },
    [`${orders}.order.cancelOrder`, detail],
    { orderState: 1 },
    { orderState: -100 },
  ],
  [
    'OrderManage/CancelBaoJiaOrder',
    order,
    [`${orders}.provisOrder.cancel`, quotation],
    { orderState: 1 },
    { orderState: -1 },
  ],
  ['OrderManage/DeleteBaoJiaOrder', order, [`${orders}.provisOrder.delete`, quotation], { orderState: -1 }, undefined],
  [
    'BilledProduct/cancelProOrder',
    order,
    [`${orders}.provisOrder.cancel`, quotation],
    { orderState: 1 },
    { orderState: -1 },
  ],
  [
    'BilledProduct/deleteBaoJiaOrder',
    order,
    [`${orders}.provisOrder.delete`, quotation],
    { orderState: -1 },
    undefined,
  ],
  [
    'OrderManage/submitDistributionRequest',
    { payload: { orderNum: '1' } },
    [`${orders}.delivery.submit`, detail],
    {},
    arranged,
  ],
  ['OrderManage/cancelDistribute', { payload: { orderNum: '1' } }, [`${orders}.delivery.cancel`, detail], arranged, {}],
  [
    'OrderManage/createPrototypeDistribution',
    { payload: { orderNo: '1' } },
    [`${orders}.prototype.createDistribution`, detail],
    {},
    arranged,
  ],
  [
    'OrderManage/submitShippingInfo',
    { params: { ...order, skuItems: [{ ...line, sns: ['n', ''] }] } },
    [`${orders}.order.submitEditInfo`, detail],
    { customerOrderSubs: [line] },
    { customerOrderSubs: [{ ...line, sns: ['n'] }] },
  ],
  [
    'OrderManage/submitShippingInfo',
    { params: { ...order, calendarDomain } },
    [`${orders}.order.submitEditInfo`, detail],
    { premiseInfos: [{ shipmentDate: day, shipmentTime: '14:00-18:00' }] },
    { premiseInfos: [{ shipmentDate: `${day} 00:00:00`, shipmentTime: '9:00-12:00' }] },
  ],
  [
    'RapidDeliveryOrder/claimPerformance',
    { payload: { ...order, editType: 4 } },
    [`${orders}.order.submitEditInfo`, detail],
    { shopPin: null },
    { shopPin: 'guide' },
  ],
  ['UserPoints/grantPoints', { params: booking }, ['app.points.grant', 'app.points.flow.list'], {}, booked],
  [
    'UserPoints/deductCreate',
    { params: booking },
    ['app.points.deduct.create', 'app.points.deduct.flow.list'],
    {},
    booked,
  ],
  [
    'UserPoints/appealPoints',
    { params: { flowId: '1' } },
    ['app.points.appeal.create', 'app.points.account'],
    { flowList: [{ flowId: '1', isAppealed: 1 }] },
    { flowList: [{ flowId: '1', isAppealed: 2 }] },
  ],
  [
    'UserPoints/confirmBasicOperation',
    { params: { summaryCode: 'm' } },
    ['app.points.commission.confirm', 'app.points.commission.performance.list'],
    { list: [{ summaryCode: 'm', isConfirmed: 0 }] },
    { list: [{ summaryCode: 'm', isConfirmed: 1 }] },
  ],
  [
    'IdentityAuthentication/toRealNameVerify',
    { payload: { certificateNo: '33', memberProtocolDTOList: [] } },
    ['app.commission.identity.file', 'app.commission.identity.query'],
    { data: [] },
    { data: [{ certificateNo: '33', status: 2 }] },
  ],
  [
    'IdentityAuthentication/toSaveBankCardInfo',
    { bankInfo: account },
    ['app.commission.account.save', 'app.commission.identity.query'],
    { data: [{ bankCardNo: '61' }] },
    { data: [account] },
  ],
  [
    'IdentityAuthentication/toModifyCommisPayInfo',
    { bankInfo: { ...account, requestId: '1' } },
    ['app.commission.payOut.changeAccount', 'app.commission.payOut.list'],
    [{ requestId: '1', state: 2 }],
    [{ requestId: '1', state: 0, ...account }],
  ],
  [
    'PrestoreSubmit/cancelSubmit',
    { payload: { depositNum: '7', cancelUserName: 'x' } },
    ['app.prestore.deposit.cancel', 'app.prestore.deposit.detail'],
    { statusCode: 10 },
    { statusCode: -1 },
  ],
  [
    'PrestoreSubmit/applyRefund',
    { payload: { depositDetailNum: '71', reasonCode: '1' }, depositNum: '7' },
    ['app.prestore.depositRefund.create', 'app.prestore.deposit.detail'],
    { depositDetailList: [{ depositDetailNum: '71', refundFlag: true }] },
    { depositDetailList: [{ depositDetailNum: '71', refundNum: '8' }] },
  ],
  [
    'trackingVisit/saveTrackingVisit',
    { params: { trackDetailId: '1', intentionTag: 5, content: 'x' }, trackCode: 'g' },
    ['app.leads.addTrack', 'app.leads.queryTrackDetail'],
    { trackDetailItems: [{ id: '1' }] },
    { trackDetailItems: [{ id: '1', intentionTag: 5, trackContent: 'x', trackReturnTime: day }] },
  ],
  [
    'an order of services',
    () => orderServices({ externalOrderCode: 'h', skuList: [{ skuCode: 'Q', skuQuantity: 2 }] } as never).then(isDone),
    ['app.xhOrder.save', 'app.sch.order.page'],
    { orderList: [{ orderId: 1, orderState: 7, customerOrderSubs: [{ skuId: 'Q', itemCount: 2 }] }] },
    { orderList: [{ orderId: 2, orderState: 1, customerOrderSubs: [{ skuId: 'Q', itemCount: 2 }] }] },
  ],
  [
    "the end of a customer's quick sale",
    () => deleteCustomer({ batchCode: 'b', customerPin: 'c' }),
    ['app.sch.stagingBatch.del', 'app.sch.stagingBatch.query'],
    [{ batchCode: 'b', status: 1 }],
    [],
  ],
  [
    'SmartComfortQuickServiceOrderCheck/submitSchServiceProductOrder',
    { params: { batchCode: 'b', serviceProductItemDTOList: [{ productCode: 'Q' }] } },
    ['app.sch.serviceProduct.submit', 'app.sch.serviceProduct.query'],
    { serviceProductItemDTOList: [{ productCode: 'Q' }] },
    { serviceProductItemDTOList: [] },
  ],
  [
    'the submission of a quick sale',
    () =>
      dispatch({
        type: 'SmartComfortInformationFill/submitInteractionBatch',
        params: { batchCode: 'b', virtualAssetsFlag: false },
      }).then(Boolean),
    ['app.sch.stagingBatch.submit', 'app.sch.stagingBatch.query'],
    [{ batchCode: 'b', status: 1 }],
    [{ batchCode: 'b', status: 3 }],
  ],
  [
    'the day on which the work of a contract begins',
    () => changeStartDay('c', day),
    ['app.sch.contract.update.submit', 'app.sch.contract.detail'],
    contract,
    { ...contract, plannedCommenceDate: day },
  ],
  [
    'fewer goods of a contract',
    () =>
      reduceContract(
        'c',
        linesOf(contract).map((line) => ({ ...line, left: 1 })),
      ),
    ['app.sch.contract.update.submit', 'app.sch.contract.detail'],
    contract,
    { code: 'c', pendingOrderSkuList: [{ skuCode: '7', quantity: 1 }] },
  ],
  [
    'a transfer for services',
    () => confirmTransfer({ orderNum: '1', tradeNum: 't' }).then(isDone),
    ['app.xhOrder.phs.pay.confirm', 'app.xhOrder.phs.pay.detail'],
    { payStatus: 0 },
    { payStatus: 1 },
  ],
  [
    'a refund that is asked for again',
    () => retryRefund({ refundServiceId: '1', retryTradeCode: '1-1' }),
    ['app.xhOrder.refund.apply', 'app.xhOrder.refund.detail'],
    { refundStatus: 1, retryTradeCode: '1-1' },
    { refundStatus: 1, retryTradeCode: '1-2' },
  ],
  [
    'the recommendation of an upgrade',
    () => recommend({ qyId: '1', qyPin: 'q' }, { industryId: '2' }, 0, ''),
    ['app.qlf.recommenderApprove', 'app.qlf.upgradeApplyInfo'],
    { applyStatus: 20 },
    { applyStatus: 40 },
  ],
  [
    'who looks after a circle friend',
    () => assignServicePerson({ processCd: '1', qyPin: 'q', person: { servicerErp: 'x' } }),
    ['app.qlf.managerApprove', 'app.qlf.upgradeApplyInfo'],
    {},
    { servicerErp: 'x' },
  ],
  ...['ExamineAndApproveCommision/toUpdateFlow', 'DepositApprovalDetails/workFlowFunc'].map(
    (type) =>
      [
        type,
        { payload: { instanceId: '1', opinion: 1, comments: 'x' } },
        ['app.workFlow.flowPassOrReject', 'app.workFlow.queryWorkFlowInfo'],
        { flowInstanceInfo: { auth: true } },
        { flowInstanceInfo: { auth: false, nodeChangeResults: [{ result: 'REJECT', remark: 'x' }] } },
      ] as const,
  ),
];

// The works find a router with one open page; void drops the value that playRouter returns, as the
// test doesn't need it.
beforeEach(() => void playRouter('home'));

test.each(works)("%s: what was done without an answer is called done, and isn't done twice", async (...work) => {
  // For an effect the first entry is the action's type as well as the test's name; for a function
  // it is the name alone.
  const [type, action, [write, look], before, after] = work;
  // isArriving says whether a request reaches the gateway, isDone whether the work has been
  // carried out there, and isLineUp whether looks get an answer. At first nothing arrives, but a
  // look would work.
  let [isArriving, isDone, isLineUp] = [false, false, true];
  const down = () => {
    throw new Error('no connection');
  };
  const { dispatch, calls } = freshApp({
    answers: {
      // Stands in for the call that changes something. It never reports success: a lost request
      // throws, and one that was carried out ends in an error of the gateway. A work can therefore
      // learn of its success only by looking.
      [write]() {
        // Once done, the work stays done, whatever becomes of later requests.
        isDone ||= isArriving;
        // The line breaks only now: some look before they write, too.
        isLineUp = !isArriving;
        // The gateway may also say no more than that it has had an error itself.
        return isDone ? { success: false, echo: true, code: '504' } : down();
      },
      // Shows the state as the gateway has it, not as the app believes it to be. With the line
      // down it throws, so that the work has no way to learn how its request ended.
      [look]() {
        if (!isLineUp) return down();
        const data = isDone ? after : before;
        return { data };
      },
      'app.userInfo.getBasicInfoByPinWithMask': { data: { pin: 'c' } },
    },
  });
  // The guide's pin is what the claimed order shows as its shopPin afterwards, and 'c' is the
  // customer in most of the table's data. A work that compares its result with the current user or
  // customer needs both in the store.
  dispatch({ type: 'Common/updateState', payload: { userInfo: { pin: 'guide' }, currentCpin: 'c' } });
  // Collects the calls of callbacks, which is how some effects report success.
  const heard = vi.fn();
  const said = vi.spyOn(KivToast, 'showString');
  // The effects call their callback by different names, so the same spy goes in under each of
  // them; an effect picks out the one it knows.
  const callbacks = {
    callback: heard,
    callBack: heard,
    detailCallBack: heard,
    successCallback: heard,
    successCallBack: heard,
  };
  const isCalledDone = async () => {
    // Forgets the calls of the previous try, so that one success can't be counted for the next.
    heard.mockClear();
    // The action is spread last, so its own fields win over the callbacks.
    const answer: unknown = await (typeof action === 'function'
      ? action()
      : dispatch({ type, ...callbacks, ...action } as never));
    // A work may answer with true, with the 'c' that it was about, or with an object whose success
    // is true. Anything else, undefined included, isn't success by its answer.
    const isSuccess = answer === true || answer === 'c' || (answer as { success?: boolean } | null)?.success === true;
    // Some works tell the user of their success in a message and return nothing of use; of the
    // messages just the last one counts.
    const isSaid = [t('revokeSuccess'), t('alreadyDeleted')].includes(String(said.mock.lastCall?.[0]));
    return isSuccess || isSaid || heard.mock.calls.length > 0;
  };
  // Counts the requests sent since the app was started for this work, not those of the latest try
  // alone, so the expected numbers add up from try to try.
  const sent = () => calls.filter(({ functionId }) => functionId === write).length;
  // First try: the request is lost and a look shows the state before. The work may not be called
  // done, and one request has been sent. The array is filled from left to right, so sent() counts
  // after the try has ended.
  expect([await isCalledDone(), sent()]).toEqual([false, 1]);
  isArriving = true;
  // Second try: this one must send again, as nothing was done before, which makes two requests. It
  // is carried out, but its answer is an error and the line is down for looks. Not knowing the
  // outcome, the work still may not be called done.
  expect([await isCalledDone(), sent()]).toEqual([false, 2]);
  isLineUp = true;
  // Third try: the look now shows the state after. The work is called done while the count stays
  // at 2; a 3 would mean that it had been done twice, such as a second product in the cart.
  expect([await isCalledDone(), sent()]).toEqual([true, 2]);
});
