import { flowStatusEnum } from '#/shell/enums';
import { planStatusEnum } from './deliveryRecords';

const { accept, reject, checking } = flowStatusEnum;

const states: Readonly<Partial<Record<number, string>>> = {
  [planStatusEnum.pending]: checking,
  [planStatusEnum.approved]: accept,
  [planStatusEnum.rejected]: reject,
};

/** How an order looks, by its state; one that isn't known looks like none. */
export const stateOfPlan = (flwStatus: number | undefined): string => states[flwStatus ?? 0] ?? '';
