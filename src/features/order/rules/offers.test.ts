/*
 * Pins down which buttons master orders and quotations offer, and in which order. Each case joins
 * the offers with spaces and compares the whole string, so an extra, missing or moved button
 * fails. The base objects at the top are spread into the cases, which then override just the field
 * that matters. Quotations are checked together with the note that goes with them.
 */
import { expect, test } from 'vitest';
import { masterOffers } from './masterOffers';
import { quotationNote, quotationOffers } from './quotationOffers';

/**
 * The types are taken from the function's parameters, as the module doesn't export them.
 */
type Order = Parameters<typeof masterOffers>[0];
type Place = Parameters<typeof masterOffers>[1];

/**
 * Both fields are needed to count as a service order, which is looked at before warranty and
 * ordinary rules.
 */
const service = { orderBizType: 0, bizCode: 'B3' };
/**
 * State 1 is pending payment. `payable` brings the pay button and `orderCancelFlag` the cancel
 * button, each on its own.
 */
const unpaid = { orderState: 1, payable: true, orderCancelFlag: true };
/**
 * `shopPin` names who may cancel: with the pin "me" the order offers cancel and pay, with "other"
 * only pay.
 */
const warranty = { ...unpaid, orderType: 205, shopPin: 'me' };
const me = { pin: 'me' };
/**
 * A sample by its first line, as in a detail; rows say it with `orderProtoType` instead. The
 * delivery flag is set on purpose: while the sample waits in state 33, `requestDelivery` must win
 * over `deliveryInstallation`.
 */
const waitingSample = {
  orderState: 33,
  distributeInstallBtnShowFlag: true,
  customerOrderSubs: [{ templetType: 1 }],
};

// Several cases come in pairs that differ in the place alone. A service order with `payable:
// false` offers pay in a row but nothing on its own page. A terminal hides `deliveryInstallation`
// on a page but not in a row. A warranty order with `payable` undefined loses pay in a row,
// because `canPay` wants a true value, while a page refuses only false.
test.each<[string, Order, Place, string]>([
  ['unpaid', unpaid, {}, 'cancel pay'],
  ['only by third parties', { orderState: 1, thirdPayable: true }, {}, 'pay'],
  ['neither', { orderState: 1, payable: false, thirdPayable: false }, {}, ''],
  ['held back', { ...unpaid, thirdPartyPayLimit: { payable: false } }, {}, 'cancel'],
  ['not held back', { ...unpaid, thirdPartyPayLimit: { payable: true } }, {}, 'cancel pay'],
  ['paid meanwhile', { ...unpaid, orderState: 7 }, {}, ''],
  ['cancelled meanwhile', { ...unpaid, orderState: -100 }, {}, ''],
  [
    'on its way',
    { orderState: 7, modifyDeliveryBtnShowFlag: true, distributeInstallBtnShowFlag: true },
    {},
    'deliveryInstallation modifyOrder',
  ],
  ['of the store', { orderState: 7, modifyDeliveryBtnShowFlag: true }, { isStoreOrder: true }, ''],
  ['on a terminal', { orderState: 7, distributeInstallBtnShowFlag: true }, { isPosDevice: true }, ''],
  ['on a terminal, with a receipt', { orderState: 33, printAble: 3 }, { isPosDevice: true }, 'printReceipt'],
  [
    "in a terminal's list",
    { orderState: 7, distributeInstallBtnShowFlag: true },
    { isPosDevice: true, isRow: true },
    'deliveryInstallation',
  ],
  ['display sample in the store', waitingSample, {}, 'requestDelivery'],
  ['display sample in a row', { orderState: 33, orderProtoType: 1 }, { isRow: true }, 'requestDelivery'],
  [
    'display sample, asked for',
    { ...waitingSample, prototypeDistributeInfo: { deliveryDate: '2026-12-30' } },
    {},
    'deliveryInstallation',
  ],
  ['display sample on its way', { ...waitingSample, orderState: 7 }, {}, 'deliveryInstallation'],
  ['furniture', { orderState: 2 }, {}, 'pay'],
  ['furniture, being cancelled', { orderState: 2, orderCancelState: 1 }, {}, ''],
  ['service', { ...service, orderState: 1, payable: false }, { isRow: true }, 'pay'],
  ['service, by transfer', { ...service, orderState: 1, payable: false }, {}, ''],
  ['service, unpaid', { ...service, orderState: 1, payable: true }, {}, 'pay'],
  ['service, paid', { ...service, orderState: 18 }, {}, 'refund'],
  ['service, cancelled', { ...service, orderState: -100 }, {}, ''],
  ['warranty', warranty, me, 'cancel pay'],
  ["warranty, a colleague's", warranty, { pin: 'other' }, 'pay'],
  ['warranty, by transfer', { ...warranty, corporateTransferFlag: true }, me, 'cancel'],
  ['warranty, in a list', warranty, { ...me, isRow: true }, 'cancel pay'],
  ['warranty, by transfer, in a list', { ...warranty, payable: undefined }, { ...me, isRow: true }, 'cancel'],
  ['warranty, of the store', warranty, { ...me, isStoreOrder: true }, ''],
  ['warranty, delivered', { ...warranty, distributeInstallBtnShowFlag: true }, me, 'deliveryInstallation'],
  ['warranty with a receipt', { orderType: 210, orderState: 18, printAble: 3 }, { isPosDevice: true }, 'printReceipt'],
  ['warranty without one', { orderType: 210, orderState: 18, printAble: 2 }, { isPosDevice: true }, ''],
])('a master order offers: %s', (_, order, place, offers) => {
  expect(masterOffers(order, place).join(' ')).toBe(offers);
});

type Quotation = Parameters<typeof quotationOffers>[0];
/**
 * Builds the gateway's switch in the nested form that `findOrderConfig` searches by `itemCode`.
 * The value is text, so "0" is truthy and counts as a setting.
 */
const setting = (itemValue: string) => ({
  supportPlaceOrderConfig: { items: [{ itemCode: 'useVirtualAsserts', itemValue }] },
});

// Without a third value no note is expected. `rapidFlag: 2` takes cancel away and leaves
// `fillInCode` as the one offer for a quotation to submit. Setting "1" offers the code without a
// note, since the note looks at the order type and `useVirtualAsset`, not at the switch.
// `popOrderType` needs the cast because the rule's own type doesn't list it; it reaches `submit`
// through `shouldDisableVirtualAsset`.
test.each<[Quotation, string, string?]>([
  [{ orderState: 0 }, 'cancel viewProcess', 'processUnderReview'],
  [{ orderState: 0, rapidFlag: 2 }, 'viewProcess', 'processUnderReview'],
  [{ orderState: -1 }, 'delete'],
  [{ orderState: 3 }, 'delete'],
  [{ orderState: 2 }, ''],
  [{ orderState: 4 }, ''],
  [{ orderState: 1 }, 'cancel chooseVirtualAsset'],
  [{ orderState: 1, isCommonPin: true }, 'cancel submit'],
  [{ orderState: 1, orderType: 7 }, 'cancel submit'],
  [{ orderState: 1, popOrderType: 3 } as Quotation, 'cancel submit'],
  [{ orderState: 1, rapidFlag: 2 }, ''],
  [{ orderState: 1, orderType: 2, rapidFlag: 2 }, 'fillInCode', 'customerPickUpOrderVexaMiniProgram'],
  [{ orderState: 1, orderType: 10 }, 'cancel fillInCode', 'customerPickUpOrderVexaMiniProgram'],
  [{ orderState: 1, orderType: 4 }, ''],
  [{ orderState: 1, useVirtualAsset: 1 }, 'cancel fillInCode', 'customerPickUpOrderVexaMiniProgram'],
  [{ orderState: 1, ...setting('0') }, 'cancel submit'],
  [{ orderState: 1, ...setting('0'), rapidFlag: 2 }, ''],
  [{ orderState: 1, ...setting('1'), useVirtualAsset: 0 }, 'cancel fillInCode'],
  [{ orderState: 1, ...setting('2'), isCommonPin: false }, 'cancel chooseVirtualAsset'],
  [{ orderState: 1, ...setting('3') }, ''],
  [{ orderState: 1, ...setting('') }, 'cancel chooseVirtualAsset'],
])('the quotation %o offers: %s', (quotation, offers, note) => {
  // Comparing offers and note as one pair shows both in the message when either is wrong.
  expect([quotationOffers(quotation).join(' '), quotationNote(quotation)]).toEqual([offers, note]);
});
