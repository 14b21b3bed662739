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

/**
 * Loads a list that lies in a model, page by page. The newest request wins, and one that was under way when the model
 * was reset counts no more. Rows stay after a failure, unless they belong to another question.
 */
export function modelPages<R, Q>(
  keyOf?: (record: R) => string,
  say = (answer: PageAnswer<R>) => sayFailure(answer, 'requestFailed'),
) {
  const requests = newestOnly();
  let question = '';

  async function loadPage<P extends RecordsPage<R>>({ searchRequest, page, load, now, show }: PageLoad<R, Q, P>) {
    const read = (): ModelList<R, Q> => ({ searchRequest, totalPages: 0, refreshing: false, ...now() });
    const before = read();
    if (page > 0 && before.loadingState === loading) return;
    const isNewest = requests.begin();
    const asked = page > 0 ? question : JSON.stringify(searchRequest);
    const isNew = page === 0 && (asked !== question || before.records.length === 0);
    question = asked;
    const waiting = { ...before, ...(isNew && { records: [], searchRequest, totalPages: 0 }), loadingState: loading };
    show(waiting);

    const answer = await load(searchRequest);
    const list = read();
    if (!isNewest() || list.loadingState !== loading || list.searchRequest !== waiting.searchRequest) return;
    // Stands unless the page can be shown.
    show({ ...list, loadingState: error, refreshing: false });
    if (!answer.success) return say(answer);
    const { data } = answer;
    if (data?.content && !Array.isArray(data.content)) return;
    const shown = { ...noPages, records: page > 0 ? list.records : [] };
    const { records, loadingState } = putPage(shown, page, data, keyOf);
    show({ records, loadingState, searchRequest, totalPages: Number(data?.totalPages ?? 0), refreshing: false }, data);
  }

  /** Shows what has changed meanwhile: loads the pages that are there anew, while their rows stay. */
  async function renew<P extends RecordsPage<R>>({ questions, load, now, show }: Renewal<R, Q, P>) {
    const shown = now();
    const { searchRequest: before } = shown;
    const isNewest = requests.begin();
    question = JSON.stringify(questions[0]);
    // The next page waits, as it would else take the place of this.
    if (shown.loadingState === end) show({ ...shown, loadingState: loading });
    const questionOf = (page: number) => questions[page] ?? before;
    const fresh = await loadAnew({
      load: (page) => load(questionOf(page)),
      count: () => questions.length,
      isWanted: () => isNewest() && now().searchRequest === before,
      keyOf,
    });
    if (!fresh) return;
    const { answer, pages } = fresh;
    if (!answer.success) {
      show({ ...now(), loadingState: error, refreshing: false });
      return say(answer);
    }
    const { records, loadingState } = pages;
    const searchRequest = questionOf(pages.starts.length - 1);
    const totalPages = Number(answer.data?.totalPages ?? 0);
    show({ records, loadingState, searchRequest, totalPages, refreshing: false }, answer.data);
  }
  return Object.assign(loadPage, { renew });
}
