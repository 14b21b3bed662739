import { askInWords } from './askInWords';
import { showSheet } from './sheet';
import { hostText } from './texts';

export interface ShownContract {
  contractCode: string;
  customerPin: string;
}

/** The customer has read the code of their contract, and agrees to it or leaves it for later. */
export async function answerContract(contract: ShownContract): Promise<void> {
  const isAgreed = await showSheet(
    hostText('customerPhone'),
    hostText('contractHint').replace('{code}', contract.contractCode),
    [
      { text: hostText('agree'), value: true },
      { text: hostText('later'), value: false },
    ],
  );
  if (!isAgreed) return;
  const { refusal } = await askInWords<{ refusal?: string }>('confirmContract', contract);
  if (refusal) await showSheet(hostText('customerPhone'), refusal, [{ text: hostText('gotIt'), value: '' }]);
}
