import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { defineModel, keeping, later } from '#/shell/store';
import type { Amount } from '#/shell/utils/amounts';
import type { CouponLists, RebateLists } from '../benefitRecords';
import type { DeliveryGoods, DeliveryPlan } from '../deliveryRecords';
import type { Agreement, InstallChoice, InvoiceInfo, InvoiceQualification, Settlement } from '../settlementRecords';
import { choicesOf, type EditedChoices } from './choices';
import { invoiceAfter, invoiceFor } from './invoice';

/** What the chosen way to pay demands of the invoice. */
export interface InvoiceDemands {
  mainActInfo: { isRealNameAuthentication: boolean; isTaxCodeShowIDCard: boolean };
  isDisabledTaxCode: boolean;
  isDisabledName: boolean;
}

export interface CheckoutState extends EditedChoices, InvoiceDemands, Required<DeliveryPlan> {
  orderCheck: Settlement | null;
  shopDirectCouponPrice: Amount;
  /** Coupons and rebates as the settlement has them. */
  coupon: CouponLists;
  settle: RebateLists;
  /** Goods with the mark `wlttpzsp` are brought to the customer. */
  wlttFlag: boolean;
  /** Hong Kong: large appliances whose installation is wanted. Nothing until a settlement has some. */
  skuBasicSpecialMap: InstallChoice | null;
  /** The chosen delivery of each kind of goods. */
  selectSmallVo: DeliveryGoods;
  selectLagVo: DeliveryGoods;
  selectKivLagVo: DeliveryGoods;
  selectKivFactoryDirectVo: DeliveryGoods;

  checkAddress: CustomerAddress | null;
  /** The customer has no address: the store's counts. */
  isUseShopAddress: boolean;
  /** `checkAddress` is the customer's usual one, which nobody chose for this order. */
  isUseDefault: boolean;
  /** Staff may add addresses for this customer. */
  addAddressPermission: boolean;
  userAddressList: readonly CustomerAddress[];

  invoiceInfo: InvoiceInfo;
  /** The company that gets special invoices; null for a customer who can't have them, undefined while nobody knows. */
  addedTaxInvoiceInfo: InvoiceQualification | null | undefined;
  remarks: string;
  validAgreement: Agreement | null;

  /** Grows when a checkout is cleared: answers to an earlier one come too late. */
  visit: number;
  /** "YYYY-MM-DD", the day of the settlement. */
  settledOn: string;
  /** The days on which the goods can come could not be had. */
  hasNoDays: boolean;
  /** The gateway may have changed the settlement, and the new one isn't here. No order is made of it. */
  isOutdated: boolean;
}

type State = CheckoutState;

const noDemands: InvoiceDemands = {
  mainActInfo: { isRealNameAuthentication: false, isTaxCodeShowIDCard: false },
  isDisabledTaxCode: false,
  isDisabledName: false,
};

const initial: State = {
  orderCheck: null,
  shopDirectCouponPrice: null,
  coupon: {},
  selectCoupon: {},
  dailyDeposit: {},
  totalDailyDepositPrice: null,
  variousMatesDiscount: [],
  taoGouDiscountVo: null,
  tradeInInfoVo: null,
  thirdPayInfoVo: null,
  ...noDemands,
  settle: {},
  selectSettle: {},
  wlttFlag: false,
  skuBasicSpecialMap: null,
  selectSmallVo: {},
  selectLagVo: {},
  selectKivLagVo: {},
  selectKivFactoryDirectVo: {},
  smallMediumVO: null,
  largeAppliancesVO: null,
  kivLargeAppliancesVO: null,
  kivFactoryDirectVO: null,
  checkAddress: null,
  isUseShopAddress: false,
  isUseDefault: false,
  addAddressPermission: false,
  userAddressList: [],
  invoiceInfo: invoiceFor(null),
  addedTaxInvoiceInfo: undefined,
  remarks: '',
  validAgreement: null,
  visit: 0,
  settledOn: '',
  hasNoDays: false,
  isOutdated: false,
};

const keep = keeping<State>();

/** The state of every checkout, and what changes it. Sales of another kind have a model of their own. */
export const checkoutParts = {
  state: initial,
  reducers: {
    setSelectCoupon: keep('selectCoupon'),
    setDailyDeposit: keep('dailyDeposit'),
    setTotalDailyDepositPrice: keep('totalDailyDepositPrice'),
    setVariousMatesDiscount: keep('variousMatesDiscount'),
    setTaoGouDiscount: keep('taoGouDiscountVo'),
    setTradeInInfoVo: keep('tradeInInfoVo'),
    setThirdPayInfoVo: keep('thirdPayInfoVo'),
    setSelectSettle: keep('selectSettle'),
    setSkuBasicSpecialMap: keep('skuBasicSpecialMap'),
    setSelectSmall: keep('selectSmallVo'),
    setSelectLag: keep('selectLagVo'),
    setSelectKivLag: keep('selectKivLagVo'),
    setSelectKivFactoryDirect: keep('selectKivFactoryDirectVo'),
    setInvoiceInfo: keep('invoiceInfo'),
    setAddedTaxInvoiceInfo: keep('addedTaxInvoiceInfo'),
    initInvoiceInfo: (state: State): State => ({ ...state, invoiceInfo: invoiceFor(state.checkAddress) }),
    updateInvoiceInfo: (state: State, { invoiceInfo }: { invoiceInfo: Partial<InvoiceInfo> }): State => ({
      ...state,
      invoiceInfo: { ...state.invoiceInfo, taxPhone: state.checkAddress?.mobile ?? '', ...invoiceInfo },
    }),
    setRemarks: keep('remarks'),
    setValidAgreement: keep('validAgreement'),
    setOutdated: keep('isOutdated'),
    setNoDays: keep('hasNoDays'),

    /** A settlement, with all that follows from it. */
    setSettlement: (state: State, { fields }: { fields: Partial<State> }): State => ({
      ...state,
      ...fields,
      isOutdated: false,
    }),
    setInvoiceDemands: (state: State, { demands }: { demands: InvoiceDemands }): State => ({ ...state, ...demands }),
    /** The goods of each kind with their calendars. */
    setDeliveryPlan: (state: State, { plan }: { plan: DeliveryPlan }): State => ({ ...state, ...plan }),
    /** Days that were chosen for merchants' goods. */
    setPopAppliancesMap: (state: State, { popAppliancesMap }: Pick<Settlement, 'popAppliancesMap'>): State => ({
      ...state,
      orderCheck: state.orderCheck && { ...state.orderCheck, popAppliancesMap },
    }),
    setAddressBook: (state: State, book: Pick<State, 'addAddressPermission' | 'userAddressList'>): State => ({
      ...state,
      addAddressPermission: book.addAddressPermission,
      userAddressList: book.userAddressList,
    }),
    /** Where the goods go; without an address, to the store. */
    setDestination: (
      state: State,
      { address, isUseDefault = false }: { address: CustomerAddress | null; isUseDefault?: boolean },
    ): State => ({
      ...state,
      checkAddress: address,
      isUseShopAddress: !address,
      isUseDefault,
      invoiceInfo: invoiceAfter({ invoice: state.invoiceInfo, from: state.checkAddress, to: address }),
    }),

    /** The popups show again what the sum includes. */
    restoreChoices: (state: State): State => (state.orderCheck ? { ...state, ...choicesOf(state.orderCheck) } : state),
    /** The next checkout finds nothing of this one. */
    initCheckInfo: ({ visit }: State): State => ({ ...initial, visit: visit + 1 }),
  },
};

/** The order that is being settled. */
export const orderCheck = defineModel({
  namespace: 'orderCheck',
  ofSale: true,
  ...checkoutParts,
  effects: later(() => import('./checkoutEffects')),
});

declare module '#/shell/store' {
  interface Models {
    orderCheck: typeof orderCheck;
  }
}
