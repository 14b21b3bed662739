import common from './zh_HK/common.json';
import components from './zh_HK/components.json';
import home from './zh_HK/home.json';
import i18n from './zh_HK/i18n.json';
import menus from './zh_HK/menus.json';
import native from './zh_HK/native.json';
import net from './zh_HK/net.json';
import session from './zh_HK/session.json';
import settings from './zh_HK/settings.json';
import shell from './zh_HK/shell.json';

/** The built-in Hong Kong texts, one file a feature. */
export const zh_HK = {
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
