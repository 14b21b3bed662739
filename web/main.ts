import { AppRegistry } from 'react-native';
import { moduleName } from '#/shell/config';

await import('#/shell/app/entry');
AppRegistry.runApplication(moduleName, { rootTag: document.getElementById('root') });
