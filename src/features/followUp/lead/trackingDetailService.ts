import { request } from '#/net/request';
import type { PrivateNumber, PrivateNumberQuery } from '../records';

export const getPrivateNumber = (params: PrivateNumberQuery & { newVersionFlag: 1 }) =>
  request<PrivateNumber | null>({
    functionId: 'app.leads.getPrivacyNum',
    method: 'GET',
    numKeys: ['dataType', 'bizType'],
    params,
  });
