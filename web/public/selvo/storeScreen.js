/**
 * Runs the store's large screen: tabs switch between its sections, goods put their name and price
 * line in a note, and a picture can stand in for the room. The application tells of the network
 * through onNetState, which has to be on window before listenNetState names it.
 */
const find = (selector) => document.querySelector(selector);
const offline = find('#offline');
const note = find('#note');

function showScene(id) {
  // Exactly the section with this id stays visible, which the search for the room below relies on.
  for (const scene of document.querySelectorAll('section')) scene.hidden = scene.id !== id;
  for (const tab of document.querySelectorAll('[data-scene]'))
    tab.setAttribute('aria-pressed', String(tab.dataset.scene === id));
  // The note belongs to the scene that is left.
  note.textContent = '';
}

window.onNetState = ({ isConnected }) => {
  offline.hidden = isConnected;
};

find('nav').addEventListener('click', ({ target }) => {
  const tab = target.closest('[data-scene]');
  // A click between the tabs finds none and changes nothing.
  if (tab) showScene(tab.dataset.scene);
});
for (const goods of document.querySelectorAll('[data-goods]'))
  goods.addEventListener('click', () => {
    note.innerHTML = `${goods.querySelector('b').innerHTML} · ${goods.querySelector('small').innerHTML}`;
  });

find('#mine').addEventListener('click', () => {
  const { store } = find('header').dataset;
  window.KivWebView?.postMessage(JSON.stringify({ functionId: 'jumpToMinePage', params: { storeId: store } }));
});
find('#ownRoom').addEventListener('click', async () => {
  const [picture] = await window.askApplication('choosePictures', { limit: 1 });
  // No picture at all means that nothing changes; one that failed brings a message instead.
  if (!picture) return;
  if (!picture.success) note.textContent = picture.message;
  else find('section:not([hidden]) .room').src = `data:;base64,${picture.data}`;
});

showScene(find('section').id);
document.body.classList.add('ready');
window.KivWebView?.postMessage(
  JSON.stringify({ functionId: 'listenNetState', params: { listenFunctionName: 'onNetState' } }),
);
// Asks for the present state as well, and shows it in the same way as a change.
window.askApplication('getDeviceInfo').then(({ netInfo }) => netInfo && window.onNetState(netInfo));
