import { KivNetInfo } from '#/host/KivNetInfo';
import { t } from '#/i18n/i18n';
import { NotSent, type ServiceResult } from './result';

/**
 * Sends what changes something, unless the device says that it has no network. What never went out counts as refused, so
 * nobody is sent to look whether it was done.
 */
export async function sendOnline<T>(send: () => Promise<ServiceResult<T>>): Promise<ServiceResult<T>> {
  if (await KivNetInfo.isOffline()) return { success: false, resCodeToMessage: t('networkError') };
  const answer = await send();
  return answer.error instanceof NotSent ? { ...answer, error: undefined } : answer;
}
