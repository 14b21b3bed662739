/*
 * Renders the popups of the checkout page and connects each to the checkout's state and to the
 * handlers that act on it. What is open comes from three sources: `benefits.popup` for the popups
 * staff open, `screen.shortage` for goods that can't be had, and `submit.prompt` for the
 * agreement. A choice made in a popup goes to a handler of `benefits`, from there into the
 * checkout model, and comes back through `useCheckout` as new props. The component holds no state
 * of its own.
 */
import { hasAddedTax, orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { t } from '#/i18n/i18n';
import { isTovrinTenant } from '#/i18n/tenant';
import { useSelect } from '#/shell/store';
import { computerPlus } from '#/shell/utils/amounts';
import { BundleDealModal } from '../../popups/benefits/modals';
import { CheckoutPanel } from '../../popups/CheckoutPanel';
import { OrderCheckoutModals } from '../../popups/OrderCheckoutModals';
import { OrderExternalOrderCodePopup } from '../../popups/papers/remarks/OrderExternalOrderCodePopup';
import { useCheckoutPage } from '../CheckoutContext';
import { productsOf, withNames } from '../goods/settledGoods';
import type { Submit } from '../submit/useSubmit';
import { useCheckout } from '../useCheckout';
import type { CheckoutScreen } from '../useCheckoutScreen';
import { offeredInvoices, withoutUnknown } from './possibleInvoices';
import { getInvoiceRemarkMaxLengthByTenant, getRemarkTitleByTenant } from './remarkTenant';
import type { Benefits, PopupKey } from './useBenefits';

/** The remark of a normal sale is printed on its invoice. */
export const remarkRules = (settleType: number) =>
  settleType === orderTypeEnum.normal
    ? { title: getRemarkTitleByTenant(), max: getInvoiceRemarkMaxLengthByTenant() }
    : { title: 'remark' as const, max: 100 };

interface Props {
  /**
   * Gives the shortage of goods and the two ways out of it: go on without them, or back to the
   * cart.
   */
  screen: CheckoutScreen;
  /**
   * The agreement popup is up while the prompt's name is `agreement`. It closes through
   * `hidePrompt`, not through `benefits.hide`.
   */
  submit: Submit;
  /**
   * Has to be the same object that opens the popups: `popup` is state inside one call of
   * `useBenefits`, so the result of a second call would never show here what the first has opened.
   */
  benefits: Benefits;
}

/** Everything that comes up over the page. */
export function CheckoutPopups({ screen, submit, benefits }: Props) {
  const { settleType, choices, choose } = useCheckoutPage();
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  const checkout = useCheckout((checkout) => checkout);
  const { popup, hide: onHide } = benefits;
  // There may be no settlement, hence the `?.` and the fallbacks on everything read from it below.
  const { orderCheck: settlement, checkAddress, shopDirectCouponPrice } = checkout;
  // Compares with the one open key, so of the popups that use it at most one is visible. The
  // popups for shortage and agreement set `visible` themselves, because they don't depend on that
  // key.
  const at = (key: PopupKey) => ({ visible: popup === key, onHide });
  // `shortage` has three forms: `undefined` when nothing is short, `'all'` when nothing is left to
  // sell, and otherwise a record of the products and services concerned. The first opens neither
  // shortage popup, and the other two each have their own, so both can't be up together. The one
  // for `'all'` also stays away once the cart has changed.
  const { shortage, onBackShoppingCart } = screen;
  const clickName = settleType === orderTypeEnum.AppleEducation ? t('back') : '';
  const imgPrefix = settlement?.cartVO?.imgPrefix ?? '';
  // Needed to tell the trade-in popup whether it deals with a single piece. One product with a
  // `num` of 1 is single; one with a `num` of 2, or two products of 1 each, are not.
  const products = productsOf(settlement?.cartVO?.productInfos);
  const { title, max } = remarkRules(settleType);
  // `maxPrice` adds the drop price already given back to the total to pay: with 90 to pay and 10
  // given, the limit passed is 100. The popups `variousMatesDiscount` and `shopExclusive` show the
  // same list, so a press in either changes what both would show. The invoice popup is offered
  // special invoices only once the look-up of the qualification has given an answer.
  return (
    <>
      <OrderCheckoutModals
        commonModelStyles={commonModelStyles}
        couponModal={{
          ...at('coupon'),
          coupon: checkout.selectCoupon,
          onSelect: benefits.onSelectCoupon,
          onSubmit: benefits.onSureCoupon,
        }}
        dailyDepositModal={{
          ...at('dailyDeposit'),
          dailyDeposit: checkout.dailyDeposit,
          totalDailyDepositPrice: checkout.totalDailyDepositPrice,
          onSelect: benefits.onSelectDailyDeposit,
          onSubmit: benefits.onSureDailyDeposit,
        }}
        dropPriceModal={{
          ...at('dropPrice'),
          dropPrice: shopDirectCouponPrice,
          maxPrice: computerPlus(settlement?.totalPayPrice, shopDirectCouponPrice),
          onSubmit: benefits.onChangeDropPrice,
        }}
        variousMatesDiscountModal={{
          ...at('variousMatesDiscount'),
          actInfoList: checkout.variousMatesDiscount,
          onSelect: benefits.onSelectVariousMatesDiscount,
          onSubmit: benefits.onSureVariousMatesDiscount,
        }}
        shopExclusiveDiscountModal={{
          ...at('shopExclusive'),
          actInfoList: checkout.variousMatesDiscount,
          onlyExclusiveDiscountTab: isTovrinTenant(),
          onSelect: benefits.onSelectVariousMatesDiscount,
          onChange: benefits.onChangeVariousMatesDiscount,
          onSubmit: benefits.onSureVariousMatesDiscount,
        }}
        tradeInModal={{
          ...at('tradeIn'),
          tradeInInfoVo: checkout.tradeInInfoVo,
          imgPrefix,
          isSingleProduct: products.length === 1 && products[0]?.num === 1,
          onSelect: benefits.onSelectTradeIn,
          onSubmit: benefits.onSureTradeIn,
        }}
        thirdPayModal={{
          ...at('thirdPay'),
          thirdPayInfoVo: checkout.thirdPayInfoVo,
          onSelect: benefits.onSelectThirdPay,
          onSubmit: benefits.onSureThirdPay,
        }}
        thirdPayNewModal={{
          ...at('thirdPayNew'),
          thirdPayInfoVo: checkout.thirdPayInfoVo,
          onSelect: benefits.onSelectThirdPayNew,
          onSubmit: benefits.onSureThirdPayNew,
        }}
        invoiceModal={{
          ...at('invoice'),
          checkAddress,
          invoiceInfo: checkout.invoiceInfo,
          invoiceConfig: withoutUnknown(checkout, offeredInvoices(checkout, settleType, choices.thirdPayConfigs)),
          hasAddedTax: hasAddedTax.includes(settleType),
          addedTaxInvoiceInfo: checkout.addedTaxInvoiceInfo,
          isDisabledName: checkout.isDisabledName,
          isDisabledTaxCode: checkout.isDisabledTaxCode,
          onSubmit: benefits.submitInvoice,
        }}
        remarksModal={{
          ...at('remark'),
          remarks: checkout.remarks,
          title: t(title),
          max,
          onSubmit: benefits.submitRemarks,
        }}
        rebateModal={{
          ...at('rebate'),
          settleInfo: checkout.selectSettle,
          imgPrefix,
          smallMediumVO: checkout.smallMediumVO,
          largeAppliancesVO: checkout.largeAppliancesVO,
          kivLargeAppliancesVO: checkout.kivLargeAppliancesVO,
          kivFactoryDirectVO: checkout.kivFactoryDirectVO,
          onSelect: benefits.onSelectRebate,
          onSelectDanFan: benefits.onSelectDanFan,
          // Checks the choice without saving it or closing the popup. The arrow also keeps an
          // argument passed by the popup from being taken for `isConfirmed`.
          checkReCouponActivity: () => void benefits.checkReCouponActivity(),
          // The same check, but when it lets the choice through, the rebate is saved and the popup
          // closes after that.
          onSubmit: () => void benefits.checkReCouponActivity(true),
        }}
        noGoodsModal={{
          visible: shortage !== undefined && shortage !== 'all',
          items:
            shortage && shortage !== 'all'
              ? [
                  ...withNames(shortage.unusableProducts, settlement),
                  ...shortage.serviceChangeList.map((service) => ({ type: 5, ...service })),
                ]
              : [],
          imgPrefix,
          clickName,
          onRemoveProducts: screen.ignoreShortage,
          onBackShoppingCart,
        }}
        noGoodsAllModal={{ visible: shortage === 'all' && !screen.isCartChanged, clickName, onBackShoppingCart }}
        agreementModal={{
          visible: submit.prompt?.name === 'agreement',
          agreement: checkout.validAgreement,
          onSubmit: submit.acceptAgreement,
          onHide: submit.hidePrompt,
        }}
      />
      <BundleDealModal
        {...at('bundleDeal')}
        commonModelStyles={commonModelStyles}
        taoGouDiscountVo={checkout.taoGouDiscountVo}
        onSubmit={benefits.onSureBundleDeal}
      />
      <CheckoutPanel
        visible={popup === 'externalOrderCode'}
        onClose={onHide}
        commonModelStyles={commonModelStyles}
        detail={
          <OrderExternalOrderCodePopup
            title={t('externalOrderCode')}
            placeholderText={t('externalOrderCode')}
            outValue={choices.externalOrderCode}
            onSubmit={(externalOrderCode) => choose({ externalOrderCode })}
            onHide={onHide}
          />
        }
      />
    </>
  );
}
