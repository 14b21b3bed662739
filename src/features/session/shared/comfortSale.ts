import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { pageOnTop } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { whenBackOnTop } from '#/shell/whenBackOnTop';
import { forgetCustomer, leaveCustomer, resumeCustomer, serveCustomer } from './customer';
import type { SaleState, WaitingSale } from './sale';

/** A sale of smart comfort: from a contract, from an opportunity, or without either. */
export type ComfortSale =
  /** `customerInfo` follows once the contract's customer has been decrypted. */
  | {
      salesScene: 'contractSales';
      externalOrderCode: string;
      customerInfo?: SaleState['smartContractInfo']['customerInfo'];
    }
  | { salesScene: 'opportunitySales'; externalOrderCode: string }
  /** Whoever is known already comes with their batch, else the sale finds its customer first. */
  | { salesScene: 'quickSales'; customer?: { pin: string; batchCode: string } };

const state = () => getStore().getState();

function setSale(sale: Pick<SaleState, 'salesScene' | 'smartContractInfo' | 'smartOpportunityInfo'>): void {
  dispatch({ type: 'Common/updateState', payload: sale });
}

/** Whether a contract or an opportunity is the one that is sold from already. */
function isUnderWay(sale: ComfortSale): boolean {
  const { salesScene, smartContractInfo, smartOpportunityInfo } = state().Common;
  if (sale.salesScene === 'quickSales' || sale.salesScene !== salesScene) return false;
  const { externalOrderCode } = salesScene === 'contractSales' ? smartContractInfo : smartOpportunityInfo;
  return sale.externalOrderCode === externalOrderCode;
}

/**
 * Begins a sale of smart comfort. Nothing goes along of the one before: contract, opportunity, batch, address and
 * customer. Going on with the same contract or opportunity keeps its customer.
 */
export function beginComfortSale(sale: ComfortSale): void {
  const isSame = isUnderWay(sale);
  if (!isSame) forgetCustomer();
  const { salesScene } = sale;
  const none = { smartContractInfo: {}, smartOpportunityInfo: {} };
  if (sale.salesScene === 'opportunitySales') {
    setSale({ ...none, salesScene, smartOpportunityInfo: { externalOrderCode: sale.externalOrderCode } });
  } else if (sale.salesScene === 'contractSales') {
    const { externalOrderCode, customerInfo = isSame ? state().Common.smartContractInfo.customerInfo : undefined } =
      sale;
    setSale({ ...none, salesScene, smartContractInfo: { externalOrderCode, customerInfo } });
  } else {
    setSale({ ...none, salesScene });
    if (!sale.customer) return;
    const { pin, batchCode } = sale.customer;
    serveCustomer({ pin });
    dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { batchCode } });
  }
}

/** Ends the sale that is under way, of whatever kind, and its customer with it. */
export function closeSale(): void {
  setSale({ salesScene: '', smartContractInfo: {}, smartOpportunityInfo: {} });
  forgetCustomer();
}

/** Ends the sale of smart comfort, if there is one. */
export function endComfortSale(): void {
  if (state().Common.salesScene) closeSale();
}

/**
 * Puts the sale that is under way aside, its customer and cart along with it, for what opens above the page on top.
 * It goes on as soon as that page is back, and ends when staff go further back than that.
 */
export function interruptSale(salesScene: SaleState['salesScene'] = ''): void {
  const { Common: before, SmartComfortHome, address } = state();
  const { smartQuickPayInfo } = SmartComfortHome;
  leaveCustomer();
  setSale({ salesScene, smartContractInfo: {}, smartOpportunityInfo: {} });
  const sale: WaitingSale = { page: pageOnTop(), isPublicPin: before.isPublicPin };
  const setWaiting = (waitingSales: readonly WaitingSale[]) =>
    dispatch({ type: 'Common/updateState', payload: { waitingSales } });
  if (before.currentCpin !== null || before.salesScene) setWaiting([...before.waitingSales, sale]);
  const stopWaiting = () => setWaiting(state().Common.waitingSales.filter((one) => one !== sale));
  const isSameStaff = () => {
    const { pin, shopId } = state().Common.userInfo;
    return pin === before.userInfo.pin && shopId === before.userInfo.shopId;
  };
  const goOn = () => {
    stopWaiting();
    // Another colleague or store goes on with nothing.
    if (!isSameStaff()) return closeSale();
    const { smartContractInfo, smartOpportunityInfo, businessType } = before;
    setSale({ salesScene: before.salesScene, smartContractInfo, smartOpportunityInfo });
    dispatch({ type: 'Common/setBusinessType', businessType });
    resumeCustomer(before);
    dispatch({ type: 'address/resumeCustomer', address });
    dispatch({ type: 'SmartComfortHome/updateState', payload: { smartQuickPayInfo } });
  };
  const end = () => {
    stopWaiting();
    if (isSameStaff() && !before.salesScene) void dispatch({ type: 'ProductCart/parkCart', sale: before });
  };
  whenBackOnTop(goOn, end);
}

/** For rooms below this one. */
export const comfortSaleEffects = {
  clearSmartComfortInfo: async (): Promise<void> => endComfortSale(),
  interruptSale: async ({ salesScene }: Partial<Pick<SaleState, 'salesScene'>>): Promise<void> =>
    interruptSale(salesScene),
  /** All strangers share one cart: another one has to wait until the sale that was put aside is over. Says so. */
  async mayServeStranger(): Promise<boolean> {
    const isFree = !state().Common.waitingSales.some(({ isPublicPin }) => isPublicPin);
    if (!isFree) toast(t('publicCustomerWaiting'));
    return isFree;
  },
};
