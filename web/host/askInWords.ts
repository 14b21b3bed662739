import { i18n } from '#/i18n/i18n';
import { getCurrentTenant } from '#/i18n/tenant';
import { askServer } from './server';

/** Asks the page's own server for something to read, which comes in the language of the page. */
export const askInWords = <T>(service: string, params: object): Promise<T> =>
  askServer<T>(service, { ...params, tenant: getCurrentTenant(), language: i18n.language });
