/*
 * Shows `OrderRemarksPopup` in a `CheckoutPanel`, splitting the panel's props from the popup's.
 */
import type { KivActionPanelProps } from '#/components/sheet/KivActionPanel';
import { CheckoutPanel } from '../CheckoutPanel';
import { OrderRemarksPopup, type OrderRemarksPopupProps } from './remarks/OrderRemarksPopup';

interface RemarksModalProps extends OrderRemarksPopupProps {
  visible?: boolean;
  commonModelStyles?: KivActionPanelProps['commonModelStyles'];
}

/**
 * `onHide` serves twice: as the panel's `onClose` and, within the rest props, for the popup
 * itself.
 */
export const RemarksModal = ({ visible, commonModelStyles, ...popup }: RemarksModalProps) => (
  <CheckoutPanel
    visible={visible}
    commonModelStyles={commonModelStyles}
    onClose={popup.onHide}
    detail={<OrderRemarksPopup {...popup} />}
  />
);
