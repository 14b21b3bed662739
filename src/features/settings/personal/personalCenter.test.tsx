import { render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';
import PersonalCenterNewView from './PersonalCenterNewView';
import PersonalCenterView from './PersonalCenterView';

const menuNames = /主题换肤|联盟佣金账号|清除缓存|通知设置|版本记录|关于 Selvo|意见反馈|地区与语言/;
const menus = () => screen.getAllByText(menuNames).map((menu) => menu.textContent);
const always = ['清除缓存', '通知设置', '版本记录', '关于 Selvo'];

it('asks the host for a newer version, and again within two minutes only when told to', async () => {
  const checkHotUpdate = vi.fn(async () => ({ code: 1, jsonData: '[{}]' }));
  const app = freshApp({ host: { KivMainModule: { checkHotUpdate } } });
  expect(await app.dispatch({ type: 'PersonalCenter/hasNewVersion', payload: { limit: false } })).toBe(true);
  expect(await app.dispatch({ type: 'PersonalCenter/hasNewVersion' })).toBe(true);
  expect(checkHotUpdate).toHaveBeenCalledTimes(1);
  checkHotUpdate.mockResolvedValue({ code: 0, jsonData: '[]' });
  expect(await app.dispatch({ type: 'PersonalCenter/hasNewVersion', payload: { limit: false } })).toBe(false);
  expect(app.getState().PersonalCenter.hasNewVersion).toBe(false);
});

it.each([
  ['a phone', PersonalCenterView, {}, 'T4', ['主题换肤', ...always, '意见反馈', '地区与语言']],
  ['a terminal', PersonalCenterView, { isPosDevice: true }, 'T4', [...always, '地区与语言']],
  ['industrial staff', PersonalCenterView, {}, 'T1', ['主题换肤', ...always, '地区与语言']],
  ['the new home', PersonalCenterNewView, {}, 'F0', ['联盟佣金账号', ...always, '意见反馈', '地区与语言']],
  ['the new home of industrial staff', PersonalCenterNewView, {}, 'T1', [...always, '地区与语言']],
])('offers on %s what fits', (_, View, device, currTenant, expected) => {
  freshApp();
  Object.assign(Global, device);
  Global.identityInfo = { ...Global.identityInfo, currTenant };
  render(<View />);
  expect(menus()).toEqual(expected);
});
