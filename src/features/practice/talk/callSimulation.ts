import { ContentTypeEnum } from '#/net/headers';
import { request } from '#/net/request';

/** Calls a gateway function of the practice. Codes and keys are texts, however they arrive: they are compared, and name files. */
export const callSimulation = <T = unknown>(name: string, params: object) =>
  request<T>({
    functionId: `app.simulation.${name}`,
    header: { 'Content-Type': ContentTypeEnum.json },
    params,
    bigNumKeys: ['sessionKey', 'itemCode', 'scenarioCode', 'personaCode'],
    numKeys: ['sceneType', 'sortOrder', 'category'],
  });
