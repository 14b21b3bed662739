import { dispatch, useSelect } from '#/shell/store';
import type { Approval } from '../useApproval';
import { type ApprovalProps, keysOf, useExamined } from './useExamined';

interface Kind extends ApprovalProps {
  processType: number;
  /** Without the key of its kind such an approval isn't found. */
  needsFlowKey?: boolean;
  /** Kinds of promotions that make a difference; the last one of the approval counts. */
  promotions?: readonly string[];
  /** The store's own discount always comes with it. */
  isDiscount?: boolean;
  isShared?: boolean;
}

interface QuotedApproval {
  id: string;
  approval: Approval;
  /** Whether it is about the store's own discount, too. */
  hasAudit: boolean;
}

/** A promotion type among others: "1,2" gives "2" where both count. */
export const promotionTypeOf = (promotionType: unknown, wanted: readonly string[]): string =>
  typeof promotionType === 'string' ? (promotionType.split(',').findLast((type) => wanted.includes(type)) ?? '') : '';

const DISCOUNT = '1';

/** An approval about a quotation, which is loaded with what is special about its discount. */
export function useQuotedApproval(kind: Kind): QuotedApproval {
  const {
    instanceId,
    processId = '',
    flowKey,
    processType,
    needsFlowKey,
    promotions = [],
    isDiscount,
    isShared,
  } = kind;
  const id = instanceId || processId;
  const hasDiscount = (promotionType: unknown) =>
    isDiscount === true || promotionTypeOf(promotionType, promotions) === DISCOUNT;
  const applyList = useSelect((state) => state.ExamineAndApproveCommision.applyList);
  const approval = useExamined({
    id: needsFlowKey && !flowKey ? '' : id,
    flowKey: needsFlowKey ? flowKey : undefined,
    loadDocument({ tmpOrderCode = '', promotionType }) {
      dispatch({ type: 'ExamineAndApproveCommision/setOrderCode', orderCode: tmpOrderCode });
      const payload = { tmpOrderCode };
      return [
        hasDiscount(promotionType) && dispatch({ type: 'ExamineAndApproveCommision/toGetAuditDetail', payload }),
        isShared === true && dispatch({ type: 'ExamineAndApproveCommision/toGetDifferentBusinesses', payload }),
        dispatch({
          type: 'ExamineAndApproveCommision/getProvisionalOrderDetail',
          payload: { processDTO: { processId: id, processType } },
        }),
      ];
    },
  });
  return { id, approval, hasAudit: hasDiscount(keysOf(applyList).promotionType) };
}
