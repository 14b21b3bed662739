/*
 * Loads an event page by its code. The code is stored before the request goes out, and so it
 * decides later whether the answer still counts.
 */
import { request } from '#/net/request';
import type { Effects } from '#/shell/store';
import type { EventPage } from './pageAssistantModel';

const queryEventPageConfig = (params: { code: string | undefined }) =>
  request<EventPage>({ functionId: 'app.eventPage.config', method: 'GET', bigNumKeys: ['type'], params });

export async function queryPageAssistantData(
  { code }: { code: string | undefined },
  { put, select }: Effects,
): Promise<void> {
  // Reads the store anew at each call: if B is asked for while A is loading, A's late answer is
  // dropped.
  const isCurrent = () => select((s) => s.PageAssistant.code) === code;
  if (!isCurrent()) put({ type: 'PageAssistant/setPageAssistantData', pageAssistantData: {}, code });
  const { success, data } = await queryEventPageConfig({ code });
  if (success && data && isCurrent())
    put({ type: 'PageAssistant/setPageAssistantData', pageAssistantData: data, code });
}
