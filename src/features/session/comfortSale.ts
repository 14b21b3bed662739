import { type Effects, getStore, type Sale, saleOf } from '#/shell/store';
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

/** Whether a contract or an opportunity is the one that is sold from already. */
function isUnderWay(wanted: ComfortSale, { salesScene, smartContractInfo, smartOpportunityInfo }: SaleState): boolean {
  if (wanted.salesScene === 'quickSales' || wanted.salesScene !== salesScene) return false;
  const { externalOrderCode } = salesScene === 'contractSales' ? smartContractInfo : smartOpportunityInfo;
  return wanted.externalOrderCode === externalOrderCode;
}

/**
 * Begins a sale of smart comfort. Nothing goes along of the one before: contract, opportunity, batch, address and
 * customer. Going on with the same contract or opportunity keeps its customer.
 */
export function beginComfortSale(wanted: ComfortSale, sale: Sale = getStore()): void {
  const { dispatch, getState } = sale;
  const before = getState().Common;
  const isSame = isUnderWay(wanted, before);
  if (!isSame) forgetCustomer(sale);
  const { salesScene } = wanted;
  // Nor the terms of a menu that sells to companies or on credit.
  const none = { businessType: '', smartContractInfo: {}, smartOpportunityInfo: {} };
  const set = (payload: Partial<SaleState>) =>
    dispatch({ type: 'Common/updateState', payload: { ...none, salesScene, ...payload } });
  if (wanted.salesScene === 'opportunitySales') {
    set({ smartOpportunityInfo: { externalOrderCode: wanted.externalOrderCode } });
  } else if (wanted.salesScene === 'contractSales') {
    const { externalOrderCode, customerInfo = isSame ? before.smartContractInfo.customerInfo : undefined } = wanted;
    set({ smartContractInfo: { externalOrderCode, customerInfo } });
  } else {
    set({});
    if (!wanted.customer) return;
    const { pin, batchCode } = wanted.customer;
    serveCustomer({ pin }, sale);
    dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { batchCode } });
  }
}

/** Ends a sale of whatever kind, and its customer with it. */
export function closeSale(sale: Sale = getStore()): void {
  const payload = { salesScene: '', smartContractInfo: {}, smartOpportunityInfo: {} } as const;
  sale.dispatch({ type: 'Common/updateState', payload });
  forgetCustomer(sale);
}

/** Ends the sale of smart comfort, if there is one. */
export function endComfortSale(sale: Sale = getStore()): void {
  if (sale.getState().Common.salesScene) closeSale(sale);
}

/** For rooms below this one. */
export const comfortSaleEffects = {
  clearSmartComfortInfo: async (_: object, tools: Effects): Promise<void> => endComfortSale(saleOf(tools)),
};
