/*
 * Holds the approval that is open together with the documents it decides on. Effects are imported
 * on demand and write through the setters, while begin empties everything as soon as a different
 * id is asked for. Asking for the same id again keeps what is there, so a reload doesn't blank the
 * page.
 */
import { defineModel, keeping, later } from '#/shell/store';
import type { FlowInstance } from '../flow/flowRecords';
import type {
  CommissionPayOut,
  CommissionRule,
  DiscountAudit,
  PartnerDiscount,
  QuotedGoods,
  QuotedOrder,
} from './documents';

interface ApprovalsState {
  /** The approval that all of this belongs to. */
  asked: string;
  applyList: Partial<FlowInstance>;
  orderCode: string;
  orderInfo: QuotedOrder;
  productList: readonly QuotedGoods[];
  straightDownInfo: DiscountAudit;
  differentBusinessesInfo: PartnerDiscount;
  /**
   * Undefined until loaded, unlike the records above, which start as {} and are tested with
   * isThere.
   */
  approveRuleData?: CommissionRule;
  approveHandoutData?: CommissionPayOut;
}

/**
 * Also what begin returns to, so a new field needs its empty value here.
 */
const state: ApprovalsState = {
  asked: '',
  applyList: {},
  orderCode: '',
  orderInfo: {},
  productList: [],
  straightDownInfo: {},
  differentBusinessesInfo: {},
};

/**
 * The name given to keep is both the field of the state and the property that the action carries.
 */
const keep = keeping<ApprovalsState>();

/** The approval that is open, and what it decides on. */
export const examineAndApproveCommision = defineModel({
  namespace: 'ExamineAndApproveCommision',
  state,
  effects: later(() => import('./examineEffects')),
  reducers: {
    /** Nothing of another approval stays. */
    begin: (now: ApprovalsState, { asked }: { asked: string }): ApprovalsState =>
      now.asked === asked ? now : { ...state, asked },
    setApplyListData: keep('applyList'),
    setApproveRuleData: keep('approveRuleData'),
    setApproveHandoutData: keep('approveHandoutData'),
    setOrderInfo: keep('orderInfo'),
    setProductList: keep('productList'),
    setStraightDownInfo: keep('straightDownInfo'),
    setDifferentBusinessesInfo: keep('differentBusinessesInfo'),
    setOrderCode: keep('orderCode'),
  },
});

declare module '#/shell/store' {
  interface Models {
    ExamineAndApproveCommision: typeof examineAndApproveCommision;
  }
}
