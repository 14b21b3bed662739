/*
 * Loads an approval flow together with the document it is about, and hands both to the shared
 * approval page. `load` asks for the flow first, because the flow carries the number that the
 * document is asked for with. `useApproval` gets `load` and the flow held here, and the page draws
 * its history from the flow that comes back. A decision goes through the store.
 */
import { useState } from 'react';
import { sayFailure } from '#/components/dialog/sayFailure';
import { acceptedText } from '#/components/form/acceptedText';
import type { ApprovalDocument } from '#/features/approvals/ApprovalBody';
import { ApprovalPage } from '#/features/approvals/ApprovalPage';
import type { FlowInstance, Opinion } from '#/features/approvals/flow/flowRecords';
import { stepsOfTimeline } from '#/features/approvals/flow/history';
import { flowLoader } from '#/features/approvals/flow/loadFlow';
import { queryDocumentFlow } from '#/features/approvals/flow/workflowService';
import { useApproval } from '#/features/approvals/useApproval';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import { dispatch } from '#/shell/store';

export interface ApprovalProps {
  instanceId: string;
  /** Where a decision has to show. */
  fromPage?: string;
}

interface Props<D> extends ApprovalProps {
  title: string;
  /** Goes along with the question for the approval. */
  asker?: { pin?: string };
  /** Asks for what the approval is about. */
  getDocument: (number: string) => Promise<ServiceResult<D>>;
  /**
   * Turns the loaded record into what the approval page can show; it is called on each render that
   * has a document.
   */
  documentOf: (document: D) => ApprovalDocument;
}

/** The approval of a document without a model of its own. */
export function DocumentApproval<D extends object>(props: Props<D>) {
  const { instanceId, fromPage, title, asker, getDocument, documentOf } = props;
  // The initializer runs once, so one loader lasts as long as the component, and `asker` is taken
  // from the first render. Its fields are spread last and win over those of the flow.
  const [loadFlow] = useState(() => flowLoader((flow) => queryDocumentFlow({ ...flow, ...asker }), 2000));
  const [held, setHeld] = useState<FlowInstance>();
  const [document, setDocument] = useState<D>();

  async function load(): Promise<boolean> {
    // Filled by the callback below. It stays undefined if the callback isn't called or brings no
    // flow.
    let flow: FlowInstance | undefined;
    await loadFlow({ instanceId }, ({ flowInstanceInfo }) => {
      flow = flowInstanceInfo ?? undefined;
    });
    // Nothing has been set yet, so a flow and document from an earlier load stay as they are.
    if (!flow) return false;
    // Without its number the document is left out, and the history shows.
    const answer = flow.flowKeyUniqueId ? await getDocument(flow.flowKeyUniqueId) : undefined;
    // A failed document is reported, but the load still counts as done, as the flow can be shown
    // without it.
    if (answer && !answer.success) sayFailure(answer, 'requestFailed', 2000);
    setHeld(flow);
    setDocument(answer?.data);
    return true;
  }
  const approval = useApproval({ instanceId, held, load });
  // Only a strict `true` from the store counts as decided; any other result becomes `false`.
  const decide = async (opinion: Opinion, comments: string) =>
    (await dispatch({
      type: 'DepositApprovalDetails/workFlowFunc',
      payload: { instanceId, opinion, comments: comments.trim() },
    })) === true;
  return (
    <ApprovalPage
      title={title}
      approval={approval}
      document={document && documentOf(document)}
      history={stepsOfTimeline(approval.flow?.nodeChangeResults)}
      rules={{ decide, placeholder: () => t('remarkInputTips'), clean: acceptedText }}
      fromPage={fromPage}
    />
  );
}
