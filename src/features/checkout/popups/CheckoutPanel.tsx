import type { ReactNode } from 'react';
import { KivActionPanel, type KivActionPanelProps } from '#/components/sheet/KivActionPanel';
import { useSystemBack } from '#/shell/useSystemBack';

type Props = Pick<KivActionPanelProps, 'visible' | 'commonModelStyles' | 'panelStyle' | 'onClose' | 'detail'>;

/** Where a popup of the checkout comes up. Only its own controls and the way back close it, never a press beside it. */
export const CheckoutPanel = ({ detail, ...panel }: Props) => (
  <KivActionPanel {...panel} detail={<WayBack onBack={panel.onClose}>{detail}</WayBack>} />
);

/** Keeps the way back from leaving the checkout below, and what has been entered with it. */
function WayBack({ onBack, children }: { onBack?: () => void; children: ReactNode }) {
  const goBack = () => {
    onBack?.();
    return true;
  };
  useSystemBack(goBack);
  return children;
}
