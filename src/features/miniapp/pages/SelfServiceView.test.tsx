/*
 * Checks that the back key, pressed before the self-service page has loaded, leads to the routes
 * that were open below it, also after a sale was interrupted.
 */
import { act, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pressBack } from '#/../web/backKey';
import { interruptSale } from '#/features/session/waitingSales';
import { Actions } from '#/shell/Actions';
import SelfServiceView from './SelfServiceView';

// The stub never calls onLoad, which keeps the screen in its state before loading.
vi.mock('#/components/webView/HostWebView', () => ({ HostWebView: () => null }));

it.each([
  ['home', ['HomeView']],
  ['to the form that it was opened above', ['HomeView', 'RenewOrderSubmit']],
])('leads %s when it closes', async (_, below) => {
  freshApp();
  // Spreading passes copies of the names, so the push changes the played routes but not the
  // expected list.
  const open = playRouter(...below);
  interruptSale();
  Actions.push({ routeName: 'SelfService' });
  render(<SelfServiceView />);
  // The page has not come, and the key closes it.
  act(() => void pressBack());
  await vi.waitFor(() => expect(open).toEqual(below));
});
