import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import type { MessageKey } from '#/i18n/i18n';
import { sensitiveInfoDecrypt } from './sensitiveInfo';

/** The phone number behind a masked one. Where it can't be had, says so and gives nothing. */
export async function getRealPhone(
  customerPhoneEncrypt: string,
  otherwise: MessageKey = 'callFailed',
): Promise<string | undefined> {
  const answer = await KivLoading.during(() => sensitiveInfoDecrypt({ customerPhoneEncrypt }));
  const phone = answer.success ? answer.data?.customerPhone : undefined;
  if (!phone) sayFailure(answer, otherwise);
  return phone;
}
