import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { toast } from '#/components/common/KivToast';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import { ListLoadingStateEnum } from '#/shell/enums';
import { newestOnly } from '#/shell/newest';

/** A page of records. Services say either how many pages there are, or whether this is the last. */
export interface RecordsPage<R> {
  content?: readonly R[] | null;
  totalPages?: number | null;
  last?: boolean | null;
}

interface Source<R, Q> {
  /** Asks for one page; pages count from 0. */
  load: (query: Q, page: number) => Promise<ServiceResult<RecordsPage<R>>>;
  /** What the list asks for when it opens. */
  first: Q;
  /** Records move on to the next page while others come in; with a key none shows twice. */
  keyOf?: (record: R) => string;
}

interface Listed<R> {
  records: readonly R[];
  /** Where each page that is there begins. */
  starts: readonly number[];
  loadingState: ListLoadingStateEnum;
}

const { loading, end, complete, error } = ListLoadingStateEnum;

function withoutRepeats<R>(records: readonly R[], keyOf?: (record: R) => string): readonly R[] {
  if (!keyOf) return records;
  const known = new Set<string>();
  return records.filter((record) => known.size < known.add(keyOf(record)).size);
}

/** The records of a list, page by page. The newest request wins, whatever it is about. */
export function useRecords<R, Q extends object>({ load, first, keyOf }: Source<R, Q>) {
  const [query, setQuery] = useState(first);
  const [list, setList] = useState<Listed<R>>({ records: [], starts: [], loadingState: loading });
  const [refreshing, setRefreshing] = useState(false);
  const [requests] = useState(newestOnly);
  const failed = useRef<() => Promise<void>>(undefined);

  /** Rows from the page's start on make way for it when it is there. */
  async function take(asked: Q, page: number): Promise<void> {
    const isNewest = requests.begin();
    failed.current = undefined;
    setList((now) => ({ ...now, loadingState: loading }));
    const answer = await load(asked, page);
    if (!isNewest()) return;
    setRefreshing(false);
    if (!answer.success) {
      failed.current = () => take(asked, page);
      setList((now) => ({ ...now, loadingState: error }));
      toast(answer.resCodeToMessage || t('requestFailed'));
      return;
    }
    const { content, totalPages, last } = answer.data ?? {};
    const isLast = last ?? page + 1 >= (totalPages ?? 0);
    setList(({ records, starts }) => {
      const start = starts[page] ?? records.length;
      return {
        records: withoutRepeats([...records.slice(0, start), ...(content ?? [])], keyOf),
        starts: [...starts.slice(0, page), start],
        loadingState: isLast ? complete : end,
      };
    });
  }

  /** Asks another question. The rows of the last one are no answer to it. */
  function ask(change: Partial<Q>): Promise<void> {
    const next = { ...query, ...change };
    setQuery(next);
    setRefreshing(false);
    setList({ records: [], starts: [], loadingState: loading });
    return take(next, 0);
  }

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
      const index = list.records.findIndex((one) => (keyOf ? keyOf(one) === keyOf(record) : one === record));
      return take(
        query,
        Math.max(
          list.starts.findLastIndex((start) => start <= index),
          0,
        ),
      );
    },
  };
}
