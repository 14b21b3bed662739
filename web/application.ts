import { AppRegistry } from 'react-native';
import '#/app/entry';
import { moduleName } from '#/shell/config';
import { listenToBrowser } from './backKey';
import { openRoute } from './openRoute';

AppRegistry.runApplication(moduleName, { rootTag: document.getElementById('root') });
listenToBrowser();
void import('./fonts');
if (__DEV__) openRoute(new URLSearchParams(location.search));
