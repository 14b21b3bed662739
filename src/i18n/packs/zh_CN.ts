import early from './early/zh_CN';
import home from './zh_CN/home.json';
import menus from './zh_CN/menus.json';
import settings from './zh_CN/settings.json';

/** The built-in Simplified Chinese texts, one file a feature. Their keys are the keys that `t` knows. */
export const zh_CN = { ...early, ...home, ...menus, ...settings };
