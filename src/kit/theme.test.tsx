/*
 * Draws components under ThemeProvider with a made-up host appearance and checks which theme they
 * get. A test that draws the provider sets the native module first, because the provider asks for
 * the mode in its first render. The last two tests cover mergeStyle and what withColorTheme does
 * with references.
 */
import { act, render, screen } from '@testing-library/react';
import type { Ref } from 'react';
import { NativeModules } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { CT_DARK_1 } from './palette';
import {
  mergeStyle,
  setFirstCharUppercase,
  type ThemedProps,
  ThemeProvider,
  useColorTheme,
  withColorTheme,
} from './theme';
import type { AppearanceModule, UIMode } from './VexaAppearance';

const browsers = NativeModules.VexaAppearance;
afterEach(() => {
  NativeModules.VexaAppearance = browsers;
});

/**
 * Starts dark and keeps the handlers it is given, so that change can play the host; act lets React
 * draw the new theme before the next check.
 */
function appearance(isVexaApp: boolean) {
  const remove = vi.fn();
  const handlers: Array<(mode: UIMode) => void> = [];
  const module: AppearanceModule = {
    getCurrentUIMode: () => ({ uiModeName: 'dark' }),
    addChangeListener: (handler) => {
      handlers.push(handler);
      return { remove };
    },
    isVexaApp: () => isVexaApp,
  };
  return { module, remove, change: (mode: UIMode) => act(() => handlers.forEach((handler) => void handler(mode))) };
}

/**
 * Takes ref as a plain prop, so it gets one just where the wrapper leaves it in the props.
 */
const Field = ({ ref }: ThemedProps & { ref?: Ref<HTMLInputElement> }) => <input ref={ref} />;
const Shown = () => <p>{useColorTheme()}</p>;
const draw = () =>
  render(
    <ThemeProvider>
      <Shown />
    </ThemeProvider>,
  );

test("inside the maker's own app everything follows the host's appearance until the root goes", () => {
  const { module, change, remove } = appearance(true);
  NativeModules.VexaAppearance = module;
  const { unmount } = draw();
  expect(screen.getByText('dark')).toBeTruthy();
  change({ uiModeName: 'light' });
  expect(screen.getByText('light')).toBeTruthy();
  // Unmounting runs the cleanup of the provider's effect, which has to give up its subscription.
  unmount();
  expect(remove).toHaveBeenCalledOnce();
});

test('another host keeps the theme of the start', () => {
  const { module, change } = appearance(false);
  NativeModules.VexaAppearance = module;
  draw();
  change({ uiModeName: 'light' });
  expect(screen.getByText('dark')).toBeTruthy();
});

test('a host without an appearance is light', () => {
  NativeModules.VexaAppearance = undefined;
  draw();
  expect(screen.getByText('light')).toBeTruthy();
});

test('the dark entry of a style comes on top in the dark theme only', () => {
  const sheet = { text: { color: 'white', flex: 1 }, textDark: { color: CT_DARK_1 }, row: { flex: 1 } };
  // The very object of the sheet, not a copy: an array comes only when a dark entry is found.
  expect(mergeStyle(sheet, 'text', 'light')).toBe(sheet.text);
  expect(mergeStyle(sheet, 'text', 'dark')).toEqual([sheet.text, sheet.textDark]);
  expect(mergeStyle(sheet, 'row', 'dark')).toBe(sheet.row);
  // An unknown name gives undefined instead of throwing.
  expect(mergeStyle(sheet, 'other', 'dark')).toBeUndefined();
  expect(setFirstCharUppercase('dark')).toBe('Dark');
});

test('a reference reaches the component itself only where it is forwarded', () => {
  const Forwarding = withColorTheme({ forwardRef: true })(Field);
  const Closed = withColorTheme()(Field);
  const [forwarded, closed] = [vi.fn(), vi.fn()];
  render(
    <>
      <Forwarding ref={forwarded} />
      <Closed ref={closed} />
    </>,
  );
  expect(forwarded).toHaveBeenCalledWith(expect.any(HTMLInputElement));
  // Without forwardRef the wrapper deletes ref from the props before Field is drawn.
  expect(closed).not.toHaveBeenCalled();
});
