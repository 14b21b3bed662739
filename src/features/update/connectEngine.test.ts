import { beforeEach, expect, it, vi } from 'vitest';
import { updateEngine } from '#/features/miniapp/sdk/updateEngine';
import { connectEngine } from './connectEngine';

const told: string[] = [];
vi.mock('./engine/polling', () => ({
  initConsumeUpdatePolling: (checkParams: () => string) => told.push(checkParams()),
  stopConsumeUpdatePolling: () => told.push('stop'),
}));

beforeEach(connectEngine);

it('starts and stops the polling in the order asked for, also while the engine loads', async () => {
  const start = (name: string) => updateEngine.initConsumeUpdatePolling(() => name as unknown as object, {}, {});
  updateEngine.stopConsumeUpdatePolling();
  start('first');
  updateEngine.stopConsumeUpdatePolling();
  start('second');
  await vi.waitFor(() => expect(told).toEqual(['first', 'stop', 'second']));
  updateEngine.stopConsumeUpdatePolling();
  start('third');
  await vi.waitFor(() => expect(told.slice(3)).toEqual(['stop', 'third']));
});
