import { AppLog } from '#/shell/log';
import { type Newest, newestOnly } from '#/shell/newest';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { ownerOf } from '../owner';
import { useRegisterRefresh } from './refresh';

/** The newest request of each section. A home opened again is another one with the same sections. */
const newest = new Map<string, Newest>();
function begin(name: string): () => boolean {
  const requests = newest.get(name) ?? newestOnly();
  newest.set(name, requests);
  return requests.begin();
}
const settle = (name: string, isSettled: boolean) => dispatch({ type: 'NewHome/settle', name, isSettled });

/**
 * What a section of the home shows. It begins with its last answer to this account and store, and is renewed behind;
 * the newest request wins, and an answer for another store is dropped. `load` gives undefined when it has failed:
 * what stands then stays.
 */
export function useAnswer<T>(name: string, load: () => Promise<T | undefined>) {
  const answer = useSelect((state) => state.NewHome.answers[name]) as T | undefined;
  /** Until the newest load is over, also before the first one has begun. */
  const isLoading = useSelect((state) => !state.NewHome.settled[name]);

  return {
    answer,
    isLoading,
    async reload(): Promise<void> {
      const owner = ownerOf(getStore().getState());
      const isNewest = begin(name);
      settle(name, false);
      const loaded = await load().catch((error: unknown) => {
        AppLog.w(`${name} request failed:`, error);
        return undefined;
      });
      if (!isNewest() || ownerOf(getStore().getState()) !== owner) return;
      if (loaded !== undefined) dispatch({ type: 'NewHome/keepAnswer', name, answer: loaded });
      settle(name, true);
    },
    /** Changes what stands at once, as after a press; what is still loading then no longer counts. */
    change(edit: (answer: T) => T): void {
      const current = getStore().getState().NewHome.answers[name] as T | undefined;
      if (current === undefined) return;
      begin(name);
      dispatch({ type: 'NewHome/keepAnswer', name, answer: edit(current) });
      settle(name, true);
    },
  };
}

/** As `useAnswer`, for a section that loads with the home and is renewed with it. */
export function useSection<T>(name: string, load: () => Promise<T | undefined>) {
  const section = useAnswer(name, load);
  useRegisterRefresh(name, { onInit: section.reload, onRefresh: section.reload });
  return section;
}
