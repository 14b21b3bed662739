// Connects one of our web pages with the application that shows it in a frame. Nobody else may frame such a page.
(() => {
  const key = window.name;
  window.name = '';
  if (parent === window) return;
  // Whoever led here by itself has no key: the application opens the page anew.
  if (!key) {
    parent.postMessage({ url: location.href }, '*');
    return;
  }

  const { port1: port, port2 } = new MessageChannel();
  const { pushState, replaceState, back } = History.prototype;
  let depth = 0;
  const marked = (state) => ({ ...state, selvoDepth: depth });
  const tell = (message) => port.postMessage({ canGoBack: depth > 0, ...message });
  const goBack = () => (depth > 0 ? back.call(history) : tell({ back: true }));

  // A browser doesn't say how far a page has gone in its own history, so each step carries its number.
  replaceState.call(history, marked(history.state), '');
  History.prototype.pushState = function (state, ...rest) {
    depth += 1;
    pushState.call(this, marked(state), ...rest);
    tell();
  };
  History.prototype.replaceState = function (state, ...rest) {
    replaceState.call(this, marked(state), ...rest);
  };
  History.prototype.back = goBack;
  addEventListener('popstate', ({ state }) => {
    if (typeof state?.selvoDepth === 'number') depth = state.selvoDepth;
    else {
      depth += 1;
      replaceState.call(history, marked(state), '');
    }
    tell();
  });
  addEventListener('click', (event) => {
    const link = event.target.closest?.('a[href]');
    if (!link || link.target || event.defaultPrevented) return;
    if (link.getAttribute('href').startsWith('#')) return;
    event.preventDefault();
    tell({ open: link.href });
  });
  // The application's back key, which it would not hear from here.
  addEventListener('keydown', ({ key: pressed, isComposing }) => {
    if (pressed === 'Escape' && !isComposing) tell({ backKey: true });
  });

  window.KivWebView = {
    postMessage: (text) => tell({ text: String(text) }),
    /** Goes on to another page; the way back doesn't lead here. */
    leaveFor: (address) => tell({ open: new URL(address, location.href).href, inPlace: true }),
  };
  port.onmessage = ({ data }) => {
    if (data.back) goBack();
    // The same that a device's web view does for the application.
    // biome-ignore lint/security/noGlobalEval: nobody but the application has the other end
    else if (data.run) window.eval(data.run);
  };
  parent.postMessage({ key }, '*', [port2]);
})();

/** Some screens answer here instead of calling the function. */
window.Bundle_WebViewBridge = { onMessage: ({ functionId, data }) => window[functionId]?.(data) };

/** Asks the application for something, and answers what it says. */
window.askApplication = (functionId, params) =>
  new Promise((resolve) => {
    const callbackId = `answer${Math.random().toString(36).slice(2)}`;
    window[callbackId] = (data) => {
      delete window[callbackId];
      resolve(data);
    };
    window.KivWebView?.postMessage(JSON.stringify({ functionId, params, callbackId }));
  });
