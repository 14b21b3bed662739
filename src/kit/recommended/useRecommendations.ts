import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { request } from '../hostServices';
import type { StatusData } from './FooterView';
import { type Answer, type Loaded, withAnswer } from './pages';
import { rateLimited } from './rateLimited';

export interface RequestParam {
  page: number;
  pageSize?: number;
  source?: number;
}

interface Question {
  /** False: nothing is ever asked for. */
  showRcm?: boolean;
  function_id?: string;
  /** Read once. The first page asked for is the one behind its `page`. */
  requestParam: RequestParam;
  onAnswer: (answer: Answer) => void;
}

interface State extends Loaded, StatusData {
  page: number;
  /** Nothing has come of the first page yet. */
  firstGet: boolean;
}

/** The end of the list is reached at most so often, in ms. */
const WAIT = 1000;

/** Recommended products, page by page, beginning with the first. */
export function useRecommendations(question: Question) {
  const [first] = useState(question.requestParam);
  const [state, show] = useState<State>({
    rows: [],
    page: first.page,
    isListFetching: false,
    error: null,
    hasNext: true,
    firstGet: true,
  });
  const latest = useRef(state);
  const isGone = useRef(false);
  function change(next: Partial<State>): void {
    if (isGone.current) return;
    latest.current = { ...latest.current, ...next };
    show(latest.current);
  }

  async function load(): Promise<void> {
    const { showRcm = true, function_id = '', onAnswer } = question;
    change({ isListFetching: true, error: null });
    if (!showRcm) return;
    try {
      const body = JSON.stringify({ ...first, page: latest.current.page });
      const answer = (await request.fetchWithoutHost(function_id, body)) as Answer;
      const loaded = withAnswer(latest.current, answer);
      onAnswer(answer);
      change({ ...loaded, isListFetching: false, firstGet: false });
    } catch (error) {
      change({ isListFetching: false, error, hasNext: true, firstGet: false });
    }
  }
  /** The next page; the same again after a failure, or where there was none. */
  function loadMore(): void {
    const { isListFetching, hasNext, error, page } = latest.current;
    if (isListFetching) return;
    if (hasNext && !error) change({ page: page + 1 });
    void load();
  }

  const more = useRef(loadMore);
  useLayoutEffect(() => {
    more.current = loadMore;
  });
  const [reachEnd] = useState(() => rateLimited(() => more.current(), WAIT));
  useEffect(() => {
    isGone.current = false;
    more.current();
    return () => {
      isGone.current = true;
      reachEnd.cancel();
    };
  }, [reachEnd]);
  return { ...state, reachEnd, reload: () => void load() };
}
