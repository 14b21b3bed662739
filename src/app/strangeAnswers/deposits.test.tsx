/*
 * Lists deposit, prestore, delivery, operator and education discount screens for testScreens, each
 * with a loader of its props where it takes any. The numbers and codes written here, and the rows
 * found through the helpers of demo, are what the screens open on, so they have to stay in step
 * with the demo company's data.
 */
import { customer, deposit, detailOf, orderWith, prepayment, quotation } from '#/../tests/strangeAnswers/demo';
import { testScreens } from '#/../tests/strangeAnswers/testScreens';
import { newDraft } from '#/features/deposit/daily/submit/draft';

// Each loader is a function, so nothing is asked and no draft is made while the table is built.
// DeliveryDedOrderListView stands twice, without props and with an initial status. The test on
// transferStatus is strict: an order with '0' as a text, or with none, isn't taken.
testScreens([
  ['DepositDepositList'],
  ['DepositDepositDetails', async () => ({ depositNum: '510010062' })],
  ['DepositSearchResultView', async () => ({ word: '电视', draft: newDraft() })],
  ['DepositRefundDepositList'],
  ['DepositRefundDepositDetails', async () => ({ refundNum: '610010060' })],
  ['DepositApprovalDetails', async () => ({ instanceId: '1001-610010060' })],
  ['PrestoreActivityList'],
  ['PrestoreActivityDetails', async () => ({ code: 'YCF0101' })],
  ['PrestoreSubmitOrder', prepayment],
  ['PrestoreOrderList'],
  ['DeliveryDedOrderListView'],
  ['DeliveryDedOrderListView', async () => ({ initialMasterStatus: '18' })],
  [
    'DeliveryDedMasterOrderDetailView',
    async () => detailOf(await orderWith((one) => one.transferStatus === 0, { superOrderTypeScene: 2 })),
  ],
  ['DeliveryDedProvisionalOrderDetailView', () => quotation(2)],
  ['DeliveryDedToSalesOrderCheckout', deposit],
  ['DeliveryApprovalDelivery', async () => ({ instanceId: '1001-BJ21001999' })],
  ['PrestoreOrderDetails', async () => ({ depositNum: '710010049' })],
  ['PrestoreRefundOrderList'],
  ['PrestoreRefundOrderDetails', async () => ({ refundNum: '81001005001' })],
  ['PrestoreApprovalDetails', async () => ({ instanceId: '1001-81001005001' })],
  ['OperatorOrderList'],
  ['OperatorDetails', async () => ({ formNum: '310010031' })],
  ['OperatorApprovalDetails', async () => ({ instanceId: '1001-310010031' })],
  ['AppleEduDiscountsProductList'],
  ['AppleEduDiscountsApplyProductList', async () => ({ customerPin: customer })],
  ['AppleEduDiscountsApplyList'],
  ['AppleEduDiscountsApplyDetails', async () => ({ formNum: '410010030' })],
  ['AppleEduDiscountsApprovalDetails', async () => ({ instanceId: '1001-410010030' })],
]);
