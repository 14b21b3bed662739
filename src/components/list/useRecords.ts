import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ListLoadingStateEnum } from '#/shell/enums';
import { newestOnly } from '#/shell/newest';
import { sayFailure } from '../dialog/sayFailure';
import { loadAnew, noPages, type PageAnswer, pageOf, putPage, type RecordPages } from './recordPages';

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
  /** The newest question, also before it is drawn: who comes back may have asked another one just now. */
  const asked = useRef(first);
  const failed = useRef<() => Promise<void>>(undefined);
  /** What was typed since the last question, and goes along with the next. */
  const typed = useRef<Partial<Q>>(undefined);
  /** How many pages are being loaded anew. */
  const renewing = useRef(0);

  async function take(question: Q, page: number): Promise<void> {
    const isNewest = requests.begin();
    renewing.current = 0;
    failed.current = undefined;
    setList((now) => ({ ...now, loadingState: loading }));
    const answer = await load(question, page);
    if (!isNewest()) return;
    if (!answer.success) return fail(answer, () => take(question, page));
    setRefreshing(false);
    setList((now) => putPage(now, page, answer.data, keyOf));
  }

  function fail(answer: PageAnswer<R>, again: () => Promise<void>): void {
    failed.current = again;
    renewing.current = 0;
    setRefreshing(false);
    setList((now) => ({ ...now, loadingState: error }));
    sayFailure(answer, 'requestFailed');
  }

  function nextQuery(change?: Partial<Q>): Q {
    const next = { ...asked.current, ...typed.current, ...change };
    typed.current = undefined;
    asked.current = next;
    setQuery(next);
    return next;
  }

  /** Asks another question. The rows of the last one are no answer to it. */
  function ask(change: Partial<Q>): Promise<void> {
    setRefreshing(false);
    setList(noPages);
    return take(nextQuery(change), 0);
  }

  /** Loads the list anew; its rows stay until the answer is there. */
  function onRefresh(): void {
    setRefreshing(true);
    void take(nextQuery(), 0);
  }

  /** Shows what has changed meanwhile: loads the pages that are there anew, while their rows and the place stay. */
  async function renew(): Promise<void> {
    if (typed.current) return onRefresh();
    const isNewest = requests.begin();
    failed.current = undefined;
    renewing.current = list.starts.length;
    const fresh = await loadAnew({
      load: (page) => load(asked.current, page),
      count: () => renewing.current,
      isWanted: isNewest,
      keyOf,
    });
    if (!fresh) return;
    if (!fresh.answer.success) return fail(fresh.answer, renew);
    renewing.current = 0;
    setRefreshing(false);
    setList(fresh.pages);
  }

  const isSame = (one: R, other: R) => (keyOf ? keyOf(one) === keyOf(other) : one === other);
  const begin = useEffectEvent(() => void take(query, 0));
  useEffect(() => {
    begin();
    return requests.drop;
  }, [requests]);

  return {
    query,
    refreshing,
    ask,
    onRefresh,
    records: list.records,
    loadingState: list.loadingState,
    /** Keeps what is typed but not submitted, until the next question, pull or return takes it along. */
    note(change: Partial<Q>): void {
      const words = { ...typed.current, ...change };
      const isOther = (Object.keys(words) as Array<keyof Q>).some((key) => words[key] !== asked.current[key]);
      typed.current = isOther ? words : undefined;
    },
    /** For `useReturn`. */
    renew: () => void renew(),
    /** Loads the next page, or what failed last. */
    onLoadMore(): void {
      if (renewing.current) renewing.current = list.starts.length + 1;
      else void (failed.current ?? (() => take(query, list.starts.length)))();
    },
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
