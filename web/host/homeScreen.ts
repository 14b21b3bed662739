/*
 * Keeps the application's shortcuts in localStorage and shows what remains once it has closed
 * itself. A chosen shortcut travels through the address: its key goes into `?shortcut=`, the page
 * is opened again with it, and the launch looks the key up in the kept list.
 */
import type { AppShortcut } from '#/host/KivAppUtil';
import { takeGiven } from '../givenOnce';
import { element } from './element';
import { openSheet } from './sheet';
import { hostText } from './texts';

const SHORTCUTS = 'selvo-host-shortcuts';

/**
 * Before the first write there is no entry, which reads as an empty list.
 */
export const readShortcuts = (): AppShortcut[] => JSON.parse(localStorage.getItem(SHORTCUTS) ?? '[]');

export const writeShortcuts = (shortcuts: readonly AppShortcut[]): void =>
  localStorage.setItem(SHORTCUTS, JSON.stringify(shortcuts));

function openApplication(shortcut?: string): void {
  const address = new URL(location.href);
  if (shortcut) address.searchParams.set('shortcut', shortcut);
  // Takes the place of the current entry in the history, so going back doesn't lead to the closed
  // application.
  location.replace(address);
}

/** What is left when the application has closed itself: its icon and its shortcuts. Either opens it again. */
export function showHomeScreen(): void {
  const button = (text: string, key?: string) =>
    element('button', { type: 'button', onclick: () => openApplication(key) }, text);
  const buttons = [button(hostText('reopen')), ...readShortcuts().map(({ key, title }) => button(title, key))];
  const form = element('form', {}, ...buttons);
  // Putting the sheet away counts as reopening, so nobody is left with an empty page.
  openSheet({ title: hostText('exited'), content: [form], onClose: () => openApplication() });
}

/** What the page's address asks to open: `?shortcut=orderManager` or `?open=kivselvo://business/jump?...`. */
export function takeLaunchTarget(): { shortcut?: AppShortcut; url?: string } {
  // A key that the kept list doesn't have yields no shortcut.
  const key = takeGiven('shortcut');
  return {
    shortcut: key ? readShortcuts().find((shortcut) => shortcut.key === key) : undefined,
    url: takeGiven('open'),
  };
}
