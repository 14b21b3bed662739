import type { AppShortcut } from '#/host/KivAppUtil';
import { element } from './element';
import { openSheet } from './sheet';
import { hostText } from './texts';

const SHORTCUTS = 'selvo-host-shortcuts';

export const readShortcuts = (): AppShortcut[] => JSON.parse(localStorage.getItem(SHORTCUTS) ?? '[]');

export const writeShortcuts = (shortcuts: readonly AppShortcut[]): void =>
  localStorage.setItem(SHORTCUTS, JSON.stringify(shortcuts));

function openApplication(shortcut?: string): void {
  const address = new URL(location.href);
  if (shortcut) address.searchParams.set('shortcut', shortcut);
  location.replace(address);
}

/** What is left when the application has closed itself: its icon and its shortcuts. Either opens it again. */
export function showHomeScreen(): void {
  const button = (text: string, key?: string) =>
    element('button', { type: 'button', onclick: () => openApplication(key) }, text);
  const buttons = [button(hostText('reopen')), ...readShortcuts().map(({ key, title }) => button(title, key))];
  const form = element('form', {}, ...buttons);
  openSheet({ title: hostText('exited'), content: [form], onClose: () => openApplication() });
}

/**
 * What the page's address asks to open: `?shortcut=orderManager` or `?open=kivselvo://business/jump?...`.
 * Given once, so that loading the page again doesn't open it again.
 */
export function takeLaunchTarget(): { shortcut?: AppShortcut; url?: string } {
  const address = new URL(location.href);
  const key = address.searchParams.get('shortcut');
  const url = address.searchParams.get('open') ?? undefined;
  if (!key && !url) return {};
  address.searchParams.delete('shortcut');
  address.searchParams.delete('open');
  history.replaceState(history.state, '', address);
  return { shortcut: readShortcuts().find((shortcut) => shortcut.key === key), url };
}
