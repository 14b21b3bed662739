import { approvalFunctions } from '../approvals/approval';
import { approvalDocumentsFunctions } from '../approvals/approvalDocuments';
import { internalOrderFunctions } from '../approvals/internalOrder';
import { stockFunctions } from '../approvals/stock';
import { transferFunctions } from '../approvals/transfer';
import { assistantFunctions } from '../assistant/assistant';
import { cartFunctions, cartOperationFunctions } from '../cart/cart';
import { cartParkedFunctions } from '../cart/cartParked';
import { cartQuickFunctions, cartQuickOperationFunctions } from '../cart/cartQuick';
import { checkoutFunctions } from '../checkout/checkout';
import { checkoutBenefitsFunctions } from '../checkout/checkoutBenefits';
import { checkoutDeliveryFunctions } from '../checkout/checkoutDelivery';
import { checkoutDiscountsFunctions } from '../checkout/checkoutDiscounts';
import { checkoutInvoiceFunctions } from '../checkout/checkoutInvoice';
import { checkoutOrderFunctions } from '../checkout/checkoutOrder';
import { checkoutReceiptFunctions } from '../checkout/checkoutReceipt';
import { checkoutThirdPayFunctions } from '../checkout/checkoutThirdPay';
import { pieceSaleFunctions } from '../checkout/pieceSale';
import { circleContactFunctions } from '../circleFriends/circleContacts';
import { circleOpportunitiesFunctions } from '../circleFriends/circleOpportunities';
import { circleSalesFunctions } from '../circleFriends/circleSales';
import { circleUpgradesFunctions } from '../circleFriends/circleUpgrades';
import { contractFunctions } from '../comfort/contract';
import { opportunityFunctions } from '../comfort/opportunities';
import { serviceBatchFunctions } from '../comfort/serviceBatches';
import { serviceOrderFunctions } from '../comfort/serviceOrders';
import { serviceRefundFunctions } from '../comfort/serviceRefunds';
import { affiliateFunctions } from '../customer/affiliate';
import { areasFunctions } from '../customer/areas';
import { customerFunctions } from '../customer/customer';
import { customerAddressFunctions } from '../customer/customerAddress';
import { customerConsentFunctions } from '../customer/customerConsent';
import { deliveryDepositOrderFunctions } from '../deposit/deliveryDepositOrders';
import { depositFunctions } from '../deposit/deposit';
import { prestoreFunctions } from '../deposit/prestore';
import { carrierPapersFunctions } from '../documents/carrierPapers';
import { educationFunctions } from '../documents/education';
import { followUpFunctions } from '../followUp/followUp';
import { goodsAppointmentsFunctions } from '../followUp/goodsAppointments';
import { leadDetailFunctions } from '../followUp/leadDetail';
import { leadFunctions } from '../followUp/leads';
import { homeBannerFunctions } from '../home/homeBanner';
import { homeBoardsFunctions } from '../home/homeBoards';
import { homeClassicFunctions } from '../home/homeClassic';
import { homeNewsFunctions } from '../home/homeNews';
import { homePageFunctions } from '../home/homePage';
import { homeProductsFunctions } from '../home/homeProducts';
import { homeServiceFunctions } from '../home/homeServices';
import { homeTasksFunctions } from '../home/homeTasks';
import { i18nFunctions } from '../languages/i18n';
import { messageFunctions } from '../message/message';
import { miniAppFiguresFunctions } from '../miniapp/miniAppFigures';
import { miniAppPlatformFunctions } from '../miniapp/miniAppPlatform';
import { miniAppServicesFunctions } from '../miniapp/miniAppServices';
import { opinionFunctions } from '../miniapp/opinion';
import { showroomVisitsFunctions } from '../miniapp/showroomVisits';
import { surveyFunctions } from '../miniapp/survey';
import { orderFunctions } from '../order/order';
import { orderDeliveryFunctions } from '../order/orderDelivery';
import { orderPhotosFunctions } from '../order/orderPhotos';
import { orderQuotationFunctions } from '../order/orderQuotation';
import { orderReceiptFunctions } from '../order/orderReceipt';
import { orderSubmitFunctions } from '../order/orderSubmit';
import { rapidDeliveryFunctions } from '../order/rapidDelivery';
import { shipmentFunctions } from '../order/shipment';
import { warrantyFunctions } from '../order/warranty';
import { payFunctions } from '../pay/pay';
import { menuFunctions } from '../permissions/menus';
import { pointsFunctions } from '../points/points';
import { simulationFunctions } from '../practice/simulation';
import { simulationAssessFunctions } from '../practice/simulationAssess';
import { simulationVoiceFunctions } from '../practice/simulationVoice';
import { productCollectionFunctions } from '../product/productCollection';
import { productDetailFunctions } from '../product/productDetail';
import { productOffersFunctions } from '../product/productOffers';
import { productSearchFunctions } from '../product/productSearch';
import { commissionFunctions } from '../results/commission';
import { dailyQuestionFunctions } from '../results/dailyQuestion';
import { performanceFunctions } from '../results/performance';
import { promoterFunctions } from '../session/promoter';
import { realNameFunctions } from '../session/realName';
import { sessionFunctions } from '../session/session';
import { checkInCardFunctions } from '../settings/checkInCard';
import { releaseFunctions } from '../settings/release';
import { settingsFunctions } from '../settings/settings';
import { skinFunctions } from '../settings/skin';
import { storeContentFunctions } from '../settings/storeContent';
import { tradeInFunctions } from '../tradeIn/tradeIn';
import { activityCouponFunctions } from '../verification/activityCoupon';
import { appointmentFunctions } from '../verification/appointment';
import { couponVerifFunctions } from '../verification/couponVerif';
import { equityFunctions } from '../verification/equity';
import { giftReceiptFunctions } from '../verification/giftReceipt';
import { joinFunctions } from './joinFunctions';
import { localFunctions } from './local';
import { inWords } from './words/worded';

/** Each file of a room that answers functions has a line. */
const worded = joinFunctions(
  areasFunctions,
  assistantFunctions,
  homeServiceFunctions,
  serviceBatchFunctions,
  sessionFunctions,
  menuFunctions,
  homePageFunctions,
  homeBannerFunctions,
  homeBoardsFunctions,
  homeTasksFunctions,
  approvalFunctions,
  approvalDocumentsFunctions,
  homeNewsFunctions,
  homeProductsFunctions,
  homeClassicFunctions,
  settingsFunctions,
  skinFunctions,
  simulationFunctions,
  simulationAssessFunctions,
  productSearchFunctions,
  productDetailFunctions,
  productCollectionFunctions,
  productOffersFunctions,
  circleSalesFunctions,
  circleUpgradesFunctions,
  commissionFunctions,
  dailyQuestionFunctions,
  affiliateFunctions,
  customerFunctions,
  customerConsentFunctions,
  customerAddressFunctions,
  cartFunctions,
  cartOperationFunctions,
  cartParkedFunctions,
  cartQuickFunctions,
  cartQuickOperationFunctions,
  checkoutFunctions,
  checkoutBenefitsFunctions,
  serviceOrderFunctions,
  serviceRefundFunctions,
  checkoutDiscountsFunctions,
  checkoutThirdPayFunctions,
  checkoutDeliveryFunctions,
  checkoutOrderFunctions,
  checkoutInvoiceFunctions,
  checkoutReceiptFunctions,
  pieceSaleFunctions,
  orderFunctions,
  orderDeliveryFunctions,
  orderQuotationFunctions,
  orderSubmitFunctions,
  orderPhotosFunctions,
  orderReceiptFunctions,
  payFunctions,
  rapidDeliveryFunctions,
  shipmentFunctions,
  opinionFunctions,
  showroomVisitsFunctions,
  warrantyFunctions,
  stockFunctions,
  surveyFunctions,
  tradeInFunctions,
  transferFunctions,
  internalOrderFunctions,
  storeContentFunctions,
  contractFunctions,
  opportunityFunctions,
  couponVerifFunctions,
  deliveryDepositOrderFunctions,
  depositFunctions,
  prestoreFunctions,
  carrierPapersFunctions,
  educationFunctions,
  equityFunctions,
  followUpFunctions,
  leadFunctions,
  leadDetailFunctions,
  goodsAppointmentsFunctions,
  circleContactFunctions,
  circleOpportunitiesFunctions,
  activityCouponFunctions,
  giftReceiptFunctions,
  appointmentFunctions,
  messageFunctions,
  miniAppPlatformFunctions,
  miniAppServicesFunctions,
  miniAppFiguresFunctions,
  promoterFunctions,
  performanceFunctions,
  pointsFunctions,
  checkInCardFunctions,
  realNameFunctions,
  releaseFunctions,
  simulationVoiceFunctions,
);

/** Every function that the local gateway answers. */
export const functions = joinFunctions(
  // These know their languages themselves.
  localFunctions,
  i18nFunctions,
  Object.fromEntries(Object.entries(worded).map(([id, handler]) => [id, inWords(handler)])),
);
