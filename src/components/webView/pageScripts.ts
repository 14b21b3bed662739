/** Tells the application of every step in a page's history. */
export const historyHooks = `(function () {
  var post = function (text) {
    if (window.KivWebView) window.KivWebView.postMessage(text);
  };
  ['pushState', 'replaceState'].forEach(function (name) {
    var own = history[name];
    history[name] = function () {
      own.apply(history, arguments);
      post('navigationStateChange');
    };
  });
  var back = history.back;
  history.back = function () {
    back.apply(history, arguments);
    post('isBack');
  };
  addEventListener('popstate', function () {
    post('navigationStateChange');
  });
})();`;

export const pageStartScript = (extendJavaScript = ''): string => `${historyHooks}\n${extendJavaScript}\ntrue;`;

const plainName = /^[A-Za-z_$][\w$]*$/;
/** Data stand in scripts as they stand in JSON. */
const literal = (data: unknown) => JSON.stringify(data) ?? 'null';

/** Calls a function of the page, when it has one of this name. Names that are more than a name give no script. */
export const pageCall = (name: string, data?: unknown): string | undefined =>
  plainName.test(name)
    ? `typeof window.${name} === "function" && window.${name}(${data === undefined ? '' : literal(data)});`
    : undefined;

export const bridgeObjectCall = (callbackId: string, data?: unknown): string =>
  `window.Bundle_WebViewBridge && window.Bundle_WebViewBridge.onMessage(${literal({ functionId: callbackId, data })});`;

/** By the time a script runs, another page may have come: the data are only there for pages of this origin, or of files. */
export const onlyOn = (origin: string, script: string): string =>
  `if ([window.location.origin, window.location.protocol].indexOf(${literal(origin)}) >= 0) { ${script} }\ntrue;`;
