/*
 * Asks the server about tests and their items, all through call, which puts "assess." before the
 * name, so that 'item.create' is sent as 'assess.item.create'.
 */
import { hasNoAnswer, type ServiceResult } from '#/net/result';
import { callSimulation } from '../talk/callSimulation';
import type { AssessPaper } from './assessRecords';

const call = <T>(name: string, params: object) => callSimulation<T>(`assess.${name}`, params);

export const fetchAssessPaperDetail = (params: { paperCode: string }) => call<AssessPaper>('paper.detail', params);

export interface ItemToCreate {
  paperCode?: string;
  itemCode?: string;
  scenarioCode?: string;
  personaCode?: string;
  personaName?: string;
}

export const fetchAssessItemCreate = (params: ItemToCreate) => call<{ sessionKey?: string }>('item.create', params);

/** Telling it twice is the same as once: where the answer got lost, it is simply told again. */
export async function fetchAssessItemUpdate(params: {
  sessionKey: string;
  status: number;
  duration?: number;
}): Promise<ServiceResult> {
  const answer = await call('item.update', params);
  // An answer that reports a failure is returned as it is; a missing one leads to one more call,
  // whose outcome is final.
  return hasNoAnswer(answer) ? call('item.update', params) : answer;
}
