import { formResult } from '#/components/dialog/formResult';
import { sayFailure } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { fileOnce } from '#/net/fileOnce';
import type { ServiceResult } from '#/net/result';
import type { RouteName } from '#/shell/feature';
import { queryMyApprovalList } from '../flow/workflowService';
import { flowKeyRouteTable } from '../flowKeyRouteTable';

interface Filing {
  send: () => Promise<ServiceResult>;
  /** The list that shows what becomes of the application. */
  routeKey: 'InternalDelivery' | 'TransferApplication';
  /** Where the goods are chosen and looked over. */
  pages: readonly RouteName[];
  /** Takes what was filed out of what is chosen. */
  onFiled: () => void;
}

/** Files an application for goods, and shows what came of it. */
export async function fileGoods({ send, routeKey, pages, onFiled }: Filing): Promise<void> {
  const result = formResult();
  const answer = await fileOnce({
    send,
    // The last thing that the staff member has asked for, whatever it was.
    async isFiled(isNew) {
      const { data } = await queryMyApprovalList({ keyWord: '', flowKey: '', pageNum: 1, pageSize: 1 });
      const flow = data?.list?.[0];
      return flowKeyRouteTable.get(flow?.flowKey ?? '') === `${routeKey}Flow` && isNew(flow?.startTime);
    },
    list: { routeName: routeKey },
    pages,
    forget: onFiled,
  });
  if (!answer) return;
  if (!answer.success) return sayFailure(answer, 'operationFailed');
  onFiled();
  const texts = { des: t('submitSuccessPendingApproval'), title: t('returnApplicationList') };
  result.above({ routeName: 'ResultPage', props: { status: true, ...texts, routeKey } }, t('submitSuccess'));
}
