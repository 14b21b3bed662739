import { act, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { Actions } from '#/shell/Actions';
import LoginRiskView from './LoginRiskView';

it('asks the host once about an account, when its verification leads back', async () => {
  vi.spyOn(console, 'info').mockReturnValue();
  const getLoginStateByRisk = vi.fn(async () => ({ code: 0, data: { pin: 'lin_xia', a2: 'ticket' } }));
  freshApp({ host: { KivVexaLoginModule: { getLoginStateByRisk } } });
  const pop = vi.spyOn(Actions, 'pop').mockReturnValue();
  const riskCallBack = vi.fn();
  render(<LoginRiskView url="https://verify.example/" riskCallBack={riskCallBack} />);
  const frame = screen.getByTitle<HTMLIFrameElement>('https://verify.example/');
  const tell = (data: object, source: Window | null = frame.contentWindow) =>
    act(async () => void window.dispatchEvent(new MessageEvent('message', { data, source })));

  await tell({ title: 'Verification' });
  expect(screen.getByRole('heading').textContent).toBe('Verification');
  await tell({ url: 'http://vexalogin/?status=0&safe_token=forged' }, window);
  await tell({ url: 'http://vexalogin/' });
  await tell({ url: 'http://vexalogin/?safe_token=early' });
  expect(getLoginStateByRisk).not.toHaveBeenCalled();

  await tell({ url: 'http://vexalogin/?status=0&safe_token=a%2Bb' });
  await tell({ url: 'http://vexalogin/?status=0&safe_token=again' });
  expect(getLoginStateByRisk.mock.calls).toEqual([['a+b']]);
  expect(pop).toHaveBeenCalledTimes(1);
  expect(riskCallBack).toHaveBeenCalledWith(
    expect.objectContaining({ code: 0, data: { pin: 'lin_xia', a2: 'ticket' } }),
  );
});

it('closes nothing and signs nobody in when its verdict comes after it was left', async () => {
  vi.spyOn(console, 'info').mockReturnValue();
  let judge = (_: object) => {};
  freshApp({
    host: { KivVexaLoginModule: { getLoginStateByRisk: () => new Promise((resolve) => (judge = resolve)) } },
  });
  const open = playRouter('Login', 'LoginRisk');
  const riskCallBack = vi.fn();
  render(<LoginRiskView url="https://verify.example/" riskCallBack={riskCallBack} />);
  const source = screen.getByTitle<HTMLIFrameElement>('https://verify.example/').contentWindow;
  const data = { url: 'http://vexalogin/?status=0&safe_token=a' };
  await act(async () => void window.dispatchEvent(new MessageEvent('message', { data, source })));
  Actions.replace({ routeName: 'HomeView' });
  await act(async () => judge({ code: 0, data: {} }));
  expect([...open, riskCallBack.mock.calls.length]).toEqual(['Login', 'HomeView', 0]);
});
