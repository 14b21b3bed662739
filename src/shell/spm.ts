/** The site's part of every position code. */
export const SPM_A = 'a0441';

/** Page codes by route. */
export const SPM_B = {
  HomeView: 'b004630',
  ScanPage: '',
  ScanPageV2: '',
  ScanPageV3: '',
  ProductList: 'b004606',
  ProductListSearch: 'b004607',
  ProductDetail: 'b004608',
  PublicProductList: 'b004902',
  prototypeProductList: 'b004901',
  prototypeProductDetail: 'b004904',
  ProductCart: 'b004610',
  ProductCartForQuick: '',
  IntentionsListView: 'b004646',
  SharePage: '',
  OrderList: 'b004614',
  MasterOrderDetail: 'b004612',
  ExtendeWarrantyOrderDetail: 'b004639',
  ProvisionalOrderDetail: 'b004613',
  OrderSettlement: 'b004632',
  OrderCheckout: 'b004611',
  Pay: '',
  DepositDepositList: 'b004620',
  DepositDepositDetails: 'b004624',
  DepositSubmitDeposit: 'b004623',
  DepositSearchView: 'b004622',
  DepositRefundDepositList: 'b004621',
  DepositRefundDepositDetails: 'b004625',
  IdentityConfirmView: 'b004628',
  AddCustomerAddress: 'b004601',
  SmartComfortHome: 'b004605',
  AppleEduDiscountsProductList: '',
  Login: 'b003844',
  Loading: '',
  MessageCenter: 'b007654',
  PersonalCenter: 'b007653',
  ProductCollection: 'b007651',
  CustomerAuth: 'b007650',
  PrintReceipt: 'b007649',
  HouseOrderDetail: 'b007648',
  CashierOrderList: 'b007647',
  CustomerRegister: 'b007754',
  SalesOrderList: 'b007753',
  StaffPerformance: 'b007755',
  FlowApprovalList: 'b007756',
  EmployeePoints: 'b007760',
  IssueRecord: 'b007759',
  GrantPoints: 'b007762',
  GrowthCenter: 'b007761',
  /** Diagnostic events. */
  Monitor: 'b004627',
} as const;

/** Areas of the order operations. */
export const SPM_C = {
  OrderCheckout_Submit: 'c00009930',
  OrderSettlement_Confirm: 'c00009958',
  OrderList_ProvisionalOperate: 'c00009971',
  OrderList_MasterOperate: 'c00009969',
  ExtendedWarrantyOrderDetail_Operate: 'c00009967',
  MasterOrderDetail_Operate: 'c00009968',
  ProvisionalOrderDetail_Operate: 'c00009970',
} as const;

/**
 * The last part of a position code, the action. `buildSpm` puts it behind page and area:
 * `SPM_B.OrderSettlement`, `SPM_C.OrderSettlement_Confirm` and `orderConfirm` give
 * a0441.b004632.c00009958.orderConfirm. Here the value repeats its key, so the code ends in a
 * readable word, unlike the page and area codes. `as const` keeps the exact texts as types, but
 * `buildSpm` takes plain strings and joins them as they come: the order of page, area and action
 * rests with the caller, and a page whose code is empty leaves two dots side by side. Changing a
 * value changes the code that is sent, even if its key stays.
 */
export const SPM_D = {
  orderConfirm: 'orderConfirm',
  orderPayment: 'orderPayment',
  orderCancel: 'orderCancel',
  provisionalOrderSubmit: 'provisionalOrderSubmit',
  provisionalOrderCancel: 'provisionalOrderCancel',
  jumpToProductDetail: 'jumpToProductDetail',
} as const;

/** The position of a click: page, area and action. */
export const buildSpm = (b: string, c: string, d: string): string => `${SPM_A}.${b}.${c}.${d}`;
