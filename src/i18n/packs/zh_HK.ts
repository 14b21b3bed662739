import early from './early/zh_HK';
import home from './zh_HK/home.json';
import menus from './zh_HK/menus.json';
import settings from './zh_HK/settings.json';

/** The built-in Hong Kong texts, one file a feature. */
export const zh_HK = { ...early, ...home, ...menus, ...settings };
