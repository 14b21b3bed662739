import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, useContext, useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';
import { KivActionPanel, type KivActionPanelProps } from '#/components/common/KivActionPanel';

type Props = Pick<KivActionPanelProps, 'visible' | 'commonModelStyles' | 'panelStyle' | 'onClose' | 'detail'>;

/** Where a popup of the checkout comes up. Only its own controls and the back key close it, never a press beside it. */
export const CheckoutPanel = ({ detail, ...panel }: Props) => (
  <KivActionPanel {...panel} detail={<BackKey onBack={panel.onClose}>{detail}</BackKey>} />
);

/** Keeps the back key from leaving the checkout below, and what has been entered with it. */
function BackKey({ onBack, children }: { onBack?: () => void; children: ReactNode }) {
  const page = useContext(NavigationContext);
  const goBack = useEffectEvent(() => {
    // A page above this one takes the key for itself.
    if (page?.isFocused() === false) return false;
    onBack?.();
    return true;
  });
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => goBack());
    return () => subscription.remove();
  }, []);
  return children;
}
