import { KivActionPanel } from '#/components/sheet/KivActionPanel';
import { useSelect } from '#/shell/store';
import { type DatePopupProps, OrderDetailExpressDatePopup } from './OrderDetailExpressDatePopup';

/** The choice of a delivery day over the page that needs it. */
export function DatePanel({ visible, ...popup }: DatePopupProps & { visible: boolean }) {
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  return (
    <KivActionPanel
      visible={visible}
      commonModelStyles={commonModelStyles}
      detail={<OrderDetailExpressDatePopup {...popup} />}
    />
  );
}
