import { KivLoading } from '#/components/common/KivLoading';
import { sayFailure } from '#/components/common/sayFailure';
import { t } from '#/i18n/i18n';
import { hasNoAnswer, type ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import { Actions, notePage } from '#/shell/Actions';
import { flowKeyRouteTable } from '../flow/flowKeyRouteTable';
import { queryMyApprovalList } from '../flow/workflowService';

interface Filing {
  send: () => Promise<ServiceResult>;
  /** What is filed. */
  lines: readonly object[];
  /** The list that shows what becomes of the application. */
  routeKey: 'InternalDelivery' | 'TransferApplication';
  /** Takes what was filed out of what is chosen. */
  onFiled: () => void;
}

/** The last thing that the staff member has asked for, whatever it was. */
const lastAsked = () => queryMyApprovalList({ keyWord: '', flowKey: '', pageNum: 1, pageSize: 1 });
type Asked = Awaited<ReturnType<typeof lastAsked>>;
const flowIn = ({ data }: Asked) => data?.list?.[0];

/** Files it once: where the answer gets lost, the approval that it waits for tells that it was filed. */
async function fileOnce({ send, lines, routeKey }: Filing): Promise<ServiceResult> {
  const before = await lastAsked();
  // Nothing is sent yet.
  if (hasNoAnswer(before)) return before;
  return writeOnce({
    place: `application ${routeKey}`,
    content: lines,
    write: send,
    look: lastAsked,
    isDone(after) {
      const flow = flowIn(after);
      const isOurs = flowKeyRouteTable.get(flow?.flowKey ?? '') === `${routeKey}Flow`;
      return before.success && isOurs && flow?.instanceId !== flowIn(before)?.instanceId;
    },
  });
}

/** Files an application for goods, and shows what came of it. */
export async function fileGoods(filing: Filing): Promise<void> {
  const { routeKey, onFiled } = filing;
  const isStillOnTop = notePage();
  const answer = await KivLoading.during(() => fileOnce(filing));
  // Without an answer the goods stay as well: the next press looks first.
  if (!answer.success) return sayFailure(answer, 'operationFailed');
  onFiled();
  if (!isStillOnTop()) return;
  const texts = { des: t('submitSuccessPendingApproval'), title: t('returnApplicationList') };
  Actions.push({ routeName: 'ResultPage', props: { status: true, ...texts, routeKey } });
}
