/*
 * Checks where the back button leads for no tenant, one tenant and two tenants, with navigation
 * replaced by a spy.
 */
import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { Actions } from '#/shell/Actions';
import NoPermissionView from './NoPermissionView';

// A single tenant counts as no choice, so it ends at Login just like an empty list.
test.each([
  [[], 'Login'],
  [['F0'], 'Login'],
  [['F0', 'T1'], 'TenantConfirmView'],
])('with the tenants %o back leads to %s', async (tenants, routeName) => {
  const { dispatch } = freshApp();
  const resetTo = vi.spyOn(Actions, 'resetTo').mockImplementation(() => {});
  dispatch({ type: 'IdentityConfirm/setTenantList', tenantList: tenants.map((tenantId) => ({ tenantId })) });
  render(<NoPermissionView />);
  await press(screen.getByRole('button', { name: '返回' }));
  // Waits because signing out may reach the reset only after asynchronous work.
  await vi.waitFor(() => expect(resetTo).toHaveBeenCalledExactlyOnceWith({ routeName }));
});
