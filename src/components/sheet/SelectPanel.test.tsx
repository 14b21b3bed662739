/*
 * Opens SelectPanel over two languages, presses its rows and buttons, and checks which row is
 * marked and what `onConfirm` gets. Fake timers run inside `press`, so each check sees the panel
 * after its delayed work is done.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { commonModelStyles } from '#/features/session/commonModelStyles';
import { SelectPanel } from './SelectPanel';

const languages = [
  { code: 1, name: '简体中文' },
  { code: 2, name: '繁體中文' },
];

/**
 * The current record carries the code as the text '1' while the list holds the number 1, so the
 * tests pass only if codes are compared as texts. It is rendered hidden first, then shown by a
 * rerender of the same tree.
 */
function open(onConfirm = vi.fn()) {
  const panel = (visible: boolean) => (
    <SelectPanel
      visible={visible}
      commonModelStyles={commonModelStyles.state}
      title="语言"
      list={languages}
      currentSelect={{ code: '1', name: '简体中文' } as unknown as (typeof languages)[number]}
      currentSelectDesc="当前"
      onConfirm={onConfirm}
    />
  );
  const { rerender } = render(panel(false));
  const show = (visible: boolean) => rerender(panel(visible));
  show(true);
  return { show, onConfirm };
}

const press = (element: HTMLElement) => {
  fireEvent.click(element);
  act(() => void vi.runAllTimers());
};
const option = (name: RegExp) => screen.getByRole('radio', { name });
const chosen = () => screen.getAllByRole('radio', { checked: true }).map((row) => row.textContent);

beforeEach(() => {
  vi.useFakeTimers();
  freshApp();
});

test('only another record than the current one can be confirmed', () => {
  const { onConfirm } = open();
  expect(chosen()).toEqual(['简体中文(当前)']);
  // Nothing differs yet, and the second confirm follows a way to 2 and back to 1: '1' equals '1'
  // again, so the button stays without effect.
  press(screen.getByText('确定'));
  press(option(/繁體中文/));
  press(option(/简体中文/));
  press(screen.getByText('确定'));
  expect(onConfirm).not.toHaveBeenCalled();
  press(option(/繁體中文/));
  press(screen.getByText('确定'));
  expect(onConfirm.mock.calls).toEqual([[languages[1]]]);
});

test('a choice that was not confirmed is forgotten', () => {
  const { show } = open();
  press(option(/繁體中文/));
  show(false);
  show(true);
  expect(chosen()).toEqual(['简体中文(当前)']);
});
