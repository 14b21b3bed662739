import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { confirmed } from '#/components/dialog/confirmed';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { Actions, getCurrentRouteName } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { pageWaiter } from '#/shell/pageWaiter';
import { dispatch } from '#/shell/store';
import { convertFenToYuan } from '#/shell/utils/amounts';
import { obstacleTo } from '../obstacle';
import type { PayPageProps } from '../payRecords';
import type { PayWay } from '../payService';
import { confirmWay } from './confirmWay';
import { closePayPages, endPayment, isPayPageOnTop } from './endPayment';

/** What the pages that offer ways to pay have in common. */
export function usePayMenu({ payInfo, callback }: PayPageProps) {
  const leave = () => endPayment(callback);

  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  // Whoever comes back isn't asked for money that has arrived meanwhile.
  const isOnTop = useIsFocused();
  const wasCovered = useRef(false);
  const look = useEffectEvent(async (isStillOnTop: () => boolean) => {
    const obstacle = await obstacleTo(payInfo);
    if (obstacle?.outcome !== 'over' || !isStillOnTop()) return;
    toast(obstacle.text, 3000);
    leave();
  });
  useEffect(() => {
    if (!isOnTop) wasCovered.current = true;
    if (!isOnTop || !wasCovered.current) return undefined;
    let isStillOnTop = true;
    void look(() => isStillOnTop);
    return () => {
      isStillOnTop = false;
    };
  }, [isOnTop]);

  /** The store's cashier takes the money; everybody else sends the customer there with a code. */
  async function toCashier(): Promise<void> {
    if (!Global.isPosDevice || !getCurrentRouteName().includes('CashierOrderList')) {
      Actions.push({ routeName: 'ToCashierPay', props: { payInfo } });
      return;
    }
    const { orderNo: orderNum, userOrderPin: pin, payAmount, activityDiscountAmount } = payInfo;
    const content = t('cashierWithoutOffer', [moneyText(convertFenToYuan(payAmount))]);
    if (activityDiscountAmount && !(await confirmed({ content }))) return;
    closePayPages();
    void dispatch({ type: 'Pay/commonPay', payload: { orderType: 1, orderNum, pin, isAtCashier: true }, callback });
  }

  return {
    leave,
    toCashier,
    /** Settles how the customer pays. Answers nothing when there is nothing left to do here. */
    async confirm(way: PayWay): Promise<'confirmed' | 'refused' | undefined> {
      // Whoever has left in the meantime stays where they are.
      const isWanted = () => isOpen.current && isPayPageOnTop();
      const whenOnTop = pageWaiter();
      const outcome = await confirmWay(payInfo, way, isWanted);
      if (!isOpen.current) return undefined;
      // A notice has led to another page, and the customer is asked for the money already.
      if (!isPayPageOnTop()) await new Promise<void>(whenOnTop);
      if (outcome !== 'over') return outcome;
      leave();
      return undefined;
    },
  };
}
