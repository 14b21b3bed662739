/*
 * Shows `OrderRebatePopup` in a `CheckoutPanel`, splitting the panel's props from the popup's.
 */
import type { KivActionPanelProps } from '#/components/sheet/KivActionPanel';
import { CheckoutPanel } from '../CheckoutPanel';
import { OrderRebatePopup, type OrderRebatePopupProps } from './rebate/OrderRebatePopup';

export interface RebateModalProps extends OrderRebatePopupProps {
  visible?: boolean;
  commonModelStyles?: KivActionPanelProps['commonModelStyles'];
}

/**
 * `onHide` stays among the popup's props, so both can call it; a close from the panel passes
 * 'handleData'.
 */
export const RebateModal = ({ visible, commonModelStyles, ...popup }: RebateModalProps) => (
  <CheckoutPanel
    visible={visible}
    commonModelStyles={commonModelStyles}
    onClose={() => popup.onHide?.('handleData')}
    detail={<OrderRebatePopup {...popup} />}
  />
);
