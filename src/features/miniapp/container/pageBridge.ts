import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { checkAndRequestPermission, type PermissionRequest } from '#/components/dialog/permissionDialog';
import { scanForPage } from '#/components/webView/bridgeHandlers';
import { ensureCpsPidInModel, openCpsAuthH5AndWait } from '#/features/customer/affiliate/cpsAuthGuard';
import { t } from '#/i18n/i18n';
import { request } from '#/net/request';
import { Actions, getCurrentRouteName, isRoute } from '#/shell/Actions';
import { salesSceneTypes } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { kiv_prototypeInventory_qz_uuid, ma_from_page_enum } from '#/shell/miniApps';
import { leaveForSaleOrHome } from '#/shell/openHome';
import { dispatch } from '#/shell/store';
import { getStatusBarHeight } from '#/shell/utils';
import { isRecord, parseRecord } from '#/shell/utils/records';
import type { DoCallback, MiniAppMessage } from '../bridge/messages';
import { filesOf } from '../bridge/pageFiles';
import { jumpToMiniAppFunc } from '../jumpToMiniAppFunc';
import { jumpToOtherPage } from '../jumpToOtherPage';
import { recordPageTrack } from '../pageTracks';
import { type AiSimulationOptions, aiSimulation } from './aiSimulation';
import { type CustomFunctionId, ExtraPagesEnum } from './functionIds';
import {
  compressImage,
  openMediaCapture,
  openVideoCapture,
  uploadBase64ToOssWithPutPreUrl,
  uploadFile,
} from './media/mediaHandlers';
import { type CommonMiniAppProps, uuidOf } from './miniAppProps';
import { orderAtOnce } from './orderAtOnce';
import { ScanPayHK, ScanSceneEnum } from './ScanPayHK';
import { handBack } from './usePageJump';

/** The screen that shows a page, as the page's requests need it. */
interface PageHost extends AiSimulationOptions {
  props: CommonMiniAppProps;
  /** Reaches only a page that has asked for an answer. */
  doCallback: DoCallback;
  close: () => void;
  /** No other screen lies above. */
  isOnTop: () => boolean;
  /** Puts off what leaves the page until no other screen lies above. */
  whenOnTop: (work: () => void) => void;
  /** The page waits for what the next screen hands back; without a name it doesn't. */
  expect: (callbackId?: string) => void;
  /** Answers the page that waits. */
  answerExpected: (data?: unknown) => void;
  /** The page's own function answers a swipe from the edge. */
  listenToSwipe: (functionName: string) => void;
}

type Fields = Record<string, unknown>;
type Answer = (data?: unknown, options?: Parameters<DoCallback>[2]) => void;
interface Asked {
  fields: Fields;
  message: MiniAppMessage;
  answer: Answer;
}
type Handler = (asked: Asked, host: PageHost) => unknown;

/** A page that was pressed twice opens one screen. */
const opening =
  (open: Handler): Handler =>
  (asked, host) =>
    host.isOnTop() ? open(asked, host) : undefined;

/** What the application's screens call when they are done, where a page has opened them. */
function resultOf(routeName: string, host: PageHost): object {
  if (routeName === ExtraPagesEnum.IdentityAuthentication) return { callback: () => host.answerExpected() };
  if (routeName !== ExtraPagesEnum.CustomerAuth) return {};
  const asking = getCurrentRouteName().at(-1) ?? '';
  const callback = (customerPin?: string) => {
    handBack(customerPin);
    if (isRoute(asking)) Actions.popTo(asking);
  };
  return { callback };
}

const openPage: Handler = ({ fields: { routeName, props }, message }, host) => {
  if (typeof routeName !== 'string') throw new Error('routeName is missing');
  host.expect(message.callbackId);
  jumpToOtherPage({ routeName, props: { ...(isRecord(props) && props), ...resultOf(routeName, host) } });
};

type MediaHandler = (params: unknown, callbackId?: string, doCallback?: DoCallback) => void;
interface MediaFiles {
  /** The field in which the page names a file. It must be one that the host has handed to it. */
  reads?: string;
  /** The answer hands it another one. */
  isMaker?: boolean;
}

const media =
  (handle: MediaHandler, { reads = '', isMaker = false }: MediaFiles = {}): Handler =>
  ({ fields, message: { params, callbackId } }, { doCallback, props }) => {
    const files = filesOf(uuidOf(props));
    if (fields[reads] && !files.mayRead(fields[reads])) {
      return doCallback(callbackId, { code: -1, message: '获取文件失败' });
    }
    return handle(params, callbackId, (id, result, options) => {
      if (isMaker) files.take(result);
      doCallback(id, result, options);
    });
  };

const simulate =
  (method?: string): Handler =>
  ({ message }, host) =>
    aiSimulation.handleAiSimulationMessage(
      method ?? message.method,
      message.params,
      message.callbackId,
      host.doCallback,
      host,
    );

const handlers: Readonly<Partial<Record<CustomFunctionId, Handler>>> = {
  toTolkH5: opening(({ fields: { tolkParams, title } }) =>
    jumpToOtherPage({ routeName: 'TolkH5', props: { tolkParams, title } }),
  ),

  openCustomH5: opening(({ fields, message: { callbackId } }, host) => {
    if (Global.isPosDevice) {
      toast(t('customH5MobileOnly'));
      return;
    }
    host.expect(callbackId);
    const onClosed = () => callbackId && handBack({ closed: true });
    const props = { fromPage: ma_from_page_enum.MiniApp, extras: fields.extras ?? fields, onClosed };
    jumpToOtherPage({ routeName: 'CustomH5', props });
  }),

  getLoginInfo({ answer }, { props: { fromPage, extras } }) {
    const login = { token: Global.token, source: 'Selvo', statusBarHeight: getStatusBarHeight() };
    answer(fromPage === ma_from_page_enum.HomeView ? login : { ...login, extras }, { logEnable: false });
  },

  jumpToMiniApp: opening(({ fields, message }, host) => {
    const { uuid, jumpToHalfMiniApp } = fields;
    if (typeof uuid !== 'string' || !uuid) throw new Error('uuid is missing');
    // The panel hands nothing back.
    host.expect(jumpToHalfMiniApp === true ? undefined : message.callbackId);
    const way = { backInfo: undefined, customCloseHandle: undefined, fromPage: ma_from_page_enum.MiniApp };
    jumpToMiniAppFunc({ ...fields, ...way, uuid, fromOstra: uuidOf(host.props) }, null, false);
  }),

  listenAppSlidePop: ({ message: { params } }, host) => host.listenToSwipe(String(params ?? '')),

  scan: opening(({ fields, answer }, { props }) => {
    const { sceneType, orderInfo } = fields;
    const asked = { hideUpTip: true, hideDownBtn: true, parseEnable: false, ...fields };
    const own = {
      ...(sceneType === ScanSceneEnum.ScanPayHK && isRecord(orderInfo) && ScanPayHK(orderInfo)),
      ...(uuidOf(props) === kiv_prototypeInventory_qz_uuid && { enableZoomAndManualFocus: true }),
    };
    return scanForPage(
      asked,
      ({ data, codeType }) => answer({ priceTagId: data, codeType, data }, { logEnable: false }),
      own,
    );
  }),

  queryProductList: async ({ fields, answer }) =>
    answer(await request({ sys: 'tarnGW', url: 'app.production.product.searchForPage', method: 'GET', data: fields })),
  onTrackingClick: ({ fields }) => recordPageTrack('click', fields),
  onTrackingPV: ({ fields }) => recordPageTrack('pv', fields),
  jumpBackHome: (_, { whenOnTop, isOnTop }) =>
    whenOnTop(() => {
      if (isOnTop()) leaveForSaleOrHome();
    }),
  jumpToPage: opening(openPage),
  async getPromotionInfo({ answer }) {
    const identity = await dispatch({ type: 'IdentityAuthentication/getPromotionInfo', payload: {} });
    answer(identity ?? {}, { logEnable: false });
  },

  compressImage: media(compressImage, { reads: 'uri', isMaker: true }),
  uploadFile: media(uploadFile, { reads: 'path' }),
  uploadBase64ToOssWithPutPreUrl: media(uploadBase64ToOssWithPutPreUrl),
  openVideoCapture: opening(media(openVideoCapture, { isMaker: true })),
  openMediaCapture: opening(media(openMediaCapture, { isMaker: true })),

  jumpToSmartConformPage: opening(async (asked, host) => {
    const { routeName, props } = asked.fields;
    const salesScene =
      Object.values(salesSceneTypes).find((scene) => isRecord(props) && props.salesScene === scene) ?? '';
    if (isRoute(String(routeName))) await dispatch({ type: 'Common/interruptSale', salesScene });
    return openPage(asked, host);
  }),

  growCenterHasFunc: () => KivLog.i('成长中心', 'h5有注册方法'),
  checkAndRequestPermissionFunc: async ({ fields, answer }) =>
    answer(await checkAndRequestPermission(fields as unknown as PermissionRequest)),
  jumpToPdfPreview: opening(({ fields }) => jumpToOtherPage({ routeName: 'PdfPreviewPage', props: fields })),

  promoterVerifySuccess() {
    KivLoading.show({ preventPress: true, normalText: t('promoterResumeLoginLoading') });
    return dispatch({ type: 'login/resumeAfterPromoterCheck' });
  },
  promoterVerifyLogout(_, host) {
    host.close();
    return dispatch({ type: 'login/logout' });
  },

  jumpToLiveSimulationPractice: simulate('jumpToPractice'),
  jumpToLiveSimulationAssessExam: simulate('jumpToAssessItem'),
  aiSimulation: simulate(),

  jumpToCpsUnionAuth: opening(async ({ answer }) => {
    await openCpsAuthH5AndWait(dispatch);
    const pid = (await ensureCpsPidInModel(dispatch)) ?? '';
    answer({ success: true, bound: pid !== '', pid });
  }),
  tp_oneClickOrder: opening(({ fields, answer }) => orderAtOnce(fields.skuItems, answer)),
};

/** Answers what a mini-app's page asks of the screen around it. Pages of strangers never get here. */
export async function answerPage(text: string, host: PageHost): Promise<void> {
  const message = parseRecord<MiniAppMessage>(text) ?? {};
  const { functionId = '', params, callbackId } = message;
  const handle = Object.hasOwn(handlers, functionId) ? handlers[functionId as CustomFunctionId] : undefined;
  if (!handle) {
    KivLog.w('CommonMiniApp', `${functionId}方法承载页不支持`);
    return;
  }
  const answer: Answer = (...data) => host.doCallback(callbackId, ...data);
  try {
    await handle({ message, fields: isRecord(params) ? params : {}, answer }, host);
  } catch (error) {
    KivLog.e('CommonMiniApp', error);
  }
}
