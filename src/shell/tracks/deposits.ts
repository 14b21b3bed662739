/*
 * Makes the reporting functions for deposit lists, searches, details and submission. The clicks
 * pass a fifth argument, so the action in the position and the event in `cls` differ in their
 * first letter.
 */
import { SPM_B } from '../spm';
import { click, pageView } from './events';

/**
 * The position ends in `depositListReverseSearch`, while `cls` is
 * `W_Selvo_DepositListReverseSearch`.
 */
export const setDepositListReverseSearch = click(
  SPM_B.DepositRefundDepositList,
  'c00009928',
  'depositListReverseSearch',
  '日常订金单-逆向搜索-点击埋点',
  'DepositListReverseSearch',
);
export const setDepositListForwardSearch = click(
  SPM_B.DepositDepositList,
  'c00009929',
  'depositListForwardSearch',
  '日常订金单-正向搜索-点击埋点',
  'DepositListForwardSearch',
);
export const setDepositListGoodSearch = click(
  SPM_B.DepositSearchView,
  'c00009931',
  'depositListGoodSearch',
  '日常订金-商品搜索点击埋点',
  'DepositListGoodSearch',
);
export const setDepositListSubmit = click(
  SPM_B.DepositSubmitDeposit,
  'c00009932',
  'depositListSubmit',
  '日常订金-提交订金单点击埋点',
  'DepositListSubmit',
);
export const setAddDeposit = click(
  SPM_B.DepositDepositList,
  'c00009938',
  'addDeposit',
  '新增订金单-点击埋点',
  'AddDeposit',
);

/**
 * Shares its event name with `setDepositListGoodSearch`. The two stay apart by type: here the name
 * goes into `page_id` of a page view, there into `cls` of a click.
 */
export const depositListGoodSearchPv = pageView(
  SPM_B.DepositSearchView,
  'DepositListGoodSearch',
  'DepositListGoodSearch',
);
export const setDepositDetails = pageView(SPM_B.DepositDepositDetails, 'DepositDetails', 'DepositDetails');
export const setDepositList = pageView(SPM_B.DepositDepositList, 'DepositList', 'DepositList');
export const setRefundDepositDetails = pageView(
  SPM_B.DepositRefundDepositDetails,
  'RefundDepositDetails',
  'RefundDepositDetails',
);
export const setRefundDepositList = pageView(SPM_B.DepositRefundDepositList, 'RefundDepositList', 'RefundDepositList');
export const setSubmitDeposit = pageView(SPM_B.DepositSubmitDeposit, 'SubmitDeposit', 'SubmitDeposit');
