/*
 * Searches services, adds them to a quick sale's cart and updates them there, with the loading
 * indicator up during each request. Results reach the caller in three ways: the search returns its
 * data, adding returns the whole answer, and updating hands its data to a callback. Failures are
 * told to the user here.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import type { Effects } from '#/shell/store';
import * as service from './serviceProductService';

export async function queryServiceProduct({
  params,
}: {
  params: service.ServiceSearch;
}): Promise<service.FoundServices | undefined> {
  const answer = await KivLoading.during(() => service.queryServiceProduct(params));
  if (answer.success && answer.data) return answer.data;
  sayFailure(answer, 'callFailed');
  return undefined;
}

type Counted = ReadonlyArray<{ productCode: string; quantity?: number }>;
/**
 * A missing list, service or quantity counts as 0, so a service that is new to the cart compares
 * like one whose count grew.
 */
const countOf = (services: Counted | null | undefined, code: string): number =>
  services?.find(({ productCode }) => productCode === code)?.quantity ?? 0;

/** Puts services into the customer's cart, and gives back what came of it. */
export async function addServiceProduct(
  { params }: { params: service.AddedServices },
  { select }: Effects,
): Promise<ServiceResult> {
  const { batchCode, serviceProductItemDTOList: added } = params;
  // Read before the write: `isDone` needs the counts from before the services were added.
  const before = select((s) => s.ProductCartForQuick.cartInfos.serviceProductInfos);
  const answer = await KivLoading.during(() =>
    writeOnce<unknown, service.ServiceOrderCheck>({
      place: `services of ${batchCode}`,
      content: params,
      write: () => service.addServiceProduct(params),
      look: () => service.querySchServiceProductOrderCheck({ batchCode }),
      // Done when the count of each added service has grown. With 1 before and 2 added, a look
      // that finds 3 passes as 3 > 1; one that still finds 1 doesn't. By how much it grew isn't
      // compared.
      isDone: ({ data }) =>
        added.every(({ productCode: code }) => countOf(data?.serviceProductItemDTOList, code) > countOf(before, code)),
    }),
  );
  if (answer.success) toast(t('addToCartSuccess'));
  else sayFailure(answer, 'callFailed');
  return answer;
}

interface Change {
  params: object;
  successCallBack?: (data: unknown) => void;
}

export async function updateServiceProduct({ params, successCallBack }: Change): Promise<void> {
  const answer = await KivLoading.during(() => service.updateServiceProduct(params));
  // A success without data counts as a failure too, and the callback doesn't run.
  if (answer.success && answer.data) successCallBack?.(answer.data);
  else sayFailure(answer, 'callFailed');
}
