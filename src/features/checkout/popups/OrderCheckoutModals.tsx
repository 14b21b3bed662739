/*
 * Renders the popups of the checkout next to each other in one fragment. The page describes each
 * popup in a slot of its own, and the screen metrics they share are added here. There is no state:
 * a popup is up or hidden according to its slot.
 */
import type { ComponentType } from 'react';
import type { ScreenMetrics } from '#/features/session/commonModelStyles';
import {
  CouponModal,
  DailyDepositModal,
  DropPriceModal,
  ShopExclusiveDiscountModal,
  ThirdPayModal,
  ThirdPayNewModal,
  TradeInModal,
  VariousMatesDiscountModal,
} from './benefits/modals';
import { InvoiceModal } from './InvoiceModal';
import { AgreementModal } from './papers/AgreementModal';
import { NoGoodsAllModal, NoGoodsModal } from './papers/NoGoodsModal';
import { RebateModal } from './papers/RebateModal';
import { RemarksModal } from './papers/RemarksModal';

/** What one popup shows and calls, and whether it is up. */
type Slot<Modal> = Modal extends ComponentType<infer Props> ? Omit<Props, 'commonModelStyles'> : never;

/**
 * The slot types are derived from the popups' own props, so a changed popup shows as a type error
 * where its slot is filled. A slot left out means a popup without props of its own, not an error.
 */
interface Props {
  commonModelStyles: ScreenMetrics;
  couponModal?: Slot<typeof CouponModal>;
  dailyDepositModal?: Slot<typeof DailyDepositModal>;
  dropPriceModal?: Slot<typeof DropPriceModal>;
  variousMatesDiscountModal?: Slot<typeof VariousMatesDiscountModal>;
  shopExclusiveDiscountModal?: Slot<typeof ShopExclusiveDiscountModal>;
  tradeInModal?: Slot<typeof TradeInModal>;
  thirdPayModal?: Slot<typeof ThirdPayModal>;
  thirdPayNewModal?: Slot<typeof ThirdPayNewModal>;
  /**
   * InvoiceModal reads fields of `invoiceInfo` as soon as it renders, so it is mounted only once
   * this slot is there. The rebate popup is treated the same way; both lose their local state if
   * the slot goes away again.
   */
  invoiceModal?: Slot<typeof InvoiceModal>;
  remarksModal?: Slot<typeof RemarksModal>;
  noGoodsModal?: Slot<typeof NoGoodsModal>;
  noGoodsAllModal?: Slot<typeof NoGoodsAllModal>;
  rebateModal?: Slot<typeof RebateModal>;
  agreementModal?: Slot<typeof AgreementModal>;
}

/** The popups of the checkout. Place them from the start, all hidden; of two that are up, the later covers the other. */
export function OrderCheckoutModals({ commonModelStyles, ...slots }: Props) {
  // Spread after each slot, so the shared metrics win over anything of that name in it.
  const metrics = { commonModelStyles };
  // The order of these siblings decides which popup covers which, so moving one changes what is
  // seen when two are up.
  return (
    <>
      <CouponModal {...slots.couponModal} {...metrics} />
      <DailyDepositModal {...slots.dailyDepositModal} {...metrics} />
      <DropPriceModal {...slots.dropPriceModal} {...metrics} />
      <VariousMatesDiscountModal {...slots.variousMatesDiscountModal} {...metrics} />
      <ShopExclusiveDiscountModal {...slots.shopExclusiveDiscountModal} {...metrics} />
      <TradeInModal {...slots.tradeInModal} {...metrics} />
      <ThirdPayModal {...slots.thirdPayModal} {...metrics} />
      <ThirdPayNewModal {...slots.thirdPayNewModal} {...metrics} />
      {slots.invoiceModal && <InvoiceModal {...slots.invoiceModal} {...metrics} />}
      <RemarksModal {...slots.remarksModal} {...metrics} />
      <NoGoodsModal {...slots.noGoodsModal} {...metrics} />
      <NoGoodsAllModal {...slots.noGoodsAllModal} {...metrics} />
      {slots.rebateModal && <RebateModal {...slots.rebateModal} {...metrics} />}
      <AgreementModal {...slots.agreementModal} {...metrics} />
    </>
  );
}
