import { act, fireEvent, screen as page, render } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { i18n } from '#/i18n/i18n';
import { type Screen, screen } from '#/shell/feature';
import { ScreenHost } from './ScreenHost';

let drawn = 0;
function Numbered() {
  const [number] = useState(() => ++drawn);
  return <Text>{`drawn ${number}`}</Text>;
}

const show = (name: string, entry: Screen) =>
  act(async () => render(<ScreenHost name={name} screen={entry} params={undefined} />));

beforeEach(() => {
  freshApp();
  drawn = 0;
});

it('offers to load a screen again whose code did not arrive', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const load = vi
    .fn<() => Promise<{ default: typeof Numbered }>>()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ default: Numbered });
  await show('Broken', screen(load));
  vi.useFakeTimers();
  fireEvent.click(page.getByRole('button', { name: '重新加载' }));
  await act(() => vi.advanceTimersByTimeAsync(200));
  expect(page.getByText('drawn 1')).toBeTruthy();
});

it.each([
  ['Home', 'drawn 2'],
  ['Loading', 'drawn 1'],
])('in another language %s shows "%s"', async (name, text) => {
  await show(
    name,
    screen(async () => ({ default: Numbered })),
  );
  await act(() => i18n.changeLanguage('zh_HK'));
  expect(page.getByText(text)).toBeTruthy();
  await act(() => i18n.changeLanguage('zh_CN'));
});
