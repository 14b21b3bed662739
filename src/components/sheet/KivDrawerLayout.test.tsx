/*
 * Follows a drawer, and a second one inside it, from opening to closing. `Page` is the owner of
 * both: it keeps whether each is open and switches that off in `onDrawerClose`. The drawers are
 * drawn by the `OverlayHost` beside them, and the tests wait for their short slides in real time.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { BackHandler, Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { pressBack } from '#/../web/backKey';
import { OverlayHost } from '#/kit/Portal';
import { KivDrawerLayout } from './KivDrawerLayout';

/**
 * Shared by all tests of the file, so the counts are reset before each one.
 */
const opened = vi.fn();
const closed = vi.fn();

/**
 * The outer drawer is open from the first draw; a press on its text opens the inner one.
 */
function Page() {
  const [isOpen, setOpen] = useState(true);
  const [isInnerOpen, setInnerOpen] = useState(false);
  const close = () => {
    closed();
    setOpen(false);
  };
  return (
    <>
      <KivDrawerLayout visible={isOpen} drawerWidth={300} duration={30} onDrawerOpen={opened} onDrawerClose={close}>
        <Text onPress={() => setInnerOpen(true)}>筛选</Text>
        <KivDrawerLayout visible={isInnerOpen} duration={30} onDrawerClose={() => setInnerOpen(false)}>
          <Text>分类</Text>
        </KivDrawerLayout>
      </KivDrawerLayout>
      <OverlayHost />
    </>
  );
}

/** Presses beside the drawer that was opened as the first, the second ... */
const pressBeside = (drawer: number) =>
  fireEvent.click(screen.getAllByRole('button', { name: '返回' })[drawer] as HTMLElement);

beforeEach(() => {
  opened.mockReset();
  closed.mockReset();
});

test('opens as it appears, stays at the back key, and closes by a press beside it', async () => {
  // Registered before the drawer, and the newest listener is asked first. So it hears the back key
  // only if the drawer lets the press through.
  const below = vi.fn(() => true);
  const listener = BackHandler.addEventListener('hardwareBackPress', below);
  render(<Page />);
  await vi.waitFor(() => expect(opened).toHaveBeenCalledOnce());
  pressBack();
  expect([below, closed].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
  pressBeside(0);
  await vi.waitFor(() => expect(screen.queryByText('筛选')).toBeNull());
  expect(closed).toHaveBeenCalledOnce();
  // With the drawer gone, the same key has to reach the listener below.
  pressBack();
  expect(below).toHaveBeenCalledOnce();
  listener.remove();
});

test('a drawer within a drawer closes alone', async () => {
  render(<Page />);
  fireEvent.click(screen.getByText('筛选'));
  await act(async () => {});
  const [outer, inner] = screen.getAllByRole('dialog');
  // The inner drawer is a child of the outer one in React, but not in the DOM.
  expect(outer?.contains(inner ?? null)).toBe(false);
  // Index 1 is the inner drawer, opened second. Its close must leave the outer one up and `closed`
  // uncalled.
  pressBeside(1);
  await vi.waitFor(() => expect(screen.queryByText('分类')).toBeNull());
  expect(screen.getByText('筛选')).toBeTruthy();
  expect(closed).not.toHaveBeenCalled();
});
