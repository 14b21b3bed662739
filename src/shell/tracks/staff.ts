/*
 * Makes the reporting functions for the message, personal and growth centers, the cashier,
 * performance, approval and points pages, and the assistant's button. Most bind a fixed page; the
 * button takes its page from the route it is pressed on.
 */
import { SPM_B } from '../spm';
import { click, monitor, pageView } from './events';

export const setMessageCenterPV = pageView(SPM_B.MessageCenter, 'MessageCenterView', '消息中心页面');
export const setPersonalCenterPV = pageView(SPM_B.PersonalCenter, 'PersonalCenterView', '个人中心页面');
export const setGrowthCenterPV = pageView(SPM_B.GrowthCenter, 'GrowthCenter', '门店成长中心');
export const oldHomeViewPV = pageView(SPM_B.HomeView, 'oldHomeViewPV', '旧首页pv');
/**
 * The same table under a looser type, so that any route name can be looked up. A route without an
 * entry gives undefined, and `mirekIconClick` then puts the route name itself into the position.
 */
const pageCodes: Readonly<Partial<Record<string, string>>> = SPM_B;
/** The floating button of the assistant. Some pages have no code but their name. */
export const mirekIconClick = (route = ''): void =>
  click(pageCodes[route] || route, 'c00010391', 'mirek', 'mirek悬浮图标-点击埋点', 'mirekIconClick')();

export const setPrintReceiptPV = pageView(SPM_B.PrintReceipt, 'PrintReceiptView', '收银-打印凭证页面');
export const setCashierOrderListPV = pageView(SPM_B.CashierOrderList, 'CashierOrderListView', '收银-收银订单列表页面');
export const setSalesOrderListPV = pageView(SPM_B.SalesOrderList, 'SalesOrderList', '员工业绩-销售订单列表页面');
export const setStaffPerformancePV = pageView(SPM_B.StaffPerformance, 'StaffPerformance', '员工业绩首页');
export const setFlowApprovalListPV = pageView(SPM_B.FlowApprovalList, 'FlowApprovalList', '审批流程列表页');
export const setEmployeePointsPV = pageView(SPM_B.EmployeePoints, 'EmployeePoints', '员工积分首页');
export const setIssueRecordPV = pageView(SPM_B.IssueRecord, 'IssueRecord', '店长发放记录页');
export const setGrantPointsPV = pageView(SPM_B.GrantPoints, 'GrantPoints', '发放积分页');

/**
 * Already a function that takes optional data: `monitor` fixes the page, area and label, and
 * nothing is sent until it is called.
 */
export const screenV2Error = monitor('screenV2Error', '一图多码扫描出错');
