import { dispatch, getStore } from '#/shell/store';

const common = () => getStore().getState().Common;

/** Serves the customer whom a message is about. Gives back what returns to the sale that was interrupted. */
export function serveCustomerOfMessage(pin: string): () => void {
  const { currentCpin, isPublicPin, customerInfo, regionalAddress } = common();
  void dispatch({ type: 'Common/getUserInfoWithPin', payload: { pin } });
  dispatch({ type: 'Common/setCurrentCpin', currentCpin: pin });
  dispatch({ type: 'Common/setIsPublicPin', isPublicPin: false });
  if (currentCpin === pin) return () => {};
  return () => {
    // Someone else may have begun a sale, or signed out.
    if (common().currentCpin !== pin) return;
    if (currentCpin) {
      dispatch({ type: 'Common/setCustomerInfo', customerInfo });
      dispatch({ type: 'Common/setCurrentCpin', currentCpin });
      dispatch({ type: 'Common/setIsPublicPin', isPublicPin });
      dispatch({ type: 'Common/setRegionalAddress', address: regionalAddress });
      void dispatch({ type: 'ProductCart/getQueryCartNum' });
    } else forgetCustomer();
  };
}

export function forgetCustomer(): void {
  dispatch({ type: 'Common/setClearCustomerInfo' });
  dispatch({ type: 'ProductCart/setQueryNum', queryCartNum: 0, cartId: null });
}
