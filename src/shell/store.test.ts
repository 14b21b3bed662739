/*
 * Exercises a real store with small models made on the spot. The first tests use a typed counter
 * to show what a dispatch answers, where a failure goes and which names are refused. The nested
 * ones give effects through `later` and write each begun step into one shared list, so that the
 * order of beginnings can be compared while files arrive late, out of order or not at first.
 */
import { describe, expect, it } from 'vitest';
import { createStore } from './createStore';
import { defineModel, type Effects, later, type Store } from './store';

const counter = defineModel({
  namespace: 'testCounter',
  state: { count: 0, seen: '' },
  effects: {
    // The await makes the effect give way once, so that a dispatch made right after it comes in
    // between its start and its `put`.
    async addLater({ payload }: { payload: { by: number } }, { put, select }: Effects): Promise<number> {
      await Promise.resolve();
      // A reducer takes its fields beside the type, while this effect asks for a `payload`.
      // Putting a reducer is synchronous, so the `select` below already sees the sum.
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

/**
 * Without this entry `select`, `put` and `dispatch` would not accept the counter's names and
 * fields. It exists for the compiler alone.
 */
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
    // The effect is still waiting, so just the 1 is there; it adds its 3 afterwards and answers 1
    // + 3 = 4.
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
    // `defineModel` itself throws here, before there is a store; the namespace given twice shows
    // up only in `createStore`, which sees the models side by side.
    expect(() =>
      defineModel({ namespace: 'x', state: 0, effects: { a() {} }, reducers: { a: (s: number) => s } }),
    ).toThrow('"a"');
    expect(() => createStore([counter, counter], () => {})).toThrow('testCounter');
  });

  describe('with effects in files of their own', () => {
    const begun: string[] = [];
    const step = (name: string) => async () => void begun.push(name);
    // These models are not declared in `Models`, so their effects and, in `play`, their actions
    // have to go past the type check.
    const model = (namespace: string, effects: object) => ({ namespace, state: 0, effects: effects as never });
    /** As `later`, whose file arrives when the test says so. */
    function file(effects: object) {
      // The promise runs its function at once, so `arrive` is already the real one when the record
      // is returned.
      let arrive = () => {};
      const arrival = new Promise<object>((resolve) => {
        arrive = () => resolve(effects);
      });
      return { effects: later(() => arrival), arrive: () => arrive() };
    }
    const play = (store: ReturnType<typeof createStore>, type: string) => store.dispatch({ type } as never);

    it('keeps what is asked of models that come later, in order, and gives them to whatever loads later', async () => {
      // Emptied in place, since the steps of all these tests push into this same array.
      begun.length = 0;
      const note = (name: string) => (state: number) => {
        begun.push(name);
        return state + 1;
      };
      const early = {
        // Records the whole state at the moment it begins, which shows what had run before it.
        a: async (_: object, { select }: Effects) => begun.push(JSON.stringify(select((state) => state))),
      };
      const store: Store = createStore(
        [
          model(
            'start',
            later(async () => early, { own: step('start/own') }),
          ),
        ],
        () => {},
        async () => store.addRest([{ ...model('room', { b: step('room/b') }), reducers: { a: note('room/a') } }]),
      );
      // Given beside the file, so it begins within the dispatch, without loading anything.
      void play(store, 'start/own');
      expect(begun).toEqual(['start/own']);
      await Promise.all(['room/a', 'room/b', 'start/a'].map((type) => play(store, type)));
      // The reducer room/a had to wait for its model too, and ran first: start/a, asked for last,
      // already sees room at 1.
      expect(begun).toEqual(['start/own', 'room/a', 'room/b', '{"start":0,"room":1}']);
      // With everything loaded the reducer runs at once again and takes room from 1 to 2.
      void play(store, 'room/a');
      expect(store.getState()).toEqual({ start: 0, room: 2 });
    });

    it('begins them in the order in which they were asked for, also behind another file', async () => {
      begun.length = 0;
      const [slow, quick] = [file({ a: step('slow/a'), b: step('slow/b') }), file({ a: step('quick/a') })];
      const store = createStore(
        [model('slow', slow.effects), model('quick', quick.effects), model('here', { a: step('here/a') })],
        () => {},
      );
      const all = ['slow/a', 'quick/a', 'here/a', 'slow/b'].map((type) => play(store, type));
      quick.arrive();
      // A timer fires after the pending promise callbacks, so quick's file has had its chance: its
      // effect still waits behind slow/a, as does here/a, which needs no file.
      await new Promise((done) => setTimeout(done));
      expect(begun).toEqual([]);
      slow.arrive();
      await Promise.all(all);
      expect(begun).toEqual(['slow/a', 'quick/a', 'here/a', 'slow/b']);
      // The queue is empty by now, so the fifth entry is there without an await.
      void play(store, 'here/a');
      expect(begun).toHaveLength(5);
    });

    it('reports a file that does not load, holds nobody up, and loads it at the next request', async () => {
      begun.length = 0;
      let isOnline = false;
      const load = async () => {
        if (!isOnline) throw new Error('offline');
        return { a: step('remote/a') };
      };
      const failed: string[] = [];
      const store = createStore([model('remote', later(load)), model('here', { a: step('here/a') })], (error, action) =>
        failed.push(`${action}: ${(error as Error).message}`),
      );
      // Both dispatches resolve although the file failed: remote/a is reported and dropped, and
      // here/a behind it begins.
      await Promise.all(['remote/a', 'here/a'].map((type) => play(store, type)));
      isOnline = true;
      await play(store, 'remote/a');
      // The file is there now but has no b, hence a different message from that of a failed load.
      await play(store, 'remote/b');
      expect(begun).toEqual(['here/a', 'remote/a']);
      expect(failed).toEqual([
        `remote/a: The effects of "remote" didn't load.`,
        'remote/b: No model handles "remote/b".',
      ]);
    });
  });
});
