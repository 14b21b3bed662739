import { useEffectEvent, useRef, useState } from 'react';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { ownerOf } from './owner';
import { useRegisterRefresh } from './refresh';

export type SectionState = 'loading' | 'done' | 'failed';

/**
 * What a section of the home shows. It begins with its last answer to this account and store, and is renewed behind;
 * the newest request wins, and an answer for another store is dropped. `load` gives undefined when it has failed:
 * what stands then stays.
 */
export function useSection<T>(name: string, load: () => Promise<T | undefined>) {
  const answer = useSelect((state) => state.NewHome.answers[name]) as T | undefined;
  const [state, setState] = useState<SectionState>('loading');
  const newest = useRef(0);

  const reload = useEffectEvent(async (): Promise<void> => {
    const owner = ownerOf(getStore().getState());
    const request = ++newest.current;
    const isWanted = () => request === newest.current && ownerOf(getStore().getState()) === owner;
    setState('loading');
    const loaded = await load().catch(() => undefined);
    if (!isWanted()) return;
    if (loaded !== undefined) dispatch({ type: 'NewHome/keepAnswer', name, answer: loaded });
    setState(loaded === undefined ? 'failed' : 'done');
  });
  useRegisterRefresh(name, { onInit: () => reload(), onRefresh: () => reload() });

  return {
    answer,
    state,
    /** Shows something else at once, as after a press; what is still loading then no longer counts. */
    change(next: T): void {
      newest.current++;
      dispatch({ type: 'NewHome/keepAnswer', name, answer: next });
      setState('done');
    },
  };
}
