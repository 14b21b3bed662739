import { toast } from '#/components/dialog/KivToast';
import { notBuilt } from '#/components/page/notBuilt';
import { readQuery } from '#/components/webView/pageAddress';
import { frontCategory_bussinessType, h5_from_page_enum } from '#/features/miniapp/h5Records';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { type JumpRecord, JumpTypeEnum } from '#/features/permissions/jumpRecord';
import { isHaveModulePower } from '#/features/permissions/modulePower';
import { t } from '#/i18n/i18n';
import { Actions, isRoute } from '#/shell/Actions';
import { salesSceneTypes } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { front_category_uuid, ma_from_page_enum } from '#/shell/miniApps';
import { dispatch, getStore } from '#/shell/store';
import { getStatusBarHeight } from '#/shell/utils';
import { handleMessageToApp } from '#/shell/utils/press';

/** What a push notice carries along, and a message keeps as JSON text in its `extras`. */
export interface MessageJump extends JumpRecord {
  /** Of the message. */
  id?: number | string;
  businessType?: string;
  /** Set before a page of the smart-comfort services opens. */
  salesScene?: string;
  /** The customer whom the page is about. */
  currentCpin?: string;
  instanceId?: string;
  /** Page inside the mini-app, and its parameters as a query text. */
  path?: string;
  uriParams?: string;
  arrivedAudioPlay?: boolean;
  audioSource?: string;
  /** Goes to the opened page as it is. */
  [extra: string]: unknown;
}

/** Where the message was pressed. */
type JumpOrigin = 'push' | 'messageCenter' | 'groupList';

export interface JumpSource {
  from: JumpOrigin;
  /** Of the message, which its jump record may lack. */
  messageId?: number | string;
  businessType?: string;
}

const readParams = ({ uriParams }: MessageJump): Record<string, unknown> =>
  typeof uriParams === 'string' ? Object.fromEntries(readQuery(uriParams)) : {};

function openMiniApp(
  jump: MessageJump,
  from: JumpOrigin,
  own: { uriParams?: Record<string, unknown>; path?: string } = {},
): void {
  const { PushMessage, MessageList } = ma_from_page_enum;
  const target = {
    ...jump,
    uuid: jump.uuid ?? '',
    uriParams: readParams(jump),
    ...own,
    fromPage: from === 'push' ? PushMessage : MessageList,
    // Where closing leads is for the application to say, not for a message.
    backInfo: undefined,
    customCloseHandle: undefined,
    ...(jump.jumpType === JumpTypeEnum.ostraDialog && { jumpToHalfMiniApp: true }),
  };
  jumpToMiniAppFunc(target, null, false);
}

function openFrontCategory(jump: MessageJump, from: JumpOrigin): void {
  const uuid = jump.uuid || front_category_uuid;
  const own = {
    source: 'Selvo',
    statusBarHeight: getStatusBarHeight(),
    // The login is for this mini-app, whichever other the message names.
    ...(uuid === front_category_uuid && { code: Global.token }),
  };
  const uriParams = jump.uriParams ? readParams(jump) : own;
  openMiniApp({ ...jump, uuid }, from, { uriParams, path: '/pages/messagePush/index' });
}

function openWebPage(jump: MessageJump, from: JumpOrigin, businessType: string): void {
  if (Global.isPosDevice && from !== 'messageCenter') toast(t('checkDetailsToApp'));
  else if (from !== 'push' && businessType === frontCategory_bussinessType) openFrontCategory(jump, from);
  else {
    const fromPage = h5_from_page_enum[from === 'push' ? 'PushMessage' : 'MessageList'];
    Actions.push({ routeName: 'CommonH5', props: { fromPage, businessType, extras: { ...jump } } });
  }
}

async function openAppPage(jump: MessageJump): Promise<void> {
  const { pageRoute, currentCpin } = jump;
  if (!pageRoute) return;
  await handleMessageToApp(jump);
  if (!isRoute(pageRoute)) {
    notBuilt(pageRoute);
    return;
  }
  const isQuickCart = pageRoute === 'ProductCartForQuick';
  const isOfComfort = isQuickCart || jump.jumpType === JumpTypeEnum.smartComfortApp;
  const wanted = isQuickCart ? salesSceneTypes.quickSales : jump.salesScene;
  const salesScene = Object.values(salesSceneTypes).find((scene) => isOfComfort && scene === wanted);
  if (salesScene) dispatch({ type: 'Common/setSalesScene', salesScene });
  Actions.push({ routeName: pageRoute, props: { messageCurrentCpin: currentCpin, ...jump } });
}

/** Opens what a message is about, or says that the staff member may not. */
export async function openMessageTarget(jump: MessageJump, source: JumpSource): Promise<void> {
  const { totalModuleApps } = getStore().getState().PowerInfo;
  const { from, messageId = jump.id, businessType = '' } = source;
  if (!isHaveModulePower(totalModuleApps, jump, businessType)) {
    toast(t('noAccessPermission'));
    return;
  }
  // A sale that is under way goes on after the message, whoever is served on the page that it opens.
  await dispatch({ type: 'Common/interruptSale' });
  const { jumpType, flowKey, instanceId } = jump;
  switch (jumpType) {
    case JumpTypeEnum.h5:
      return openWebPage(jump, from, businessType);
    case JumpTypeEnum.ostra:
    case JumpTypeEnum.ostraDialog:
      return openMiniApp(jump, from);
    case JumpTypeEnum.smartComfortApp:
    case JumpTypeEnum.app:
      return openAppPage(jump);
    default:
      if (flowKey) void dispatch({ type: 'messageCenter/toFlowMessageDetail', payload: { flowKey, instanceId } });
      else {
        const props = from === 'groupList' ? {} : { source: 'push', messageId };
        Actions.push({ routeName: 'OtherMessageDeyail', props });
      }
  }
}
