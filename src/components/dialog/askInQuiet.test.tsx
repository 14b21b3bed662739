/*
 * Leads one question through everything that can hold it back or remove it. The steps build on
 * each other: each starts with the route and the dialogs that the step before left, so their order
 * matters.
 */
import { act, render, renderHook, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { OverlayHost } from '#/kit/Portal';
import { Actions } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { TopView } from '../page/TopView';
import { askInQuiet, useWorkAbove } from './askInQuiet';
import { KivDialog } from './KivDialog';

const shown = () => screen.queryAllByRole('dialog').map((dialog) => dialog.getAttribute('aria-label'));

it('asks where nobody serves a customer, and only its answer ends the question', async () => {
  freshApp();
  playRouter('HomeView', 'ProductCartView');
  render(<OverlayHost />);
  // The async `act` lets pending promises run on, which the question needs: it passes several
  // awaits before it is put up.
  const after = async (step: () => unknown) => {
    await act(async () => void step());
    return shown();
  };
  const go = (move: () => void) =>
    after(() => {
      // The move comes before the event, because the listeners read the route when they hear it.
      move();
      EventEmitter.emit(eventNameList.moved, undefined);
    });

  let end = () => {};
  const ask = () => {
    end = askInQuiet(<KivDialog show titleText="update" />);
  };
  expect(await after(ask)).toEqual([]);
  expect(await after(() => KivDialog.show({ titleText: 'payment' }))).toEqual(['payment']);
  // The page is quiet now, but the question still waits for the payment dialog to go.
  expect(await go(() => Actions.pop())).toEqual(['payment']);
  expect(await after(KivDialog.hide)).toEqual(['update']);
  // Another dialog lies above it, and leaves it alone.
  expect(await after(() => KivDialog.show({ titleText: 'stock' }))).toEqual(['update', 'stock']);
  expect(await after(KivDialog.hide)).toEqual(['update']);
  // A message opens a sale.
  expect(await go(() => Actions.push({ routeName: 'ProductSearch' as never }))).toEqual([]);
  expect(await go(() => Actions.pop())).toEqual(['update']);
  // The assistant opens.
  const assistant = renderHook(() => useWorkAbove(true));
  expect(await after(() => {})).toEqual([]);
  expect(await after(assistant.unmount)).toEqual(['update']);
  // The end of a login sweeps everything away.
  expect(await after(TopView.clear)).toEqual(['update']);
  expect(await after(end)).toEqual([]);
  // Were the loop still running, it would put the question up again after this sweep, as it did
  // two steps before.
  expect(await after(TopView.clear)).toEqual([]);
});
