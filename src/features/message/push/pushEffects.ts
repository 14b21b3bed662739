import { dropQuestions } from '#/components/dialog/dropQuestions';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { handleCatchError } from '#/net/errors';
import { Actions, getCurrentRouteName } from '#/shell/Actions';
import { within } from '#/shell/clock';
import { MESSAGE_ROUTE } from '#/shell/footerMenu';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { ma_from_page_enum, mobile_approval_ma_uuid } from '#/shell/miniApps';
import { newestOnly } from '#/shell/newest';
import type { Effects, RootState } from '#/shell/store';
import { playPushArrivalAudio } from '../pushAudio';
import { type MessageJump, openMessageTarget } from './jump';
import { parsePushExtras, readPush } from './pushExtras';

const TAG = '推送跳转';
/** How long the host may look for a notice. */
const PATIENCE = 5000;
/** One tap may reach the application in several ways, and a finger taps twice. */
const SAME_TAP = 3000;

interface PushAction {
  payload: { pushMessageArgs: unknown };
}

const openings = newestOnly();
let last = { text: '', at: 0 };

function isSameTap(jump: MessageJump): boolean {
  const text = JSON.stringify(jump);
  const isSame = text === last.text && Date.now() - last.at < SAME_TAP;
  last = { text, at: Date.now() };
  return isSame;
}

/** The home stands, and nobody is about to work elsewhere. */
const mayOpen = ({ messageCenter, nativeModel }: RootState): boolean =>
  messageCenter.loginCompleteFlag && !nativeModel.waitsFor;

const askHost = () => within(PATIENCE, KivNativeUtil.getNotificationData()).catch(() => undefined);

/**
 * The login is complete: notices may open from now on, first the one that led here or was tapped on the way.
 * `noPushDataCallback` opens the home, which lies below a notice's page too.
 */
export async function getLocalPushData(
  { payload }: { payload?: { noPushDataCallback?: () => void } },
  { put, select }: Effects,
): Promise<void> {
  const isNewest = openings.begin();
  put({ type: 'messageCenter/updateState', payload: { loginCompleteFlag: true } });
  payload?.noPushDataCallback?.();
  const kept = await askHost();
  const { loginCompleteFlag, cachePushMessageArgs } = select((s) => s.messageCenter);
  if (!isNewest() || !loginCompleteFlag) return;
  const isKept = readPush(kept) !== undefined;
  const pushMessageArgs = isKept ? kept : cachePushMessageArgs;
  if (!readPush(pushMessageArgs)) return;
  // It may have been tapped just before, below another home.
  last.at = 0;
  KivLog.i(TAG, isKept ? '打开主机保存的消息' : '打开登录前点击的消息');
  await put({ type: 'messageCenter/receivePushMessageHandler', payload: { pushMessageArgs } });
}

export async function receivePushMessageArrivedHandler({ payload }: PushAction): Promise<void> {
  if (!playPushArrivalAudio(payload.pushMessageArgs)) KivLog.w('推送到达', '未触发到达提示音播放');
}

/** A notice was tapped. Until the login, or a change of organization or store, is complete it waits. */
export async function receivePushMessageHandler(
  { payload: { pushMessageArgs } }: PushAction,
  { put, select }: Effects,
): Promise<void> {
  // Tablets open none, though their host keeps them.
  if (!Global.isPhoneOrPosClient) return;
  if (select(mayOpen)) {
    // Host and cache may both hold it; neither may open it again when the staff member changes their role.
    put({ type: 'messageCenter/updateState', payload: { cachePushMessageArgs: null } });
    void KivNativeUtil.clearNotificationData();
    await put({ type: 'messageCenter/pushMessageToDetail', payload: { pushMessageArgs } });
    return;
  }
  KivLog.i(TAG, '还未完成登录，不进行消息跳转');
  put({ type: 'messageCenter/updateState', payload: { cachePushMessageArgs: pushMessageArgs } });
}

/** Marks the message of a notice read and opens what it is about, above the message center. */
export async function pushMessageToDetail(
  { payload: { pushMessageArgs } }: PushAction,
  { put, select }: Effects,
): Promise<void> {
  if (!readPush(pushMessageArgs)) return KivLog.w(TAG, '推送数据无法解析');
  const { extras } = parsePushExtras(pushMessageArgs);
  if (isSameTap(extras)) return;
  const isNewest = openings.begin();
  const { id, businessType = '', jumpType, flowKey } = extras;
  // Whoever changes to another organization meanwhile gets it there.
  put({ type: 'messageCenter/updateState', payload: { cachePushMessageArgs: pushMessageArgs } });
  // Without an id it would mark all of them.
  if (id) await put({ type: 'messageCenter/reportRead', payload: { ids: String(id) } });
  if (!isNewest()) return;
  if (!select(mayOpen)) {
    last.at = 0;
    return;
  }
  last.at = Date.now();
  dropQuestions();
  await put({ type: 'Common/interruptSale' });
  put({
    type: 'messageCenter/updateState',
    payload: { cachePushMessageArgs: null, selectedGroupCode: '', selectedBusinessType: businessType },
  });
  if (getCurrentRouteName().at(-1) === MESSAGE_ROUTE) {
    const { searchRequest } = select((s) => s.messageCenter);
    void put({
      type: 'messageCenter/queryMessageList',
      searchRequest: { ...searchRequest, page: 0 },
      refreshFlag: true,
    });
    Actions.popToWithRefresh(MESSAGE_ROUTE, { needReloadId: Date.now() });
  } else Actions.push({ routeName: MESSAGE_ROUTE });
  // A notice that names nothing leads to the messages alone.
  if (id || jumpType || flowKey) await openMessageTarget(extras, { from: 'push', businessType });
}

/** Opens an approval in its mini-app. */
export async function toFlowMessageDetail({
  payload: { flowKey, instanceId },
}: {
  payload: { flowKey: string; instanceId?: string };
}): Promise<void> {
  try {
    const { MessageList: fromPage } = ma_from_page_enum;
    const uriParams = { flowKey, instanceId };
    jumpToMiniAppFunc({ fromPage, uriParams, path: '/processDetails', uuid: mobile_approval_ma_uuid }, null, false);
  } catch (error) {
    handleCatchError('messageCenter的toFlowMessageDetail方法', error);
  }
}
