import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import type { PageAnswer } from '#/components/common/recordPages';
import { t } from '#/i18n/i18n';
import { hasNoAnswer, type ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import { timeDiff } from '#/shell/time';

/** The clocks of device and gateway may differ by so much, in ms. */
const TOLERANCE = 60_000;

/**
 * Files a paper, once. Where the answer gets lost, `find` looks for papers with its number: one that has just come is
 * this one. Nothing when nobody knows whether it was filed, which the user has been told then.
 */
export async function filePaper<F extends { requestId: string }>(
  form: F,
  send: (form: F) => Promise<ServiceResult>,
  find: () => Promise<PageAnswer<{ createTime?: string }>>,
): Promise<ServiceResult | undefined> {
  const begun = Date.now() - TOLERANCE;
  const answer = await KivLoading.during(() =>
    writeOnce({
      place: `paper ${form.requestId}`,
      content: form,
      write: () => send(form),
      look: async () => ({ ...(await find()) }),
      isDone: ({ data }) => data?.content?.some(({ createTime }) => createTime && timeDiff(createTime, begun) >= 0),
    }),
  );
  if (!hasNoAnswer(answer)) return answer;
  toast(t('paperUnclear'), 3000);
  return undefined;
}
