/*
 * Checks that starts and stops reach the polling in order although its module loads on demand, and
 * that polling follows the login. The mocked polling writes each call into `told`.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { updateEngine } from '#/features/miniapp/sdk/updateEngine';
import { Global } from '#/shell/Global';
import { connectEngine } from './connectEngine';

const told: string[] = [];
// The factory only builds functions, so `told` is first touched when one of them is called, long
// after it exists.
vi.mock('./engine/polling', () => ({
  initConsumeUpdatePolling: (checkParams: () => string) => told.push(checkParams()),
  stopConsumeUpdatePolling: () => told.push('stop'),
}));

beforeEach(() => {
  told.length = 0;
  connectEngine();
});

it('starts and stops the polling in the order asked for, also while the engine loads', async () => {
  const start = (name: string) => updateEngine.initConsumeUpdatePolling(() => name as unknown as object, {}, {});
  // Nothing has been started yet, so this stop is dropped and `told` begins with 'first'.
  updateEngine.stopConsumeUpdatePolling();
  start('first');
  updateEngine.stopConsumeUpdatePolling();
  start('second');
  await vi.waitFor(() => expect(told).toEqual(['first', 'stop', 'second']));
  updateEngine.stopConsumeUpdatePolling();
  start('third');
  await vi.waitFor(() => expect(told.slice(3)).toEqual(['stop', 'third']));
});

it('polls for whoever is signed in, and ends with them', async () => {
  const { dispatch } = freshApp();
  const start = () => dispatch({ type: 'miniApp/startConsumeUpdatePolling' });
  // The mock records what checkParams returns, so a plain word replaces the real parameters.
  Object.assign(updateEngine.polling ?? {}, { checkParams: () => 'start' });
  Global.vexaLoginInfo.pin = '林';
  await start();
  Global.vexaLoginInfo = {};
  await dispatch({ type: 'miniApp/forgetStaff' });
  // The look before the polling has asked something for longer than the login.
  await start();
  // This last stop marks the end of the queue: a wrongful second start would stand before it.
  updateEngine.stopConsumeUpdatePolling();
  await vi.waitFor(() => expect(told).toEqual(['start', 'stop', 'stop']));
});
