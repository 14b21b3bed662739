import { useState } from 'react';
import { dispatch, getStore, type RootState } from '#/shell/store';
import type { FlowInstance, Opinion } from '../flow/flowRecords';
import type { FlowLoad } from '../flow/loadFlow';
import { type Approval, useApproval } from '../useApproval';

interface Source<D> {
  instanceId: string;
  held: FlowInstance | undefined;
  queryFlow: (query: FlowLoad) => Promise<unknown>;
  loadDocument: (flow: FlowInstance) => Promise<unknown>;
  /** Where the model has what was loaded last. */
  documentIn: (state: RootState) => D;
}

/** An approval of goods that move, with its document. Both lie in the model of their kind, which other pages use too. */
export function useMoveApproval<D>(source: Source<D>): { approval: Approval; document: D | undefined } {
  const { instanceId, held, queryFlow, loadDocument, documentIn } = source;
  const [document, setDocument] = useState<D>();
  async function load(): Promise<boolean> {
    let loading: Promise<unknown> | undefined;
    const now = () => documentIn(getStore().getState());
    let before = now();
    await queryFlow({
      instanceId,
      callBack({ success, data }) {
        if (!success || !data?.flowInstanceInfo) return;
        before = now();
        loading = loadDocument(data.flowInstanceInfo);
      },
    });
    await loading;
    // A failure leaves the document of another approval there.
    setDocument(now() === before ? undefined : now());
    return loading !== undefined;
  }
  return { approval: useApproval({ instanceId, held, load }), document };
}

export const decideOnMove = (instanceId: string) => async (opinion: Opinion, comments: string) =>
  (await dispatch({ type: 'DepositApprovalDetails/workFlowFunc', payload: { instanceId, comments, opinion } })) ===
  true;
