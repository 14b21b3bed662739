/*
 * Hands testScreens the screens of orders, renewals, transfers, internal deliveries and two
 * approvals, with the props that they open on. Where a screen needs an order of a certain kind,
 * orderWith gets a condition on the order, and in some rows detailOf makes the props from what it
 * finds.
 */
import { detailOf, oldProduct, orderWith, quotation } from '#/../tests/strangeAnswers/demo';
import { testScreens, withoutProps } from '#/../tests/strangeAnswers/testScreens';

// withoutProps holds the second place so that the number, 1 or 2, can stand third. Boolean as a
// condition takes any order there is.
testScreens([
  ['OrderList', withoutProps, 1],
  ['OrderList', withoutProps, 2],
  ['MasterOrderDetail', async () => detailOf(await orderWith((one) => one.orderSubExtendedWarrantyDTOList?.length))],
  ['ProvisionalOrderDetail', quotation],
  ['ExtendeWarrantyOrderDetail', async () => detailOf(await orderWith(Boolean, { superOrderTypeScene: 4 }))],
  [
    'OrderDistribute',
    async () => ({ orderDetail: await orderWith((one) => one.distributeInstallBtnShowFlag && one.address) }),
  ],
  ['OrderEditShippingInfoView', () => orderWith((one) => one.modifyDeliveryBtnShowFlag)],
  ['RapidDeliveryOrderList'],
  ['OldToNew'],
  ['RenewOrderList'],
  ['RenewOrderDetail', oldProduct],
  ['RenewActivity'],
  ['SaleableList'],
  ['TransferApplication'],
  ['TransferDetail', async () => ({ transfer: { moveNo: 'DH1001012' } })],
  ['InternalDelivery'],
  ['InternalDeliveryDetail', async () => ({ plan: { poPlanNo: 'NB1001011' } })],
  ['ApprovalSellOnCredit', async () => ({ instanceId: '1001-BJ11001972', flowKey: 'CreditSalesOrder' })],
  ['ApprovalCommisRuleDeclare', async () => ({ instanceId: '1001-YJ1001' })],
]);
