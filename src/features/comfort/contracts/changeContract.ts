import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { writeOnce } from '#/net/writeOnce';
import { operationTypeEnum } from '../enums';
import { type ChangedLine, surplusOf } from './changedLines';
import type { ContractDetail } from './contractRecords';
import { type ContractChange, contractUpdateSubmit } from './contractService';
import { getContract } from './useContract';

/** Changes a contract, once, and says why that failed. `isDone` looks for the change in the contract. */
async function changeContract(
  params: ContractChange,
  isDone: (contract: ContractDetail) => boolean,
  content: unknown = params,
): Promise<boolean> {
  const { success, resCodeToMessage } = await KivLoading.during(() =>
    writeOnce({
      place: `contract ${params.code}`,
      content,
      write: () => contractUpdateSubmit(params),
      look: () => getContract(params.code),
      isDone: ({ data }) => data !== undefined && isDone(data),
    }),
  );
  if (!success) toast(resCodeToMessage ? t('modifyFailedReason', [resCodeToMessage]) : t('callFailed'), 2000);
  return success;
}

export const changeStartDay = (code: string, plannedCommenceDate: string): Promise<boolean> =>
  changeContract(
    { code, operationType: operationTypeEnum.UPDATE_PLAN_START_TIME, plannedCommenceDate },
    (contract) => contract.plannedCommenceDate === plannedCommenceDate,
  );

/** Takes off what isn't to stay. */
export async function reduceContract(code: string, lines: readonly ChangedLine[]): Promise<boolean> {
  const answer = await KivLoading.during(() => getContract(code));
  if (!answer.success || !answer.data) {
    sayFailure(answer, 'callFailed', 2000);
    return false;
  }
  const contractProductChangeList = surplusOf(answer.data, lines);
  if (!contractProductChangeList.length) return true;
  return changeContract(
    { code, operationType: operationTypeEnum.MODIFY_PRODUCT, contractProductChangeList },
    (contract) => !surplusOf(contract, lines).length,
    lines,
  );
}
