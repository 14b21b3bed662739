import { toast } from '#/components/dialog/KivToast';
import { type MessageKey, t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';
import { replaceEmoji } from '#/shell/utils';
import { parseRecord } from '#/shell/utils/records';
import type { DecisionRules } from '../DecisionDialog';
import { type FlowInstance, type Opinion, opinionEnum } from '../flow/flowRecords';
import { type Approval, useApproval } from '../useApproval';

/** What an approval is opened with. */
export interface ApprovalProps {
  instanceId?: string;
  /** The same id, as orders name it. */
  processId?: string;
  flowKey?: string;
  /** "approvalList" or "orderList". */
  fromPage?: string;
}

/** The keys with which the document of an approval is found. */
interface DocumentKeys {
  ruleCode?: string;
  tmpOrderCode?: string;
  /** The same of a deposit. */
  orderCode?: string;
  /** Kinds of promotions, joined by commas. */
  promotionType?: unknown;
}

export const keysOf = ({ dataMap }: Partial<FlowInstance>): DocumentKeys => parseRecord(dataMap ?? '') ?? {};

interface Examined {
  id: string;
  flowKey?: string;
  loadDocument: (keys: DocumentKeys, flow: FlowInstance) => ReadonlyArray<Promise<unknown> | false>;
}

/** An approval that lies in `ExamineAndApproveCommision`, beside what it decides on. */
export function useExamined({ id, flowKey, loadDocument }: Examined): Approval {
  const held = useSelect((state) => state.ExamineAndApproveCommision.applyList);
  async function load(): Promise<boolean> {
    let documents: Promise<unknown> | undefined;
    await dispatch({
      type: 'ExamineAndApproveCommision/getApplyList',
      payload: { keyWord: id, ...(flowKey && { flowKey }) },
      callback(flow) {
        if (flow) documents = Promise.all(loadDocument(keysOf(flow), flow));
      },
    });
    await documents;
    return documents !== undefined;
  }
  return useApproval({ instanceId: id, held, load });
}

interface Rules {
  id: string;
  flowKey?: string;
  placeholder: (opinion: Opinion) => MessageKey;
  needsRemark?: boolean;
}

/** A refusal is explained, a yes may be. */
export const reasonOrRemark = (opinion: Opinion): MessageKey =>
  opinion === opinionEnum.AGREE ? 'fillInRemarkInformationOptional' : 'fillInRejectionReason';

/** How such an approval is decided. */
export const examineRules = ({ id, flowKey, placeholder, needsRemark }: Rules): DecisionRules => ({
  clean: replaceEmoji,
  placeholder: (opinion) => t(placeholder(opinion)),
  askForRemark: needsRemark ? () => toast(t('remarkInformationNotNull'), 1500) : undefined,
  async decide(opinion, comments) {
    let isTaken = false;
    await dispatch({
      type: 'ExamineAndApproveCommision/toUpdateFlow',
      payload: { instanceId: id, comments, opinion, ...(flowKey && { flowKey }) },
      callback() {
        isTaken = true;
      },
    });
    return isTaken;
  },
});
