/*
 * Wraps the host's application module so that callers see one behaviour on both systems: it sets
 * and reads the home screen's shortcuts, reports what the application was opened with, and hands
 * on events. Where the systems answer in different shapes or under different keys, the methods
 * here bring them into one.
 */
import { isANDROID } from '#/shell/platform';
import { setHostListener } from './hostEvents';
import { hostService } from './hostService';
import type { NativeResult } from './resCode';

export const appShortcutIconType = {
  productSales: 'productSales',
  orderManager: 'orderManager',
  preStored: 'preStored',
  wobIcon: 'wobIcon',
} as const;

export interface AppShortcut {
  key: string;
  title: string;
  icon?: keyof typeof appShortcutIconType;
}

/** What the application was started with; both systems answer under these names. */
export const launchOptionKeyEnum = {
  shortcut: 'UIApplicationLaunchOptionsShortcutItemKey',
  url: 'UIApplicationLaunchOptionsURLKey',
  push: 'UIApplicationLaunchOptionsRemoteNotificationKey',
} as const;
type LaunchOptionKey = (typeof launchOptionKeyEnum)[keyof typeof launchOptionKeyEnum];

/**
 * From the names under which Android answers to the shared ones; an entry missing here keeps its
 * Android name.
 */
const androidLaunchOptionKeyMap = {
  urlScheme: launchOptionKeyEnum.url,
  shortcut: launchOptionKeyEnum.shortcut,
} as const;

export interface OpenedUrl {
  url: string;
}

export interface LaunchOptions {
  [launchOptionKeyEnum.shortcut]?: AppShortcut;
  [launchOptionKeyEnum.url]?: OpenedUrl;
  [launchOptionKeyEnum.push]?: unknown;
}

export interface KivAppModule {
  editShortcut(shortcuts: readonly AppShortcut[]): Promise<NativeResult>;
  /** Android answers a result record, iOS the list itself. */
  getShortcuts(): Promise<NativeResult<AppShortcut[]> | AppShortcut[]>;
  /** Android answers under the keys of `androidLaunchOptionKeyMap`. */
  getAppLaunchOptions(keys: readonly LaunchOptionKey[]): Promise<object | undefined>;
}

/**
 * Names both the service and the source of its events, so calls and listeners meet the same
 * module.
 */
const MODULE = 'KivAppModule';
const IOS_SHORTCUTS = 4;
const host = () => hostService<KivAppModule>(MODULE) as KivAppModule;

/** Shortcuts of the home screen, and what the application was opened with. */
export const KivAppUtil = {
  onShortcutItemClick: (listener: (shortcut: AppShortcut) => void): void =>
    setHostListener(MODULE, 'onShortcutItemClick', listener),
  onAppOpenWithURL: (listener: (opened: OpenedUrl) => void): void =>
    setHostListener(MODULE, 'onAppOpenWithURL', listener),

  async editAppShortcut(shortcuts: readonly AppShortcut[]): Promise<NativeResult> {
    if (isANDROID) return host().editShortcut(shortcuts);
    // The old shortcuts are cleared first, and the wait keeps the two calls in order. What the
    // host answers to them isn't read: the result below is made here, and a failure shows as a
    // rejected promise.
    await host().editShortcut([]);
    await host().editShortcut(shortcuts);
    return { code: 0, message: '成功' };
  },
  async getAppShortcuts(): Promise<AppShortcut[]> {
    const answer = await host().getShortcuts();
    // A bare list is the iOS answer and is cut to its first four, so six shortcuts come back as
    // four. A result record is not cut.
    if (Array.isArray(answer)) return answer.slice(0, IOS_SHORTCUTS);
    if (answer.code === 0) return answer.data ?? [];
    console.error('KivAppUtil.getAppShortcuts失败', answer.message);
    // A failure gives an empty list, which callers can't tell from having no shortcuts; the
    // difference is in the log alone.
    return [];
  },
  async getAppLaunchOptions(keys: readonly LaunchOptionKey[]): Promise<LaunchOptions> {
    const answer = (await host().getAppLaunchOptions(keys)) ?? {};
    if (!isANDROID) return answer;
    // The wider type allows a lookup with any key the host may send.
    const names: Record<string, string> = androidLaunchOptionKeyMap;
    // An answer of { urlScheme: x } becomes { UIApplicationLaunchOptionsURLKey: x }; a key that
    // the map doesn't know passes unchanged, and values are left as they are.
    return Object.fromEntries(Object.entries(answer).map(([key, value]) => [names[key] ?? key, value]));
  },
};
