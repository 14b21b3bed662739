/*
 * Makes the reporting functions for customer authorization, registration and addresses, mostly by
 * binding a page and label through `click` and `pageView`.
 */
import { SPM_B } from '../spm';
import { trackClick } from '../track';
import { click, type EventData, pageView } from './events';

/**
 * Goes through `trackClick` and so carries no position, only its event id and label.
 */
export const setUserAuthorizationClick = (data?: EventData): void =>
  trackClick('W_Selvo_userAuthorizationClick', '用户授权-点击埋点', data);
export const setCustomerAuthPV = pageView(SPM_B.CustomerAuth, 'CustomerAuthView', '顾客授权页面');
export const setCustomerRegisterPV = pageView(SPM_B.CustomerRegister, 'CustomerRegister', '代顾客注册Vexa账号页面');

export const addAddressPagePV = pageView(SPM_B.AddCustomerAddress, 'addAddressPagePV', '新建地址页面pv');
export const addressAnalysizeClick = click(
  SPM_B.AddCustomerAddress,
  'c00009922',
  'addressAnalysizeClick',
  '新建地址-地址识别按钮-点击埋点',
);
