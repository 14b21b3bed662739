import type { GatewayFunctions } from '../types';
import { inWords } from '../words/worded';
import { activityCouponFunctions } from './activityCoupon';
import { affiliateFunctions } from './affiliate';
import { appointmentFunctions } from './appointment';
import { approvalFunctions } from './approval';
import { approvalDocumentsFunctions } from './approvalDocuments';
import { areasFunctions } from './areas';
import { assistantFunctions } from './assistant';
import { carrierPapersFunctions } from './carrierPapers';
import { cartFunctions } from './cart';
import { cartParkedFunctions } from './cartParked';
import { cartQuickFunctions } from './cartQuick';
import { checkInCardFunctions } from './checkInCard';
import { checkoutFunctions } from './checkout';
import { checkoutBenefitsFunctions } from './checkoutBenefits';
import { checkoutDeliveryFunctions } from './checkoutDelivery';
import { checkoutDiscountsFunctions } from './checkoutDiscounts';
import { checkoutInvoiceFunctions } from './checkoutInvoice';
import { checkoutOrderFunctions } from './checkoutOrder';
import { checkoutReceiptFunctions } from './checkoutReceipt';
import { checkoutThirdPayFunctions } from './checkoutThirdPay';
import { circleContactFunctions } from './circleContacts';
import { circleOpportunitiesFunctions } from './circleOpportunities';
import { circleSalesFunctions } from './circleSales';
import { circleUpgradesFunctions } from './circleUpgrades';
import { commissionFunctions } from './commission';
import { contractFunctions } from './contract';
import { couponVerifFunctions } from './couponVerif';
import { customerFunctions } from './customer';
import { customerAddressFunctions } from './customerAddress';
import { customerConsentFunctions } from './customerConsent';
import { dailyQuestionFunctions } from './dailyQuestion';
import { deliveryDepositOrderFunctions } from './deliveryDepositOrders';
import { depositFunctions } from './deposit';
import { educationFunctions } from './education';
import { equityFunctions } from './equity';
import { followUpFunctions } from './followUp';
import { giftReceiptFunctions } from './giftReceipt';
import { goodsAppointmentsFunctions } from './goodsAppointments';
import { homeFunctions } from './home';
import { homeBannerFunctions } from './homeBanner';
import { homeBoardsFunctions } from './homeBoards';
import { homeClassicFunctions } from './homeClassic';
import { homeNewsFunctions } from './homeNews';
import { homePageFunctions } from './homePage';
import { homeProductsFunctions } from './homeProducts';
import { homeServiceFunctions } from './homeServices';
import { homeTasksFunctions } from './homeTasks';
import { i18nFunctions } from './i18n';
import { internalOrderFunctions } from './internalOrder';
import { leadDetailFunctions } from './leadDetail';
import { leadFunctions } from './leads';
import { localFunctions } from './local';
import { messageFunctions } from './message';
import { miniAppFiguresFunctions } from './miniAppFigures';
import { miniAppPlatformFunctions } from './miniAppPlatform';
import { miniAppServicesFunctions } from './miniAppServices';
import { opinionFunctions } from './opinion';
import { opportunityFunctions } from './opportunities';
import { orderFunctions } from './order';
import { orderDeliveryFunctions } from './orderDelivery';
import { orderPhotosFunctions } from './orderPhotos';
import { orderQuotationFunctions } from './orderQuotation';
import { orderReceiptFunctions } from './orderReceipt';
import { payFunctions } from './pay';
import { performanceFunctions } from './performance';
import { pieceSaleFunctions } from './pieceSale';
import { pointsFunctions } from './points';
import { prestoreFunctions } from './prestore';
import { productCollectionFunctions } from './productCollection';
import { productDetailFunctions } from './productDetail';
import { productOffersFunctions } from './productOffers';
import { productSearchFunctions } from './productSearch';
import { promoterFunctions } from './promoter';
import { rapidDeliveryFunctions } from './rapidDelivery';
import { realNameFunctions } from './realName';
import { releaseFunctions } from './release';
import { serviceBatchFunctions } from './serviceBatches';
import { serviceOrderFunctions } from './serviceOrders';
import { serviceRefundFunctions } from './serviceRefunds';
import { sessionFunctions } from './session';
import { settingsFunctions } from './settings';
import { shipmentFunctions } from './shipment';
import { showroomVisitsFunctions } from './showroomVisits';
import { simulationFunctions } from './simulation';
import { simulationAssessFunctions } from './simulationAssess';
import { simulationVoiceFunctions } from './simulationVoice';
import { skinFunctions } from './skin';
import { stockFunctions } from './stock';
import { storeContentFunctions } from './storeContent';
import { surveyFunctions } from './survey';
import { tradeInFunctions } from './tradeIn';
import { transferFunctions } from './transfer';
import { warrantyFunctions } from './warranty';

/** Each feature has a file and a line. */
const worded: GatewayFunctions = {
  ...areasFunctions,
  ...assistantFunctions,
  ...homeServiceFunctions,
  ...serviceBatchFunctions,
  ...sessionFunctions,
  ...homeFunctions,
  ...homePageFunctions,
  ...homeBannerFunctions,
  ...homeBoardsFunctions,
  ...homeTasksFunctions,
  ...approvalFunctions,
  ...approvalDocumentsFunctions,
  ...homeNewsFunctions,
  ...homeProductsFunctions,
  ...homeClassicFunctions,
  ...settingsFunctions,
  ...skinFunctions,
  ...simulationFunctions,
  ...simulationAssessFunctions,
  ...productSearchFunctions,
  ...productDetailFunctions,
  ...productCollectionFunctions,
  ...productOffersFunctions,
  ...circleSalesFunctions,
  ...circleUpgradesFunctions,
  ...commissionFunctions,
  ...dailyQuestionFunctions,
  ...affiliateFunctions,
  ...customerFunctions,
  ...customerConsentFunctions,
  ...customerAddressFunctions,
  ...cartFunctions,
  ...cartParkedFunctions,
  ...cartQuickFunctions,
  ...checkoutFunctions,
  ...checkoutBenefitsFunctions,
  ...serviceOrderFunctions,
  ...serviceRefundFunctions,
  ...checkoutDiscountsFunctions,
  ...checkoutThirdPayFunctions,
  ...checkoutDeliveryFunctions,
  ...checkoutOrderFunctions,
  ...checkoutInvoiceFunctions,
  ...checkoutReceiptFunctions,
  ...pieceSaleFunctions,
  ...orderFunctions,
  ...orderDeliveryFunctions,
  ...orderQuotationFunctions,
  ...orderPhotosFunctions,
  ...orderReceiptFunctions,
  ...payFunctions,
  ...rapidDeliveryFunctions,
  ...shipmentFunctions,
  ...opinionFunctions,
  ...showroomVisitsFunctions,
  ...warrantyFunctions,
  ...stockFunctions,
  ...surveyFunctions,
  ...tradeInFunctions,
  ...transferFunctions,
  ...internalOrderFunctions,
  ...storeContentFunctions,
  ...contractFunctions,
  ...opportunityFunctions,
  ...couponVerifFunctions,
  ...deliveryDepositOrderFunctions,
  ...depositFunctions,
  ...prestoreFunctions,
  ...carrierPapersFunctions,
  ...educationFunctions,
  ...equityFunctions,
  ...followUpFunctions,
  ...leadFunctions,
  ...leadDetailFunctions,
  ...goodsAppointmentsFunctions,
  ...circleContactFunctions,
  ...circleOpportunitiesFunctions,
  ...activityCouponFunctions,
  ...giftReceiptFunctions,
  ...appointmentFunctions,
  ...messageFunctions,
  ...miniAppPlatformFunctions,
  ...miniAppServicesFunctions,
  ...miniAppFiguresFunctions,
  ...promoterFunctions,
  ...performanceFunctions,
  ...pointsFunctions,
  ...checkInCardFunctions,
  ...realNameFunctions,
  ...releaseFunctions,
  ...simulationVoiceFunctions,
};

/** Every function that the local gateway answers. */
export const functions: GatewayFunctions = {
  // These know their languages themselves.
  ...localFunctions,
  ...i18nFunctions,
  ...Object.fromEntries(Object.entries(worded).map(([id, handler]) => [id, inWords(handler)])),
};
