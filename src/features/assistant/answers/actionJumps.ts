import { toast } from '#/components/dialog/KivToast';
import { homeMenuItemClickForAI } from '#/features/home/menuDispatch';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import type { MenuItem, PowerInfoState } from '#/features/permissions/powerInfoModel';
import { interruptSale } from '#/features/session/waitingSales';
import { t } from '#/i18n/i18n';
import { ModuleSourceEnum } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { yearly_report_ma_uuid } from '#/shell/miniApps';
import { dispatch, getStore } from '#/shell/store';
import { type ActionCode, actions, type Target } from './actions';

/** By this pages know that the assistant has opened them. */
const AI_FORM_ENUM = 'AI_HELPER';

/** What a request of the assistant names. */
interface ActionParams {
  keyword?: string;
  couponCode?: string;
  activityId?: string;
}

const PENDING_PAYMENT = '1';
const PENDING_DELIVERY = '7';
const MASTER_ORDERS = 2;
const ordersIn = (aiSearchOrderStatus: string) => () => ({ aiSearchOrderTye: MASTER_ORDERS, aiSearchOrderStatus });
const keywordOf = ({ keyword = '' }: ActionParams) => ({ keyword });

/** What features are told beside the parameters of their menu. */
const extraParams: Readonly<Partial<Record<ActionCode, (params: ActionParams) => Record<string, unknown>>>> = {
  SEARCH_PRODUCT: keywordOf,
  CHECK_INVENTORY: keywordOf,
  OPEN_PENDING_PAYMENT_ORDERS: ordersIn(PENDING_PAYMENT),
  OPEN_PENDING_DELIVERY_ORDERS: ordersIn(PENDING_DELIVERY),
  OPEN_COUPON_VERIFICATION: ({ couponCode }) => ({ couponCode }),
  OPEN_ACTIVITY_VERIFICATION: ({ activityId }) => ({ activityId }),
};

/** The menu that grants a feature to the staff member, if one does. */
export function menuOf(
  code: ActionCode,
  { powerInfoList }: Pick<PowerInfoState, 'powerInfoList'>,
): MenuItem | undefined {
  const { menuRouter, miniAppCode }: Target = actions[code];
  const { source, ostra } = ModuleSourceEnum;
  return powerInfoList
    .flatMap((group) => group.children ?? [])
    .find((menu) =>
      menuRouter
        ? menu.moduleSource === source && menu.menuRouter === menuRouter
        : menu.moduleSource === ostra && menu.miniAppCode === miniAppCode,
    );
}

const granted = (code: ActionCode) => menuOf(code, getStore().getState().PowerInfo);

/** Whether the staff member may use a feature; says so when they may not. */
export function isHaveModulePower(code: ActionCode): boolean {
  const isGranted = Boolean(granted(code));
  if (!isGranted) toast(t('noMenuPermission'), 1500);
  return isGranted;
}

/** Opens a feature as its menu does, or says that the staff member may not use it. */
export async function JumpAction(code: ActionCode, params: ActionParams = {}): Promise<void> {
  // Everybody has a report.
  if (code === 'OPEN_MY_REPORT') {
    // Terminals run no mini-app.
    if (!Global.isPosDevice) interruptSale();
    jumpToMiniAppFunc({ fromPage: AI_FORM_ENUM, uuid: yearly_report_ma_uuid }, null, false);
    return;
  }
  await homeMenuItemClickForAI(granted(code), {
    dispatch,
    extraParams: extraParams[code]?.(params),
    fromPage: AI_FORM_ENUM,
    totalModuleApps: getStore().getState().PowerInfo.totalModuleApps,
  });
}
