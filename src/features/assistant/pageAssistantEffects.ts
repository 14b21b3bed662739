import { request } from '#/net/request';
import type { Effects } from '#/shell/store';
import type { EventPage } from './pageAssistantModel';

const queryEventPageConfig = (params: { code: string | undefined }) =>
  request<EventPage>({ functionId: 'app.eventPage.config', method: 'GET', params });

export async function queryPageAssistantData({ code }: { code: string | undefined }, { put }: Effects): Promise<void> {
  const { success, data } = await queryEventPageConfig({ code });
  if (success && data) put({ type: 'PageAssistant/setPageAssistantData', pageAssistantData: data });
}
