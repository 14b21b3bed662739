/*
 * Serves messages by looking their method up in a table and running the function found there. The
 * error reports end in the console and call nothing back, while the question for language data and
 * an unknown method are answered through doCallback.
 */
import { isRecord } from '#/shell/utils/records';
import { KivMiniAppConsole } from '../sdk/console';
import { DEFAULT_INTERNATIONAL_DATA } from '../sdk/constants';
import { ResultEnum } from '../sdk/enums';
import { Global, type InternationalData } from '../sdk/Global';
import type { BridgeContext, DoCallback, MiniAppMessage } from './messages';

type OstraMethod = (message: MiniAppMessage, context: BridgeContext, doCallback: DoCallback) => void;

/** The network's faults, not the page's. */
const expected: readonly unknown[] = ['xhrTimeout', 'fetchNetworkError', 'xhrError', 'resource-error'];

/** Writes down what went wrong in a page. */
const record =
  (tag: string): OstraMethod =>
  ({ params }) => {
    // Params that are no record, or whose type isn't listed, count as the page's own fault and are
    // logged as an error.
    const isExpected = isRecord(params) && expected.includes(params.type);
    KivMiniAppConsole[isExpected ? 'warn' : 'error'](tag, params);
  };

/**
 * The application's own function wins. Without one, the answer is made from the default context:
 * langCode repeats its language and langData stays empty, so the caller still gets the full shape.
 */
function internationalData(): InternationalData {
  if (Global.getInternationalData) return Global.getInternationalData();
  KivMiniAppConsole.warn(
    'getInternationalData警告',
    '客户端初始化时未配置getInternationalData，将返回默认国际化数据配置',
  );
  const internationalContext = Global.defaultInternationalData ?? DEFAULT_INTERNATIONAL_DATA;
  return { langCode: internationalContext.language, langData: {}, internationalContext };
}

/** What the mini-apps' own scripts ask, beside the pages. */
const OstraMethodMap: Readonly<Record<string, { method: string; function: OstraMethod }>> = {
  windowOnError: { method: 'windowOnError', function: record('windowOnError') },
  requestError: { method: 'requestError', function: record('requestError') },
  getInternationalData: {
    method: 'getInternationalData',
    function({ callbackId }, _, doCallback) {
      KivMiniAppConsole.debug('返回给Ostra应用的语言数据不打印，避免性能损耗');
      doCallback(callbackId, internationalData(), { logEnable: false });
    },
  },
};

export function handleOstraMethod(message: MiniAppMessage, context: BridgeContext, doCallback: DoCallback): void {
  const { method = '', callbackId } = message;
  // Asking for own keys keeps inherited names such as "constructor" from being taken for a method.
  // Those get the failure below, as does a message that names no method.
  if (Object.hasOwn(OstraMethodMap, method)) {
    OstraMethodMap[method]?.function(message, context, doCallback);
    return;
  }
  KivMiniAppConsole.error('当前方法不支持', message);
  doCallback(callbackId, { code: ResultEnum.fail.code, message: '当前方法不支持' });
}
