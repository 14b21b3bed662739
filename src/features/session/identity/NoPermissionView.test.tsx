import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { Actions } from '#/shell/Actions';
import NoPermissionView from './NoPermissionView';

test.each([
  [[], true],
  [['F0'], true],
  [['F0', 'T1'], false],
])('with the tenants %o back ends the session: %s', async (tenants, endsSession) => {
  const { dispatch } = freshApp();
  const pop = vi.spyOn(Actions, 'pop').mockImplementation(() => {});
  const resetTo = vi.spyOn(Actions, 'resetTo').mockImplementation(() => {});
  dispatch({ type: 'IdentityConfirm/setTenantList', tenantList: tenants.map((tenantId) => ({ tenantId })) });
  render(<NoPermissionView />);
  await press(screen.getByRole('button', { name: '返回' }));
  await vi.waitFor(() => expect((endsSession ? resetTo : pop).mock.calls.length).toBe(1));
  expect((endsSession ? pop : resetTo).mock.calls.length).toBe(0);
});
