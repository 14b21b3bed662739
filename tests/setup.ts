import { cleanup, configure, render } from '@testing-library/react';
import { afterAll, afterEach, vi } from 'vitest';
import { addTexts, DEFAULT_LANGUAGE } from '#/i18n/i18n';
import { zh_CN } from '#/i18n/packs/zh_CN';
import { clearOverlays } from '#/kit/Portal';
import { sizeWindow } from './windowSize';

// The start brings the texts of the language in use.
addTexts(DEFAULT_LANGUAGE, zh_CN);

// What waits for a quiet moment, or until a screen stands, would come in the middle of another test.
const afterDrawing = vi.hoisted(() => new Set<ReturnType<typeof setTimeout>>());
vi.mock('#/shell/whenIdle', async (load) => ({
  ...(await load<object>()),
  whenIdle() {},
  afterDrawing: (ask: () => unknown) => void afterDrawing.add(setTimeout(ask, 500)),
}));

/** In ms, for one thing to come about on a busy machine. */
const PATIENCE = 25_000;
configure({ asyncUtilTimeout: PATIENCE });
const { waitFor } = vi;
vi.waitFor = (look, options = PATIENCE) =>
  waitFor(look, typeof options === 'number' ? options : { timeout: PATIENCE, ...options });

// jsdom measures nothing, so nothing ever changes its size.
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

/** The test since which nothing is drawn, in later files either: it hasn't awaited an `act` to its end. */
const page = globalThis as { blocker?: string };

afterEach(async ({ task }) => {
  if (!render('drawn').container.textContent) page.blocker ??= `${task.file.name}: ${task.name}`;
  cleanup();
  // The layer of dialogs and toasts outlives a test and is the next one's too.
  clearOverlays();
  sizeWindow();
  for (const timer of afterDrawing) clearTimeout(timer);
  afterDrawing.clear();
  // What still waits would otherwise never come.
  if (vi.isFakeTimers()) vi.runOnlyPendingTimers();
  vi.useRealTimers();
  // Effects load when they are first used. Their calls would reach the gateway of the next test.
  await vi.dynamicImportSettled();
  if (page.blocker) throw new Error(`An act is still open, and nothing is drawn since "${page.blocker}".`);
});

afterAll(() => {
  vi.waitFor = waitFor;
  // The next file loads the application anew, and hears nothing of what still goes on in this one.
  vi.resetModules();
  // The framework listens for touches once in a page, and notes that it does.
  Reflect.deleteProperty(window, '__reactResponderSystemActive');
});
