/*
 * Takes a signed-in account into one tenant. It names the tenant in Global, asks for the staff
 * record, the permissions and the promoter's status together, and writes to the store once all
 * three are good and the choice is still the newest. Until then the store describes the tenant
 * before, which is how a failure knows where to return to. Two module variables serve this:
 * choices makes older attempts worthless, and atWork keeps the identity to go back to. Notices and
 * links are held from the start, since they would otherwise open between two tenants.
 */
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivLoading } from '#/components/dialog/KivLoading';
import { TopView } from '#/components/page/TopView';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import {
  adaptNewPermissionsResponse,
  handleModuleGroups,
  isNewPowerInfoStructure,
  type MenuPermissions,
} from '#/features/permissions/powerInfoAdapter';
import type { ModuleGroup, ProductApp } from '#/features/permissions/powerRecords';
import type { LoginRecord } from '#/host/KivVexaLogin';
import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { hasNoAnswer, isLoginOver, type ServiceResult } from '#/net/result';
import { isNewHomeEnabled } from '#/shell/edition';
import { AccountTypeEnum, deptTypeEnum } from '#/shell/enums';
import { defaultIdentityInfo, Global, type IdentityInfo } from '#/shell/Global';
import { cpos_uuid, ma_from_page_enum, promoter_verify_uuid } from '#/shell/miniApps';
import { newestOnly } from '#/shell/newest';
import { dispatch, type Effects } from '#/shell/store';
import { holdNotices } from '../holdNotices';
import type { Tenant } from '../identity/identityModel';
import type { AccountType } from '../sessionRecords';
import { type Editions, getNewUserPermissions, getUserPower, login, type StaffRecord } from '../sessionService';
import { failLogin, isCurrent, openNoPermission } from './gatewayLogin';
import { giveUp } from './hostWork';
import { queryPromoterStatus } from './promoterService';
import { showSigningIn } from './signingIn';

/**
 * Travels through the step as a whole: a retry dispatches it again, and the promoter's
 * verification keeps it in the store to go on from.
 */
export interface TenantChoice {
  resultData: Tenant;
  loginInfo: LoginRecord;
  /** More than one tenant is open to the account. */
  canChoice: boolean;
  /**
   * With this set, the step doesn't put up the signing-in cover itself.
   */
  autoLogin?: boolean;
}

/** The post of a staff member whose menus don't come by edition. */
function mapToAccountType(userDeptType: string | undefined, homeTemplateCode: string): AccountType {
  // The department comes first: head office and region are headquarters whatever their template.
  // Of the rest ht02 makes a manager, and everybody else, also without a department, is a guide.
  if (userDeptType === deptTypeEnum.HEAD || userDeptType === deptTypeEnum.REGION) return AccountTypeEnum.headquarters;
  return homeTemplateCode === 'ht02' ? AccountTypeEnum.manager : AccountTypeEnum.guide;
}

/**
 * Shared by the whole module, so a new choice outdates one that is still waiting for its answers.
 */
const choices = newestOnly();
/** The identity that the staff record is of. */
let atWork: IdentityInfo = defaultIdentityInfo;

/** Whoever changes their tenant in vain goes on where they were, however many they have tried. False: they were nowhere. */
function returnToWork({ select }: Effects): boolean {
  const { tenantId } = select((s) => s.Common.userInfo);
  // The store gets its tenant in takeStaffRecord. Before that it still matches atWork, and the
  // identity goes back. After it the store names the new tenant, so the identity is left as it is
  // and the two stay in step.
  if (tenantId === atWork.currTenant) Global.identityInfo = atWork;
  return Boolean(tenantId);
}

/** From here on every call names the tenant. An edition chosen for another one doesn't count. */
function enterTenant({ resultData, loginInfo, canChoice }: TenantChoice): void {
  const { tenantId: currTenant, techTenantId, dcTenantId, dcTenantName } = resultData;
  // Entering the same tenant again keeps its edition, so takeEditions can find it by currCode.
  // Another tenant starts from the defaults.
  const before = Global.identityInfo.currTenant === currTenant ? Global.identityInfo : defaultIdentityInfo;
  const tenantRelations = { techTenantId, dcTenantId, dcTenantName };
  // Always a new object: atWork may point to the present one, and changing that in place would
  // spoil what returnToWork restores.
  Global.identityInfo = { ...before, canChoice, currTenant, tenantRelations };
  Global.pin = loginInfo.pin ?? '';
}

/** Promoters prove who they are before they may sell; the mini-app for it goes on from here, or ends the login. */
function verifyPromoter(choice: TenantChoice, { put }: Effects): void {
  put({ type: 'login/updateState', payload: { promoterCheckContext: choice } });
  // The cover would block presses on the mini-app that opens next.
  KivLoading.hide();
  const customCloseHandle = () => void dispatch({ type: 'login/logout' });
  const page = { uuid: promoter_verify_uuid, fromPage: ma_from_page_enum.OtherPage, customCloseHandle };
  jumpToMiniAppFunc(page, null, false);
}

/**
 * The point where the change takes effect in the store. takeMenus builds on the user record set
 * here, so this has to run before it.
 */
function takeStaffRecord(staff: StaffRecord, { loginInfo, resultData }: TenantChoice, { put }: Effects): void {
  const { userDeptType = '', divisionCode = '', divisionName = '', vexaErp = '', userName = '', shopName = '' } = staff;
  const identity = { userDeptType, divisionCode, divisionName, vexaErp, userName, shopName };
  // Ids are kept as texts here: 1001 becomes '1001', and a missing one becomes '' rather than
  // 'null' or 'undefined'.
  const stores = { shopId: String(staff.shopId ?? ''), bStoreId: String(staff.bStoreId ?? '') };
  Global.identityInfo = { ...Global.identityInfo, ...identity, ...stores, bStoreName: staff.bStoreName ?? '' };
  // Its home opens later, and notices and links after it.
  put({ type: 'messageCenter/updateState', payload: { loginCompleteFlag: false } });
  put({ type: 'nativeModel/updateState', payload: { launchStep: 'start' } });
  // What was begun for another tenant's customer ends here, and its favourites go.
  put({ type: 'Common/resetState' });
  put({ type: 'PowerInfo/clearUsualPower' });
  // Comes after the reset of the same part of the store, so the reset can't take the new record
  // with it.
  put({ type: 'Common/setUserInfo', userInfo: { ...staff, pin: loginInfo.pin, tenantId: resultData.tenantId } });
}

const hasOnlyCpos = (groups: readonly ModuleGroup[]): boolean => {
  const modules = groups.flatMap(({ moduleAppList = [] }) => moduleAppList);
  // every is true for an empty list, so without the check of the length a staff member with no
  // menus at all would count as CPOS only. One CPOS menu beside another kind gives false.
  return modules.length > 0 && modules.every(({ miniAppCode }) => miniAppCode === cpos_uuid);
};

/** The new home has one set of menus, whatever the edition. */
function takeMenus(answer: MenuPermissions, staff: StaffRecord, { put, select }: Effects): void {
  const { moduleGroups, ...home } = adaptNewPermissionsResponse(answer);
  const { homeTemplateCode, pageCode, homeTemplateType: templateType } = home;
  const designerFlag = staff.designerFlag === true;
  // Whatever the adapter returns besides moduleGroups lands on Global under its own name.
  Object.assign(Global, { ...home, designerFlag, isCposOnlyUser: hasOnlyCpos(moduleGroups) });
  // An edition may have survived enterTenant when the tenant is the same; with this kind of menus
  // none applies.
  Global.identityInfo = { ...Global.identityInfo, currCode: '', appName: '', isShopKeeper: false };
  const accountType = mapToAccountType(staff.userDeptType, homeTemplateCode);
  // Spreads the record that takeStaffRecord has just stored, so the post is added without losing
  // the rest.
  put({ type: 'Common/setUserInfo', userInfo: { ...select((s) => s.Common.userInfo), accountType } });
  put({ type: 'PowerInfo/setPowerInfoList', payload: { powerInfoList: handleModuleGroups(moduleGroups) } });
  // Wraps the menus in one edition without code or name, the form that takeEditions passes to the
  // same action.
  put({
    type: 'PowerInfo/getAllModuleApps',
    payload: { productApps: [{ appCode: '', appName: '', moduleGroups }] },
  });
  void put({ type: 'NewHome/init', payload: { templateType, homeTemplateCode, pageCode } });
}

/** Elsewhere each edition brings its own. The one of last time, or the only one, needs no choice. */
function takeEditions(productApps: readonly ProductApp[], { put }: Effects): void {
  const { identityInfo } = Global;
  const isOnly = productApps.length === 1;
  // With P0010 alone it is taken whatever currCode says. With P0010 and P0024, a currCode of P0024
  // finds the second. If none matches, code and name become empty and the edition is still to be
  // chosen.
  const current = productApps.find(({ appCode }) => isOnly || appCode === identityInfo.currCode);
  Global.identityInfo = { ...identityInfo, currCode: current?.appCode ?? '', appName: current?.appName ?? '' };
  put({ type: 'IdentityConfirm/setIdentityList', identityList: productApps });
  put({ type: 'PowerInfo/getAllModuleApps', payload: { productApps } });
}

/**
 * The switch decides just which service is asked. How the answer is read depends later on its own
 * structure.
 */
const askPermissions = (tenantId: string): Promise<ServiceResult<MenuPermissions | Editions>> =>
  isNewHomeEnabled() ? getNewUserPermissions({ tenantId }) : getUserPower({ tenantId, clientType: Global.clientType });

async function enter(choice: TenantChoice, letOpen: () => void, tools: Effects): Promise<void> {
  const isNewest = choices.begin();
  // Saved only while Global and the store name the same tenant. Someone at F0 who tries T4 and
  // then T1 has T4 in Global and F0 in the store at the second attempt, so atWork stays F0's.
  if (Global.identityInfo.currTenant === tools.select((s) => s.Common.userInfo.tenantId)) atWork = Global.identityInfo;
  enterTenant(choice);
  const { loginInfo, resultData } = choice;
  const { tenantId } = resultData;
  // A rejection of any of the three leaves enter and is caught in handleTenantChecked.
  const [staff, permissions, promoter] = await Promise.all([
    login({ tenantId }),
    askPermissions(tenantId),
    queryPromoterStatus(),
  ]);
  // Global belongs to a newer choice or another login by now, so an outdated one leaves without
  // restoring anything.
  if (!isNewest() || !isCurrent(loginInfo)) return;
  // The identity is restored first, because whether there is work to return to decides how the
  // failure is shown. Where a question or a refusal stays on the screen, held notices and links
  // wait until that dialog is gone.
  const fail = (result: ServiceResult) => {
    const isAtWork = returnToWork(tools);
    failLogin(result, () => dispatch({ type: 'login/handleTenantChecked', ...choice }), isAtWork);
    // A notice would take the question away.
    if (hasNoAnswer(result) || (isAtWork && !isLoginOver(result)))
      void TopView.whenGone(KivDialog.viewKey).then(letOpen);
  };
  // Staff, permissions and promoter are checked in this order, so one failure is reported even if
  // several occur. The first two also fail without data, while a promoter without data simply has
  // nothing to verify.
  if (!staff.success || !staff.data) return fail(staff);
  if (!permissions.success || !permissions.data) return fail(permissions);
  if (!promoter.success) return fail(promoter);
  // A terminal can't go on to the verification, so this takes the path of a refusal with a text of
  // its own.
  if (promoter.data?.needVerify && Global.isPosDevice)
    return fail({ success: false, resCodeToMessage: t('promoterCheckOnPhone') });
  // Leaves before the staff record is taken, so the store doesn't name this tenant yet.
  if (promoter.data?.needVerify) return verifyPromoter(choice, tools);

  // Nothing is awaited from here on, so no other choice can come in between these writes.
  takeStaffRecord(staff.data, choice, tools);
  if (isNewPowerInfoStructure(permissions.data)) takeMenus(permissions.data, staff.data, tools);
  else if (permissions.data.productApps?.length) takeEditions(permissions.data.productApps, tools);
  else return openNoPermission();
  // Loaded on the side: the login doesn't wait for it, and a failure goes to handleCatchError
  // without stopping it.
  import('#/features/customer/affiliate/unionTracker')
    .then(({ initUnionConfig }) => initUnionConfig())
    .catch((error) => handleCatchError('initUnionConfig', error));
  // takeStaffRecord has set the launch back to its start, so what is let go here still opens after
  // the new home.
  letOpen();
  void tools.put({ type: 'login/handleLoginSuccess', payload: { loginInfo } });
}

/** The tenant is chosen: who is the staff member there, and what may they do? */
export const tenantStepEffects = {
  async handleTenantChecked(choice: TenantChoice, tools: Effects): Promise<void> {
    // Taken outside the try, so the catch below can release what was held.
    const letOpen = holdNotices(tools);
    try {
      if (!choice.autoLogin) showSigningIn();
      await enter(choice, letOpen, tools);
    } catch (error) {
      // The identity goes back before notices and links are let go, so that they open for the
      // tenant the user is really at.
      returnToWork(tools);
      letOpen();
      giveUp('login的handleTenantChecked方法', error);
    }
  },
};
