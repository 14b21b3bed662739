import common from './zh_CN/common.json';
import components from './zh_CN/components.json';
import home from './zh_CN/home.json';
import i18n from './zh_CN/i18n.json';
import menus from './zh_CN/menus.json';
import native from './zh_CN/native.json';
import net from './zh_CN/net.json';
import session from './zh_CN/session.json';
import settings from './zh_CN/settings.json';
import shell from './zh_CN/shell.json';

/** The built-in Simplified Chinese texts, one file a feature. Their keys are the keys that `t` knows. */
export const zh_CN = {
  ...common,
  ...shell,
  ...net,
  ...native,
  ...i18n,
  ...components,
  ...session,
  ...home,
  ...menus,
  ...settings,
};
