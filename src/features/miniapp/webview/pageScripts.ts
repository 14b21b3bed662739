import { historyHooks } from '#/components/webView/pageScripts';
import { OSTRA_FUNCTION_ID } from '../sdk/constants';

/** Tells a page that it runs inside the application. */
const getIsInOstraScript = (): string => `window.miniBridge = window.miniBridge || {};
window.miniBridge.isInOstra = function () { return true; };
window.isInOstra = true;`;

/** Tells the application of every step in a page's history. */
const getNativeStateChangeScript = (): string => historyHooks;

/** Sends a report to the application's log. Addresses go without their parameters, which may hold a login. */
const reporter = (method: string) => `var report = function (params) {
    for (var name in params) {
      params[name] = String(params[name] === undefined ? '' : params[name]).replace(/[?#][^\\s:)'"]*/g, '').slice(0, 1000);
    }
    if (!window.KivWebView) return;
    window.KivWebView.postMessage(JSON.stringify({ functionId: '${OSTRA_FUNCTION_ID}', method: '${method}', params: params }));
  };`;

/** Reports what goes wrong in a page, and what it can't load. */
const getWindowErrorScript = (): string => `(function () {
  ${reporter('windowOnError')}
  addEventListener('error', function (event) {
    var element = event.target;
    if (element && element !== window) {
      report({ type: 'resource-error', tag: element.tagName, url: element.src || element.href });
      return;
    }
    var error = event.error || {};
    report({ type: 'error', message: event.message, url: event.filename, line: event.lineno, column: event.colno, stack: error.stack });
  }, true);
  addEventListener('unhandledrejection', function (event) {
    var reason = event.reason || {};
    report({ type: 'unhandledrejection', message: reason.message || reason, stack: reason.stack });
  });
})();`;

/** Reports the requests of a page that reach nobody. Those that the page gives up itself are no failure. */
const getRequestErrorScript = (): string => `(function () {
  ${reporter('requestError')}
  var open = XMLHttpRequest.prototype.open;
  XMLHttpRequest.prototype.open = function (method, url) {
    this.addEventListener('error', function () { report({ type: 'xhrError', method: method, url: url }); });
    this.addEventListener('timeout', function () { report({ type: 'xhrTimeout', method: method, url: url }); });
    return open.apply(this, arguments);
  };
  var fetch = window.fetch;
  if (!fetch) return;
  window.fetch = function (request) {
    return fetch.apply(window, arguments).catch(function (error) {
      if (error.name !== 'AbortError') {
        report({ type: 'fetchNetworkError', url: (request && request.url) || request, message: error.message });
      }
      throw error;
    });
  };
})();`;

/** Everything that stands before a page's own scripts. */
export const firstPageScript = (): string =>
  [getIsInOstraScript(), getNativeStateChangeScript(), getWindowErrorScript(), getRequestErrorScript(), 'true;'].join(
    '\n',
  );
