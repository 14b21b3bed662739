/*
 * Loads the page, banners, figures and unread notice of the configurable home and writes them into
 * its state. `init` comes first: it resets the state, then starts the page and the notice without
 * waiting for either. The banners need the site code that the page brings, so they can only follow
 * it. Every loader notes whose request it is before it asks, and drops an answer that comes after
 * a change. Page and notice are compared by account, banners and figures by account and store.
 */
import { hasUnreadMessage } from '#/features/message/messageService';
import { handleCatchError } from '#/net/errors';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import type { Effects } from '#/shell/store';
import { getPageDetail, getPersonPositionInfo, queryAdvertisementList, queryDataDashboard } from '../homeService';
import { accountOf, ownerOf } from '../owner';
import { initial, type NewHomeState } from './newHomeModel';
import { adaptComponentList } from './templateConfig';

type Page = Partial<Pick<NewHomeState, 'templateType' | 'homeTemplateCode' | 'pageCode'>>;

/** Whether the account and the store are still those of now: late answers of others change nothing. */
function stay({ select }: Effects, of: typeof ownerOf = ownerOf): () => boolean {
  // The owner is read when `stay` is called, so call it before the first await. Called later, it
  // would compare the new owner with itself and let a late answer through.
  const owner = select(of);
  return () => select(of) === owner;
}

export async function init({ payload }: { payload: Page }, { put, select }: Effects): Promise<void> {
  const { templateType = '', homeTemplateCode = '', pageCode = '' } = payload;
  AppLog.i(
    '[NewHome] init',
    `templateType=${templateType}, homeTemplateCode=${homeTemplateCode}, pageCode=${pageCode}`,
  );
  // Nothing of another tenant's page stays.
  const page = { templateType, homeTemplateCode, pageCode, isPageKnown: !homeTemplateCode };
  // The order of the spreads matters: `initial` clears what was loaded, then the owner and the new
  // page go on top. Without a template code there is no page to ask for, so it counts as known at
  // once.
  put({ type: 'NewHome/updateState', payload: { ...initial, owner: select(ownerOf), ...page } });
  if (homeTemplateCode)
    void put({ type: 'NewHome/fetchPageDetail', payload: { templateType, homeTemplateCode, pageCode } });
  void put({ type: 'NewHome/fetchMessageNotice' });
}

export async function fetchPageDetail({ payload }: { payload: Page }, tools: Effects): Promise<void> {
  const { put } = tools;
  const { homeTemplateCode = '', pageCode = '' } = payload;
  // The page is the same for all stores.
  const isStill = stay(tools, accountOf);
  // Failed answers and exceptions both end here. After a change of account the flags belong to
  // somebody else, so they are left alone.
  const fail = () => {
    if (!isStill()) return;
    put({ type: 'NewHome/updateState', payload: { loading: false } });
    put({ type: 'Common/updateState', payload: { newHomeError: true } });
  };
  put({ type: 'NewHome/updateState', payload: { loading: true } });
  try {
    const { success, data } = await getPageDetail({ homeTemplateCode, pageCode });
    AppLog.i('[NewHome] fetchPageDetail', `success=${success}`);
    // An answer without data is a failure even if it reports success. Data with empty fields is
    // not: it gives a page that shows nothing.
    if (!success || !data) {
      AppLog.w('[NewHome] fetchPageDetail 接口异常，展示错误兜底页');
      return fail();
    }
    if (!isStill()) return;
    const { apiSections, sectionCodes } = adaptComponentList(data.componentList);
    const siteCode = data.siteCode ?? '';
    // Kept outside the state as well, and therefore set only after the check above; a late page
    // would otherwise leave its site code behind for the next account.
    Global.siteCode = siteCode;
    AppLog.i(
      '[NewHome] fetchPageDetail 解析完成',
      `sections=${apiSections.length}, sectionCodes=${sectionCodes}, siteCode=${siteCode}`,
    );
    put({
      type: 'NewHome/updateState',
      payload: { apiSections, sectionCodes, siteCode, loading: false, isPageKnown: true },
    });
  } catch (error) {
    fail();
    handleCatchError('NewHome/fetchPageDetail', error);
  }
}

export async function setTemplateType(
  { payload }: { payload: Pick<NewHomeState, 'templateType'> },
  { put }: Effects,
): Promise<void> {
  put({ type: 'NewHome/updateState', payload: { templateType: payload.templateType } });
}

export async function fetchBannerList(_: object, tools: Effects): Promise<void> {
  const { put, select } = tools;
  const { siteCode, homeTemplateCode, pageCode } = select((s) => s.NewHome);
  if (!siteCode || !homeTemplateCode) {
    AppLog.w('[NewHome] fetchBannerList 缺少 siteCode 或 homeTemplateCode，跳过请求');
    return;
  }
  const isStill = stay(tools);
  const { success, data } = await queryAdvertisementList({ siteCode, homeTemplateCode, pageCode });
  if (!isStill()) return;
  // A failure or an answer without an array empties the banners instead of keeping the old ones.
  // An empty array does the same but is logged as a success.
  const isList = success && Array.isArray(data?.list);
  const bannerList = (isList && data?.list) || [];
  if (isList) AppLog.i('[NewHome] fetchBannerList 加载成功', `count=${bannerList.length}`);
  else AppLog.w('[NewHome] fetchBannerList 接口异常', `success=${success}`);
  put({ type: 'NewHome/updateState', payload: { bannerList } });
}

/** A look-up that failed is made again at the next load; only an answer without a code counts as "has none". */
async function findPosition(tools: Effects): Promise<string | null | undefined> {
  const { pin } = tools.select((s) => s.Common.userInfo);
  // Without a pin there is nobody to look up. Null settles the matter, whereas undefined lets the
  // next load ask again.
  if (!pin) return null;
  const { success, data, message } = await getPersonPositionInfo({ pin });
  if (success) return data?.positionCode ?? null;
  AppLog.w('[NewHome] fetchPositionCode 查询失败', message);
  return undefined;
}

/**
 * Numbers of the latest request sent and of the latest answer taken. They stand outside the state,
 * so a reset doesn't start the count again while requests are still out.
 */
let asked = 0;
let answered = 0;

export async function fetchDataDashboard(
  { payload }: { payload?: { needPositionCode?: boolean } },
  tools: Effects,
): Promise<void> {
  const { put, select } = tools;
  const isStill = stay(tools);
  let { positionCode } = select((s) => s.NewHome);
  if (positionCode === undefined && payload?.needPositionCode) {
    positionCode = await findPosition(tools);
    // The user may have changed during the look-up; the position found would then be stored for
    // the wrong one.
    if (!isStill()) return;
    put({ type: 'NewHome/updateState', payload: { positionCode } });
  }
  const homeTemplateCode = Global.homeTemplateCode || '';
  const request = ++asked;
  // The figures are asked for even when no position was found. Spreading a null or undefined adds
  // nothing, so the parameter is then left out altogether.
  const { success, data } = await queryDataDashboard({ homeTemplateCode, ...(positionCode && { positionCode }) });
  // With requests 1 and 2 out, answer 2 arriving first sets `answered` to 2, and answer 1 is
  // dropped because 1 < 2. In the other order both are shown in turn. A failed answer doesn't
  // raise the number, so an older good one may still count.
  if (!success || !data || !isStill() || request < answered) return;
  answered = request;
  put({ type: 'NewHome/updateState', payload: { dataDashboardRes: data } });
}

export async function fetchMessageNotice(_: object, tools: Effects): Promise<void> {
  const isStill = stay(tools, accountOf);
  const { success, data } = await hasUnreadMessage();
  // After a failure the last known notice stays.
  if (success && isStill()) tools.put({ type: 'NewHome/updateState', payload: { unreadMessageNotice: data } });
}
