/*
 * Puts two popups about goods into a `CheckoutPanel` each. The panel takes `visible` and
 * `commonModelStyles`, and the remaining props go to the popup. Neither panel is given an
 * `onClose`, so closing is left to the popup's own callbacks.
 */
import type { KivActionPanelProps } from '#/components/sheet/KivActionPanel';
import { CheckoutPanel } from '../CheckoutPanel';
import { OrderOnGoodsPopup, type OrderOnGoodsPopupProps } from './noGoods/OrderOnGoodsPopup';
import { OrderOnGoodsPopup2, type OrderOnGoodsPopup2Props } from './noGoods/OrderOnGoodsPopup2';

interface Panel {
  visible?: boolean;
  commonModelStyles?: KivActionPanelProps['commonModelStyles'];
}

/**
 * `removeProducts` is left out because callers pass it as `onRemoveProducts`; the modal hands it
 * on under the popup's name.
 */
interface NoGoodsModalProps extends Panel, Omit<OrderOnGoodsPopupProps, 'removeProducts'> {
  onRemoveProducts?: () => void;
}

interface NoGoodsAllModalProps extends Panel, OrderOnGoodsPopup2Props {}

/** The two that only their own buttons close. */
export const NoGoodsModal = ({ visible, commonModelStyles, onRemoveProducts, ...popup }: NoGoodsModalProps) => (
  <CheckoutPanel
    visible={visible}
    commonModelStyles={commonModelStyles}
    detail={<OrderOnGoodsPopup {...popup} removeProducts={onRemoveProducts} />}
  />
);

export const NoGoodsAllModal = ({ visible, commonModelStyles, ...popup }: NoGoodsAllModalProps) => (
  <CheckoutPanel visible={visible} commonModelStyles={commonModelStyles} detail={<OrderOnGoodsPopup2 {...popup} />} />
);
