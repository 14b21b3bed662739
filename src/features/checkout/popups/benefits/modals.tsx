/*
 * Wraps each benefit popup in a checkout panel, which makes the modals that the checkout shows.
 * `inPanel` builds the wrapper. Where a popup names its callbacks differently, a small adapter
 * maps the shared `onSubmit`, `onSelect` and `onChange` to its own names first.
 */
import type { ComponentProps, ComponentType } from 'react';
import type { KivActionPanelProps } from '#/components/sheet/KivActionPanel';
import type { Coupon, DailyDeposit } from '../../benefitRecords';
import { CheckoutPanel } from '../CheckoutPanel';
import { BundleDealPopup } from './BundleDealPopup';
import { OrderCouponPopup } from './OrderCouponPopup';
import { OrderDailyDepositPopup } from './OrderDailyDepositPopup';
import { OrderDropPricePopup } from './OrderDropPricePopup';
import { OrderShopExclusiveDiscountPopup } from './OrderShopExclusiveDiscountPopup';
import { OrderThirdPayPopup } from './OrderThirdPayPopup';
import { OrderThirdPayPopupNew } from './OrderThirdPayPopupNew';
import { OrderTradeInPopup } from './OrderTradeInPopup';
import { OrderVariousMatesDiscountPopup } from './OrderVariousMatesDiscountPopup';

/**
 * What the panel needs on top of the popup's own props.
 */
type PanelProps = Pick<KivActionPanelProps, 'visible' | 'commonModelStyles'>;

/** The popup in a panel that comes up while `visible` is set. */
function inPanel<P extends { onHide?: () => void }>(Popup: ComponentType<P>) {
  // The same `onHide` serves the panel's closing and the popup's. Call `inPanel` at module level
  // only: a call during a render would make a new component type each time, and React would mount
  // the popup afresh and lose its state.
  return (props: P & PanelProps) => (
    <CheckoutPanel
      visible={props.visible}
      commonModelStyles={props.commonModelStyles}
      onClose={props.onHide}
      detail={<Popup {...props} />}
    />
  );
}

/**
 * Only the named props are taken over from the popup, so a new one must be added here before
 * callers can pass it.
 */
interface CouponProps extends Pick<ComponentProps<typeof OrderCouponPopup>, 'coupon' | 'onHide'> {
  onSubmit?: () => void;
  onSelect?: (coupon: Coupon) => void;
}
export const CouponModal = inPanel(({ onSubmit, onSelect, ...popup }: CouponProps) => (
  <OrderCouponPopup {...popup} onSureExpress={onSubmit} onSelectCoupon={onSelect} />
));

type DepositData = 'dailyDeposit' | 'totalDailyDepositPrice' | 'onHide';
interface DepositProps extends Pick<ComponentProps<typeof OrderDailyDepositPopup>, DepositData> {
  onSubmit?: () => void;
  onSelect?: (deposit: DailyDeposit) => void;
}
/**
 * The rest of the props go through unchanged; just the two callbacks are renamed.
 */
export const DailyDepositModal = inPanel(({ onSubmit, onSelect, ...popup }: DepositProps) => (
  <OrderDailyDepositPopup {...popup} onSureExpress={onSubmit} onSelectDailyDeposit={onSelect} />
));

type ExclusivePopup = ComponentProps<typeof OrderShopExclusiveDiscountPopup>;
/**
 * `onChangeDiscount` is left out so that callers have one name for it, `onChange`.
 */
interface ExclusiveProps extends Omit<ExclusivePopup, 'onChangeDiscount'> {
  onChange?: ExclusivePopup['onChangeDiscount'];
}
export const ShopExclusiveDiscountModal = inPanel(({ onChange, ...popup }: ExclusiveProps) => (
  <OrderShopExclusiveDiscountPopup {...popup} onChangeDiscount={onChange} />
));

/**
 * These popups already use the names that callers pass, so they need no adapter.
 */
export const BundleDealModal = inPanel(BundleDealPopup);
export const DropPriceModal = inPanel(OrderDropPricePopup);
export const VariousMatesDiscountModal = inPanel(OrderVariousMatesDiscountPopup);
export const TradeInModal = inPanel(OrderTradeInPopup);
export const ThirdPayModal = inPanel(OrderThirdPayPopup);
export const ThirdPayNewModal = inPanel(OrderThirdPayPopupNew);
