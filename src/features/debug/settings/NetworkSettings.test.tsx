/*
 * Types into the network settings and reads the outcome from the monitor itself, with and without
 * leaving the field first. The monitor is shared by the tests, so its list and limit are put back
 * after each.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Alert } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { NetworkMonitor } from '../network/NetworkMonitor';
import { NetworkSettings } from './NetworkSettings';

afterEach(() => {
  NetworkMonitor.setBlacklist([], false);
  NetworkMonitor.setMaxRequests(100);
});

const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });

it('takes what was typed also when the panel is left at once', () => {
  freshApp();
  const { unmount } = render(<NetworkSettings />);
  type('最大请求数量', '20 个');
  type('黑名单', ' app.b \n\napp.a\napp.b');
  // No blur comes before this, so leaving the panel must itself hand over both fields. "20 个"
  // counts as 20, and the list loses spaces, empty lines and the repeated app.b.
  unmount();
  expect([NetworkMonitor.getMaxRequests(), NetworkMonitor.getBlacklist()]).toEqual([20, ['app.b', 'app.a']]);
});

// 0 and 1001 lie just outside the range from 1 to 1000.
it.each(['0', ' ', 'many', '1001'])('refuses to keep "%s" requests', (typed) => {
  freshApp();
  const said = vi.spyOn(Alert, 'alert').mockReturnValue(undefined);
  render(<NetworkSettings />);
  type('最大请求数量', typed);
  fireEvent.blur(screen.getByLabelText('最大请求数量'));
  expect(said).toHaveBeenCalledOnce();
  expect(screen.getByLabelText<HTMLInputElement>('最大请求数量').value).toBe('100');
  expect(NetworkMonitor.getMaxRequests()).toBe(100);
});
