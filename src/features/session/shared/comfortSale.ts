import { dispatch, getStore } from '#/shell/store';
import type { SaleState } from './commonState';
import { forgetCustomer, serveCustomer } from './customer';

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

function setSale(sale: Partial<SaleState>): void {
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
  // Nor the terms of a menu that sells to companies or on credit.
  const none = { businessType: '', smartContractInfo: {}, smartOpportunityInfo: {} };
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

/** For rooms below this one. */
export const comfortSaleEffects = {
  clearSmartComfortInfo: async (): Promise<void> => endComfortSale(),
};
