/*
 * Renders the entry beside a panel and checks that the icon is there before, gone during and back
 * after the panel. Tenant F0 on ProductDetail is a place with the chat; elsewhere the entry could
 * render nothing at all.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivActionPanel } from '#/components/sheet/KivActionPanel';
import { Global } from '#/shell/Global';
import { AssistantEntry } from './AssistantEntry';

test('makes room for what a panel of the page offers, and comes back after it', () => {
  freshApp();
  Global.identityInfo = { ...Global.identityInfo, currTenant: 'F0' };
  playRouter('ProductDetail');
  const page = (visible: boolean) => (
    <>
      <KivActionPanel title="x" visible={visible} />
      <AssistantEntry />
    </>
  );
  // Queries by role pass over what display: none hides, so the icon counts as gone while it stays
  // mounted.
  const isShown = () => screen.queryByRole('button') !== null;
  const { rerender } = render(page(false));
  const seen = [isShown()];
  for (const visible of [true, false]) {
    rerender(page(visible));
    seen.push(isShown());
  }
  expect(seen).toEqual([true, false, true]);
});
