/*
 * Runs mini-app pages against the gateway's own functions, through a stubbed bridge that can lose
 * answers after the work is done. The tests check that a page then finds out how things stand and
 * says so, instead of offering the same button again. `lost` is shared by the stub and the tests:
 * a test sets it just before the press whose answers should vanish.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { press } from '#/../tests/press';
import { functions } from '../gateway/core/functions';
import { openStore } from '../gateway/core/store';
import { idCardOf } from '../gateway/session/data/idCards';

interface Message {
  functionId: string;
  callbackId: string;
  params?: { httpParams: { params: { functionId: string; body: string } } };
}

/** How many answers to come get lost, though the gateway does what was asked. */
let lost: number;

/**
 * Takes the application's side of the bridge. Messages other than a request get an empty answer at
 * once; a request calls the gateway function of that name as the same staff member each time.
 */
async function postMessage(text: string): Promise<void> {
  const { functionId, callbackId, params } = JSON.parse(text) as Message;
  const answer = (data: object) => window.Bundle_WebViewBridge?.onMessage({ functionId: callbackId, data });
  if (functionId !== 'request' || !params) return answer({});
  const { functionId: name, body } = params.httpParams.params;
  const call = { functionId: name, pin: 'zhou_yuan', tenant: 'F0', language: 'zh_CN' };
  const data = { success: true, ...(await functions[name]?.(JSON.parse(body), call)) };
  // The function has run by now, so its effect stays in the store though the page gets an error.
  if (lost > 0) lost -= 1;
  else return answer({ success: { data } });
  return answer({ error: {} });
}

beforeEach(() => {
  openStore();
  // The pages keep their state in modules and start on import; without this, a second import would
  // draw nothing.
  vi.resetModules();
  vi.stubGlobal('KivWebView', { postMessage });
  vi.stubGlobal('matchMedia', () => ({ addEventListener() {} }));
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      observe() {}
    },
  );
});
afterEach(() => {
  vi.unstubAllGlobals();
  // `show` appends these to the body itself, so nothing else takes them away between tests.
  for (const part of document.querySelectorAll('header, main, footer, .toast')) part.remove();
  location.hash = '';
});

it.each([
  ['tasks', 'task?code=S2', '提交', /^周远 .*完成$/],
  ['approval', 'processDetails?instanceId=1001-DH1001013', '通过', '周远已通过'],
  ['opinions', 'case?code=O1', '已跟进', /^周远 .*跟进$/],
  ['frontCategory', 'case?code=V1', '已接待', /^周远 .*接待$/],
  ['survey', 'AddSurvey?customerPin=lu_chen&skuId=100200284', '预约', '已预约'],
])('%s says who has done it when no answer came', async (folder, path, name, words) => {
  location.hash = `#/${path}`;
  lost = 0;
  await import(`./${folder}/main.ts`);
  const button = await screen.findByRole('button', { name });
  // The answer, and that of the look after it.
  lost = 2;
  // Both answers are lost here, so the page can only report a failure and keeps its button. The
  // second press finds `lost` at 0 and learns what the first one did.
  await press(button);
  await screen.findByText('请求失败，请稍后重试');
  await press(button);
  await screen.findByText(words);
  await waitFor(() => expect(screen.queryByRole('button', { name })).toBeNull());
  expect(screen.queryByText(/同事/)).toBeNull();
});

it('who somebody is gets checked against their card, also when no answer came', async () => {
  lost = 0;
  await import('./identity/main.ts');
  const number = await screen.findByRole('textbox');
  const verify = screen.getByRole('button', { name: '认证' });
  fireEvent.input(number, { target: { value: idCardOf('lin_xia').idNum } });
  await press(verify);
  await screen.findByText('姓名与身份证号不一致，请核对');
  fireEvent.input(number, { target: { value: idCardOf('zhou_yuan').idNum } });
  // Only the answer to the check is lost; a look after it gets through.
  lost = 1;
  await press(verify);
  await screen.findByText(/已认证$/);
  expect(screen.queryByRole('textbox')).toBeNull();
});
