/**
 * Leads on to the visits page with the code from the query within the hash.
 */
const code = new URLSearchParams(location.hash.replace(/^.*?\?/, '')).get('code');
window.KivWebView?.leaveFor(`/gateway/pages/frontCategory/visits?code=${encodeURIComponent(code ?? '')}`);
