import { ListLoadingStateEnum } from '#/shell/enums';
import { newestOnly } from '#/shell/newest';
import { sayFailure } from '../dialog/sayFailure';
import { loadAnew, noPages, type PageAnswer, putPage, type RecordsPage } from './recordPages';

/** A list as it lies in a model. */
export interface ModelList<R, Q> {
  records: readonly R[];
  /** What the newest of its pages was asked for with. */
  searchRequest: Q;
  loadingState: ListLoadingStateEnum;
  totalPages: number;
  /** It is being pulled down. */
  refreshing: boolean;
}

interface PageLoad<R, Q, P extends RecordsPage<R>> {
  searchRequest: Q;
  /** Counts from 0. The first page begins the list anew; further ones wait for the one before them. */
  page: number;
  load: (searchRequest: Q) => Promise<PageAnswer<R, P>>;
  /** The list as the model has it at this moment. It may go without what the model doesn't keep. */
  now: () => Partial<ModelList<R, Q>> & Pick<ModelList<R, Q>, 'records' | 'loadingState'>;
  /** Puts the list into the model; `data` has what else came with the page. */
  show: (list: ModelList<R, Q>, data?: P) => void;
}

/** The questions for the pages that are there, first to last. */
interface Renewal<R, Q, P extends RecordsPage<R>> extends Pick<PageLoad<R, Q, P>, 'load' | 'show'> {
  questions: readonly Q[];
  now: () => ModelList<R, Q>;
}

const { end, loading, error } = ListLoadingStateEnum;

interface Waiting<R, Q> {
  now: () => Pick<ModelList<R, Q>, 'records'>;
  show: (list: ModelList<R, Q>) => void;
}

/**
 * Shows a list that waits for an answer. What it gives tells whether that list is still there: a model that was reset
 * meanwhile has none or other empty rows.
 */
function wait<R, Q>(list: ModelList<R, Q>, model: Waiting<R, Q>): () => boolean {
  const { now, show } = model;
  show({ ...list, records: list.records.length ? list.records : [] });
  const { records } = now();
  return () => now().records === records || now().records.length > 0;
}

/**
 * Loads a list that lies in a model, page by page. The newest request wins, and one that was under way when the model
 * was reset counts no more. Rows stay after a failure, unless they belong to another question; whoever then asks for
 * the next page gets what failed.
 */
export function modelPages<R, Q>(
  keyOf?: (record: R) => string,
  say = (answer: PageAnswer<R>) => sayFailure(answer, 'requestFailed'),
) {
  const requests = newestOnly();
  let question = '';
  /** Asks once more for what failed last, unless that was a further page. */
  let again: (() => Promise<void>) | undefined;

  async function loadPage<P extends RecordsPage<R>>(asked: PageLoad<R, Q, P>): Promise<void> {
    const { searchRequest, page, load, now, show } = asked;
    const read = (): ModelList<R, Q> => ({ searchRequest, totalPages: 0, refreshing: false, ...now() });
    const before = read();
    if (page > 0 && before.loadingState === loading) return;
    if (page > 0 && before.loadingState === error && again) return again();
    again = undefined;
    const isNewest = requests.begin();
    const next = page > 0 ? question : JSON.stringify(searchRequest);
    const isNew = page === 0 && (next !== question || before.records.length === 0);
    question = next;
    const waiting = { ...before, ...(isNew && { records: [], searchRequest, totalPages: 0 }), loadingState: loading };
    const isThere = wait(waiting, asked);

    const answer = await load(searchRequest);
    if (!isNewest() || !isThere()) return;
    const list = read();
    // Stands unless the page can be shown.
    show({ ...list, loadingState: error, refreshing: false });
    if (page === 0) again = () => loadPage(asked);
    if (!answer.success) return say(answer);
    const { data } = answer;
    if (data?.content && !Array.isArray(data.content)) return;
    again = undefined;
    const shown = { ...noPages, records: page > 0 ? list.records : [] };
    const { records, loadingState } = putPage(shown, page, data, keyOf);
    show({ records, loadingState, searchRequest, totalPages: Number(data?.totalPages ?? 0), refreshing: false }, data);
  }

  /** Shows what has changed meanwhile: loads the pages that are there anew, while their rows stay. */
  async function renew<P extends RecordsPage<R>>(asked: Renewal<R, Q, P>): Promise<void> {
    const { questions, load, now, show } = asked;
    const shown = now();
    again = undefined;
    const isNewest = requests.begin();
    question = JSON.stringify(questions[0]);
    // The next page waits, as it would else take the place of this.
    const isThere = wait({ ...shown, loadingState: shown.loadingState === end ? loading : shown.loadingState }, asked);
    const questionOf = (page: number) => questions[page] ?? shown.searchRequest;
    const fresh = await loadAnew({
      load: (page) => load(questionOf(page)),
      count: () => questions.length,
      isWanted: () => isNewest() && isThere(),
      keyOf,
    });
    if (!fresh) return;
    const { answer, pages } = fresh;
    if (!answer.success) {
      show({ ...now(), loadingState: error, refreshing: false });
      again = () => renew(asked);
      return say(answer);
    }
    const { records, loadingState } = pages;
    const searchRequest = questionOf(pages.starts.length - 1);
    const totalPages = Number(answer.data?.totalPages ?? 0);
    show({ records, loadingState, searchRequest, totalPages, refreshing: false }, answer.data);
  }
  return Object.assign(loadPage, { renew });
}
