/**
 * Sends requests to the application as addresses that it opens. The answer to USERINFO comes
 * through the global function named as callback, so greet is set before the asking.
 */
const ask = (des, callback) =>
  window.KivWebView?.leaveFor(
    `openapp.riverar://selvo?params=${encodeURIComponent(JSON.stringify({ des, params: {}, callback }))}`,
  );

window.greet = ({ userName, shopName }) => {
  document.getElementById('learner').textContent = [userName, shopName].filter(Boolean).join(' · ');
};
document.getElementById('leave').onclick = () => ask('CLOSE_PAGE');
ask('USERINFO', 'greet');
