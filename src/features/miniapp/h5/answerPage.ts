import type { DoCallback } from '#/components/webView/pageMessages';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { request } from '#/net/request';
import { Actions, getCurrentRouteName } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { firstOnly } from '#/shell/newest';
import { getStore } from '#/shell/store';
import { getStatusBarHeight } from '#/shell/utils';
import { isRecord, parseRecord } from '#/shell/utils/records';
import { filesOf } from '../bridge/pageFiles';
import { type CommonH5Props, h5_from_page_enum, selfService_bussinessType } from '../h5Records';

type Params = Record<string, unknown>;
type Answer = (data: unknown, log?: boolean) => void;

const PAGE = 'CommonH5';

function loginOf({ businessType, extras, fromPage }: CommonH5Props): object {
  const { token } = Global;
  const given = fromPage === h5_from_page_enum.HomeView ? undefined : extras;
  if (businessType === selfService_bussinessType) return { token, ...(given && { messageObj: given }) };
  return { token, source: 'Selvo', statusBarHeight: getStatusBarHeight(), ...(given && { extras: given }) };
}

async function openAlbum({ limit = 100 }: Params) {
  const chosen = await KivNativeUtil.chooseSource({
    type: 'image',
    uiStyle: 'default',
    needUri: true,
    isCamera: true,
    isCompress: false,
    limit: Number(limit) || 100,
  });
  filesOf().take(chosen);
  return chosen;
}

async function readPicture({ imagePath }: Params): Promise<object> {
  const path = String(imagePath ?? '');
  if (path && !filesOf().mayRead(path)) return { code: -1, message: '获取文件失败' };
  return { ...(await KivNativeUtil.imgPath2Base64(path)), suffix: path ? path.split('.').at(-1) : 'jpg' };
}

/** The page gets the customer who agrees; the sale on hand keeps its own. */
function askCustomer({ extra }: Params, answer: Answer): void {
  // Above any other screen, the authorization would begin a sale.
  if (getCurrentRouteName().at(-1) !== PAGE) return;
  const { pin: shoppingGuidePin, shopId } = getStore().getState().Common.userInfo;
  const [callback] = firstOnly((customerPin?: string) => {
    // The list of those who agreed before may have taken the authorization's place.
    Actions.popTo(PAGE);
    answer({ shopId, shoppingGuidePin, customerPin, extra });
  });
  const scene = { businessTypeCode: '1', authorizedScene: 10, content: JSON.stringify({ shopId }) };
  Actions.push({ routeName: 'CustomerAuth', props: { scene, callback } });
}

/** By function id; each answers at most once. */
const answers: Readonly<Record<string, (params: Params, answer: Answer, props: CommonH5Props) => unknown>> = {
  getLoginInfo: (_, answer, props) => answer(loginOf(props)),
  openAlbum: async (params, answer) => answer(await openAlbum(params)),
  imgPath2Base64: async (params, answer) => answer(await readPicture(params), false),
  customerAuth: askCustomer,
  queryProductList: async (params, answer) =>
    answer(await request({ sys: 'tarnGW', url: 'app.production.product.searchForPage', method: 'GET', data: params })),
};

/** Answers what a page asks of this screen. */
export async function answerPage(message: string, props: CommonH5Props, doCallback: DoCallback): Promise<void> {
  const {
    functionId = '',
    params,
    callbackId,
  } = parseRecord<{ functionId?: string; params?: unknown; callbackId?: string }>(message) ?? {};
  if (!Object.hasOwn(answers, functionId)) {
    console.warn('消息functionId不支持');
    return;
  }
  try {
    await answers[functionId]?.(
      isRecord(params) ? params : {},
      (data, log) => doCallback(callbackId, data, log),
      props,
    );
  } catch (error) {
    KivLog.e('CommonH5', error);
  }
}
