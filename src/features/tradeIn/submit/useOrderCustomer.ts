import { useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { openCustomerAuth } from '#/features/customer/openCustomerAuth';
import { servedCustomer } from '#/features/session/customer';
import type { CustomerInfo } from '#/features/session/sessionRecords';
import { getBasicInfoByPinWithMask } from '#/features/session/sessionService';
import { Actions } from '#/shell/Actions';
import { getStore } from '#/shell/store';

type Customer = Partial<CustomerInfo>;

/** Strangers who share the store's own account can't trade anything in. */
function customerOfSale(): Customer {
  const state = getStore().getState();
  return state.Common.isPublicPin ? {} : servedCustomer(state);
}

/**
 * Whose old product it is. Whoever agrees here is known to this page alone: a sale below goes on with its own customer,
 * and the next one finds nothing of them. `onOther` runs when somebody else takes their place.
 */
export function useOrderCustomer(onOther?: () => void) {
  const [customer, setCustomer] = useState(customerOfSale);

  async function take(pin: string): Promise<void> {
    // Where they agreed, or were chosen.
    Actions.pop();
    if (customer.pin && customer.pin !== pin) onOther?.();
    setCustomer({});
    const answer = await KivLoading.during(() => getBasicInfoByPinWithMask({ pin, loadType: 3 }));
    if (answer.success && answer.data) setCustomer(answer.data);
    else sayFailure(answer, 'queryFailed');
  }
  function authorize(): void {
    const { shopId } = getStore().getState().Common.userInfo;
    openCustomerAuth({
      scene: { businessTypeCode: '1', authorizedScene: 2, content: JSON.stringify({ shopId }) },
      callback: (pin) => void (pin && take(pin)),
      isPersonal: true,
    });
  }
  return { customer, authorize };
}
