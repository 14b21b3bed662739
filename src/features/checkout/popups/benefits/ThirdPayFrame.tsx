/*
 * Puts two lists from the caller into the tabs of one popup and passes confirm and close straight
 * on. It keeps no choice itself.
 */
import type { ReactNode } from 'react';
import { PopupFrame } from '#/components/sheet/PopupFrame';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { PopupPage, PopupTabs } from '../PopupTabs';

interface Props {
  available: ReactNode;
  unavailable: ReactNode;
  onConfirm?: () => void;
  onHide?: () => void;
}

/** The activities of ways to pay, over the whole screen. */
export function ThirdPayFrame({ available, unavailable, onConfirm, onHide }: Props) {
  // The status bar is taken off the height so that the popup doesn't reach under it: 800 with a
  // bar of 24 leaves 776.
  const { height, statusBarHeight } = useSelect((state) => state.commonModelStyles);
  return (
    <PopupFrame
      title={t('thirdPay')}
      onHide={onHide}
      onConfirm={onConfirm}
      style={{ height: height - statusBarHeight }}
      bodyStyle={{ flex: 1 }}
    >
      <PopupTabs activeSize={18} underlineHeight={4}>
        <PopupPage tabLabel={t('optionalActivities')}>{available}</PopupPage>
        <PopupPage tabLabel={t('unavailableActivities')}>{unavailable}</PopupPage>
      </PopupTabs>
    </PopupFrame>
  );
}
