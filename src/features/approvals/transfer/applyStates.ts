import { flowStatusEnum } from '#/shell/enums';
import { applyStatusEnum } from './transferRecords';

const { accept, reject, checking } = flowStatusEnum;

/** How an application looks in a list, by its state; one that the gateway alone knows looks refused. */
const states: Readonly<Partial<Record<number, string>>> = {
  [applyStatusEnum.pending]: checking,
  [applyStatusEnum.approved]: accept,
  [applyStatusEnum.rejected]: reject,
  3: reject,
};
export const stateOfTransfer = (applyStatus: number | undefined): string => states[applyStatus ?? -1] ?? checking;
