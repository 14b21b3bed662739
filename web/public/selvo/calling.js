/**
 * Runs the page of a phone call: the application starts and closes it through functions on window,
 * and the page counts the time between. Both `call` and `began` are set once, by the first start.
 */
let call;
let began = 0;

const showTime = () => {
  const seconds = Math.floor((Date.now() - began) / 1000);
  // Minutes don't turn into hours: 125 s shows 02:05, and 3700 s shows 61:40.
  const parts = [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, '0'));
  document.getElementById('time').textContent = parts.join(':');
};

window.startTelephoneCalling = (record) => {
  // A second start would set the time back and add another interval.
  if (call) return;
  call = record;
  began = Date.now();
  document.getElementById('state').replaceChildren(
    ...[
      ['zh-CN', '通话中'],
      ['zh-HK', '通話中'],
      ['en', 'On the phone'],
    ].map(([lang, textContent]) => Object.assign(document.createElement('span'), { lang, textContent })),
  );
  setInterval(showTime, 1000);
};
window.closeTelephonePage = (uuid) => {
  // Once a call has started, only its own uuid closes the page; before that, any does.
  if (!call || call.uuid === uuid) window.closeTelephoneDialog?.();
};
document.getElementById('end').onclick = () => window.closeTelephoneDialog?.();

// The application puts its part in once the page has loaded.
const waiting = setInterval(() => {
  if (!window.telephonePageOnload) return;
  clearInterval(waiting);
  window.telephonePageOnload();
}, 100);
