import { AppRegistry } from 'react-native';
import '#/app/entry';
import { moduleName } from '#/shell/config';
import { listenToBrowser } from './backKey';
import { bringLaterFiles } from './laterFiles';
import { openRoute } from './openRoute';

const root = document.getElementById('root') as HTMLElement;

/** Behind the first screen that says something, once that is painted: it would hold up what the screen asks for. */
function loadTypeface(): void {
  new MutationObserver((_, observer) => {
    if (!root.querySelector('h1, input, [tabindex="0"]')) return;
    observer.disconnect();
    setTimeout(() => void import('./fonts'), 200);
  }).observe(root, { childList: true, subtree: true });
}

AppRegistry.runApplication(moduleName, { rootTag: root });
listenToBrowser();
loadTypeface();
// A development server has each file by itself.
if (__DEV__) openRoute(new URLSearchParams(location.search));
else bringLaterFiles();
