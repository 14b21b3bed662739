import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ListLoadingStateEnum } from '#/shell/enums';
import { newestOnly } from '#/shell/newest';
import { noPages, type PageAnswer, pageOf, putPage, type RecordPages } from './recordPages';
import { sayFailure } from './sayFailure';

interface Source<R, Q> {
  /** Asks for one page; pages count from 0. */
  load: (query: Q, page: number) => Promise<PageAnswer<R>>;
  /** What the list asks for when it opens. */
  first: Q;
  /** Records move on to the next page while others come in; with a key none shows twice. */
  keyOf?: (record: R) => string;
}

const { loading, error } = ListLoadingStateEnum;

/** The records of a list, page by page. The newest request wins, whatever it is about. */
export function useRecords<R, Q extends object>({ load, first, keyOf }: Source<R, Q>) {
  const [query, setQuery] = useState(first);
  const [list, setList] = useState<RecordPages<R>>(noPages);
  const [refreshing, setRefreshing] = useState(false);
  const [requests] = useState(newestOnly);
  const failed = useRef<() => Promise<void>>(undefined);

  async function take(asked: Q, page: number): Promise<void> {
    const isNewest = requests.begin();
    failed.current = undefined;
    setList((now) => ({ ...now, loadingState: loading }));
    const answer = await load(asked, page);
    if (!isNewest()) return;
    setRefreshing(false);
    if (answer.success) return setList((now) => putPage(now, page, answer.data, keyOf));
    failed.current = () => take(asked, page);
    setList((now) => ({ ...now, loadingState: error }));
    sayFailure(answer, 'requestFailed');
  }

  /** Asks another question. The rows of the last one are no answer to it. */
  function ask(change: Partial<Q>): Promise<void> {
    const next = { ...query, ...change };
    setQuery(next);
    setRefreshing(false);
    setList(noPages);
    return take(next, 0);
  }

  const isSame = (one: R, other: R) => (keyOf ? keyOf(one) === keyOf(other) : one === other);
  const begin = useEffectEvent(() => void take(query, 0));
  useEffect(() => {
    begin();
    return requests.drop;
  }, [requests]);

  return {
    ...{ query, refreshing, ask },
    records: list.records,
    loadingState: list.loadingState,
    /** Loads the list anew; its rows stay until the answer is there. */
    onRefresh() {
      setRefreshing(true);
      void take(query, 0);
    },
    /** Loads the next page, or what failed last. */
    onLoadMore: () => void (failed.current ?? (() => take(query, list.starts.length)))(),
    /** Loads the page of a record again that has changed. */
    reload(record: R): Promise<void> {
      const index = list.records.findIndex((one) => isSame(one, record));
      return take(query, pageOf(list, index));
    },
    /** Shows what a record has become, without asking for it. */
    change(record: R, change: Partial<R>): void {
      setList(({ records, ...now }) => ({
        ...now,
        records: records.map((one) => (isSame(one, record) ? { ...one, ...change } : one)),
      }));
    },
  };
}
