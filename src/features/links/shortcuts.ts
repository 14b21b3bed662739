import {
  type AppShortcut,
  appShortcutIconType,
  KivAppUtil,
  type LaunchOptions,
  launchOptionKeyEnum,
} from '#/host/KivAppUtil';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import { recall, remember } from '#/shell/storage';

export const shortcutKeyEnum = {
  PRODUCT_SALES: 'productSales',
  ORDER_MANAGER: 'orderManager',
  PRE_STORED: 'preStored',
  WOB_ICON: 'wobIcon',
} as const;

/** Raise it when the shortcuts change: the next start then installs them again. */
const shortcutVersion = 1001;
export const SHORTCUT_VERSION_KEY = 'shortcutVersion';

/** The home-screen shortcuts, with titles in the current language. */
const getAppShortcutConfig = (): AppShortcut[] => [
  { key: shortcutKeyEnum.PRODUCT_SALES, title: t('productSale'), icon: appShortcutIconType.productSales },
  { key: shortcutKeyEnum.ORDER_MANAGER, title: t('orderManager'), icon: appShortcutIconType.orderManager },
  { key: shortcutKeyEnum.PRE_STORED, title: t('prepaid'), icon: appShortcutIconType.preStored },
  { key: shortcutKeyEnum.WOB_ICON, title: t('wob'), icon: appShortcutIconType.wobIcon },
];

function openLaunchData(launchData: LaunchOptions): void {
  Global.dispatch?.({ type: 'nativeModel/receiveNativeMessageHandler', payload: { launchData } });
}

/** Installs the shortcuts when the host has an older set or none, and listens to taps on them. */
export async function initAppShortcut(): Promise<void> {
  const localShortcutVersion = (await recall(SHORTCUT_VERSION_KEY)) ?? '0';
  if (shortcutVersion > Number(localShortcutVersion)) {
    AppLog.i('开始快捷菜单设置', JSON.stringify({ shortcutVersion, localShortcutVersion }));
    void installShortcuts();
  }
  KivAppUtil.onShortcutItemClick((shortcut) => openLaunchData({ [launchOptionKeyEnum.shortcut]: shortcut }));
}

async function installShortcuts(): Promise<void> {
  try {
    const result = await KivAppUtil.editAppShortcut(getAppShortcutConfig());
    AppLog.i('快捷菜单设置结果', JSON.stringify(result));
    if (result.code === 0) await remember(SHORTCUT_VERSION_KEY, String(shortcutVersion));
  } catch (error) {
    AppLog.e('快捷菜单设置结果', error);
  }
}

/** Gives the host the shortcuts again, with titles in the current language. */
export function refreshShortcut(): void {
  // Only phones and terminals have shortcuts.
  if (!Global.isPhoneOrPosClient) return;
  KivAppUtil.editAppShortcut(getAppShortcutConfig()).catch((error) => AppLog.e('快捷菜单设置结果', error));
}

/** Listens to addresses of the scheme "kivselvo" that open the application. */
export async function initURLScheme(): Promise<void> {
  KivAppUtil.onAppOpenWithURL((opened) => openLaunchData({ [launchOptionKeyEnum.url]: opened }));
}
