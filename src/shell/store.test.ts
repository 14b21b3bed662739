import { describe, expect, it } from 'vitest';
import { createStore, defineModel, type Effects } from './store';

const counter = defineModel({
  namespace: 'testCounter',
  state: { count: 0, seen: '' },
  effects: {
    async addLater({ payload }: { payload: { by: number } }, { put, select }: Effects): Promise<number> {
      await Promise.resolve();
      put({ type: 'testCounter/add', by: payload.by });
      return select((state) => state.testCounter.count);
    },
    async fail(): Promise<void> {
      throw new Error('no');
    },
  },
  reducers: {
    add: (state: { count: number; seen: string }, { by }: { by: number }) => ({ ...state, count: state.count + by }),
  },
});

declare module '#/shell/store' {
  interface Models {
    testCounter: typeof counter;
  }
}

describe('store', () => {
  it('answers an effect with its result and shows its changes at once', async () => {
    const store = createStore([counter], () => {});
    const answer = store.dispatch({ type: 'testCounter/addLater', payload: { by: 3 } });
    store.dispatch({ type: 'testCounter/add', by: 1 });
    expect(store.getState().testCounter.count).toBe(1);
    expect(await answer).toBe(4);
  });

  it('hands a failing effect to the error hook and resolves with nothing', async () => {
    const failed: string[] = [];
    const store = createStore([counter], (error, action) => failed.push(`${action}: ${(error as Error).message}`));
    expect(await store.dispatch({ type: 'testCounter/fail' })).toBeUndefined();
    expect(failed).toEqual(['testCounter/fail: no']);
  });

  it('refuses a name that is both an effect and a reducer, and two models of one name', () => {
    expect(() =>
      defineModel({ namespace: 'x', state: 0, effects: { a() {} }, reducers: { a: (s: number) => s } }),
    ).toThrow('"a"');
    expect(() => createStore([counter, counter], () => {})).toThrow('testCounter');
  });
});
