import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import { t } from '#/i18n/i18n';
import { hasNoAnswer, type ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';

/**
 * Files a paper, once: sent again, the same form gives the same paper. Nothing when nobody knows whether it was filed,
 * which the user has been told then.
 */
export async function filePaper<F extends { requestId: string }>(
  form: F,
  send: (form: F) => Promise<ServiceResult>,
): Promise<ServiceResult | undefined> {
  const write = () => send(form);
  const place = `paper ${form.requestId}`;
  const answer = await KivLoading.during(() =>
    writeOnce({ place, content: form, write, look: write, isDone: ({ success }) => success }),
  );
  if (!hasNoAnswer(answer)) return answer;
  toast(t('paperUnclear'), 3000);
  return undefined;
}
