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
  const { replaceState } = History.prototype;
  // The steps that lead back. In the browser's own history its back button would take them from under another screen.
  const steps = [];
  const tell = (message) => port.postMessage({ canGoBack: steps.length > 0, ...message });
  const stepBack = () => {
    const { state, url, top } = steps.pop() ?? {};
    if (!url) return;
    replaceState.call(history, state, '', url);
    tell();
    dispatchEvent(new PopStateEvent('popstate', { state }));
    scrollTo(0, top);
  };
  // As in any browser, the page hears of it later.
  const goBack = () => (steps.length > 0 ? setTimeout(stepBack) : tell({ back: true }));

  History.prototype.pushState = function (...step) {
    steps.push({ state: this.state, url: location.href, top: scrollY });
    replaceState.apply(this, step);
    tell();
  };
  History.prototype.back = goBack;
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
