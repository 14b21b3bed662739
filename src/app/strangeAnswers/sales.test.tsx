/*
 * Lists the screens of carts, checkouts, products, the smart home and service orders for
 * testScreens. product goes in uncalled as the loader of two detail screens; the order numbers and
 * codes written out here have to be ones that the demo company knows.
 */
import { product } from '#/../tests/strangeAnswers/demo';
import { testScreens } from '#/../tests/strangeAnswers/testScreens';

const contractCode = 'HT10010098';

// BilledProduct stands twice with one order code, once without and once with refreshOrderTypeFlag,
// so both ways of opening it are covered.
testScreens([
  ['ProductCart'],
  ['DeliveryProductCart'],
  ['ProductCartForQuick'],
  ['OrderCheckout', async () => ({ from: 'productCart' })],
  ['DeliveryDedOrderCheckout', async () => ({ from: 'productCart' })],
  ['AddressList'],
  ['ProductDetail', product],
  ['DeliveryProductList'],
  ['DeliveryProductDetail', product],
  ['ProductCollection'],
  ['SmartComfortHome'],
  ['SmartComfortHomeContract'],
  ['SmartComfortHomeContractDetail', async () => ({ contractCode })],
  ['QuickServicesOrderCheckout'],
  ['InformationFill'],
  ['SelectOpportunitiesView'],
  ['BilledProduct', async () => ({ externalOrderCode: 'HT10010091' })],
  ['BilledProduct', async () => ({ externalOrderCode: 'HT10010091', refreshOrderTypeFlag: 2 })],
  ['ApplyRefund', async () => ({ refundSkuInfo: { orderIdStr: '261001108', refundPayType: '101', number: 3 } })],
  ['ServiceRefundOrderDetail', async () => ({ refundServiceId: 'TK2610011081' })],
  ['ServiceOrderDetail', async () => ({ orderId: '261001111' })],
  ['ServiceGoodsPay', async () => ({ orderNum: '261001103', serviceGoodsAmount: '1980' })],
  ['BankTransferPay', async () => ({ orderNum: '261001105', payCode: '101', isBankTransferView: true })],
]);
