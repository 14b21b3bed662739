import type { AppearanceModule, UIMode } from '#/kit/VexaAppearance';
import { launchOptions } from '../launchOptions';

const preference = globalThis.matchMedia?.('(prefers-color-scheme: dark)');

const modeOf = (dark: boolean): UIMode => ({ uiModeName: dark ? 'dark' : 'light' });
const asked = launchOptions.theme;
let current = asked ? modeOf(asked === 'dark') : modeOf(preference?.matches ?? false);
const handlers = new Set<(mode: UIMode) => void>();

/** Pages in frames can't see the application's theme and language. Those of the browser's host ask for them. */
const tell = (page: MessageEventSource | null) =>
  page?.postMessage({ theme: current.uiModeName, lang: document.documentElement.lang }, { targetOrigin: '*' });

function change(mode: UIMode): void {
  current = mode;
  for (const frame of document.querySelectorAll('iframe')) tell(frame.contentWindow);
  for (const handler of handlers) handler(mode);
}

// An appearance named in the address stays until the page itself asks for another one.
if (!asked) preference?.addEventListener('change', ({ matches }) => change(modeOf(matches)));
globalThis.addEventListener?.('selvo:theme', (event) =>
  change(modeOf((event as CustomEvent<{ theme: string }>).detail.theme === 'dark')),
);

globalThis.addEventListener?.('message', ({ data, source }) => {
  if (data === 'selvo:theme') tell(source);
});

export default {
  getCurrentUIMode: () => current,
  addChangeListener(handler) {
    handlers.add(handler);
    return { remove: () => handlers.delete(handler) };
  },
  // The browser plays the maker's own app, so that a change shows at once.
  isVexaApp: () => true,
} satisfies AppearanceModule;
