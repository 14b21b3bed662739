import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { hasNoAnswer, NotSent, type ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import { operationTypeEnum } from '../enums';
import { type ChangedLine, reductionsOf, surplusOf } from './changedLines';
import type { ContractDetail } from './contractRecords';
import { type ContractChange, type ContractReduction, contractUpdateSubmit } from './contractService';
import { getContract } from './useContract';

/** Those of which something may have been taken off without an answer. */
const unclear = new Set<string>();

/** Changes a contract, once, and says why that failed. `isDone` looks for the change in the contract. */
async function changeContract(
  params: ContractChange,
  isDone: (contract: ContractDetail) => boolean,
  content: unknown = params,
): Promise<ServiceResult> {
  const answer = await KivLoading.during(() =>
    writeOnce({
      place: `contract ${params.code}`,
      content,
      write: () => contractUpdateSubmit(params),
      look: () => getContract(params.code),
      isDone: ({ data }) => data !== undefined && isDone(data),
    }),
  );
  const { success, resCodeToMessage } = answer;
  if (!success) toast(resCodeToMessage ? t('modifyFailedReason', [resCodeToMessage]) : t('callFailed'), 2000);
  return answer;
}

export async function changeStartDay(code: string, plannedCommenceDate: string): Promise<boolean> {
  const { success } = await changeContract(
    { code, operationType: operationTypeEnum.UPDATE_PLAN_START_TIME, plannedCommenceDate },
    (contract) => contract.plannedCommenceDate === plannedCommenceDate,
  );
  return success;
}

/** What has to go. Nothing without an answer, as the user knows. */
async function reductionsFor(code: string, lines: readonly ChangedLine[]): Promise<ContractReduction[] | undefined> {
  // If the contract holds fewer by now, a colleague has ordered some: what staff took off still has to go.
  if (!unclear.has(code)) return reductionsOf(lines);
  const answer = await KivLoading.during(() => getContract(code));
  if (answer.success && answer.data) return surplusOf(answer.data, lines);
  sayFailure(answer, 'callFailed', 2000);
  return undefined;
}

/** Takes off what isn't to stay. */
export async function reduceContract(code: string, lines: readonly ChangedLine[]): Promise<boolean> {
  const contractProductChangeList = await reductionsFor(code, lines);
  if (!contractProductChangeList) return false;
  if (contractProductChangeList.length) {
    const answer = await changeContract(
      { code, operationType: operationTypeEnum.MODIFY_PRODUCT, contractProductChangeList },
      (contract) => !surplusOf(contract, lines).length,
      lines,
    );
    if (hasNoAnswer(answer) && !(answer.error instanceof NotSent)) unclear.add(code);
    if (!answer.success) return false;
  }
  unclear.delete(code);
  return true;
}
