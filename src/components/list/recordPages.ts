import { ListLoadingStateEnum } from '#/shell/enums';

/** A page of records. Services say either how many pages there are, or whether this is the last. */
export interface RecordsPage<R> {
  content?: readonly R[] | null;
  totalPages?: number | null;
  last?: boolean | null;
}

/** What a service answers when it is asked for a page. */
export interface PageAnswer<R, P extends RecordsPage<R> = RecordsPage<R>> {
  success: boolean;
  resCodeToMessage?: string;
  data?: P;
}

/** The records that are there so far. */
export interface RecordPages<R> {
  records: readonly R[];
  /** Where each page that is there begins. */
  starts: readonly number[];
  loadingState: ListLoadingStateEnum;
}

const { loading, end, complete } = ListLoadingStateEnum;

/** Before the first page has come. */
export const noPages: RecordPages<never> = { records: [], starts: [], loadingState: loading };

/** Each record once, at its first place: some move on to the next page while others come in. */
export function oneRowEach<R>(records: readonly R[], keyOf: (record: R) => unknown): readonly R[] {
  const known = new Set<unknown>();
  return records.filter((record) => known.size < known.add(keyOf(record)).size);
}

/**
 * Puts a page in its place; pages count from 0. Rows from its start on make way for it. With a key no record shows
 * twice.
 */
export function putPage<R>(
  { records, starts }: RecordPages<R>,
  page: number,
  answer: RecordsPage<R> | undefined,
  keyOf?: (record: R) => string,
): RecordPages<R> {
  const { content, totalPages, last } = answer ?? {};
  const start = starts[page] ?? records.length;
  const isLast = last ?? page + 1 >= (totalPages ?? 0);
  const rows = [...records.slice(0, start), ...(Array.isArray(content) ? content : [])];
  return {
    records: keyOf ? oneRowEach(rows, keyOf) : rows,
    starts: [...starts.slice(0, page), start],
    loadingState: isLast ? complete : end,
  };
}

interface Renewal<R, P extends RecordsPage<R>> {
  load: (page: number) => Promise<PageAnswer<R, P>>;
  /** How many pages are wanted; asked after each one. */
  count: () => number;
  isWanted: () => boolean;
  keyOf?: (record: R) => string;
}

/** Loads the first pages anew, until one fails. Nothing once they aren't wanted any more. */
export async function loadAnew<R, P extends RecordsPage<R>>({ load, count, isWanted, keyOf }: Renewal<R, P>) {
  let pages: RecordPages<R> = noPages;
  for (;;) {
    const page = pages.starts.length;
    const answer = await load(page);
    if (!isWanted()) return undefined;
    if (answer.success) pages = putPage(pages, page, answer.data, keyOf);
    if (!answer.success || pages.loadingState === complete || page + 1 >= count()) return { answer, pages };
  }
}

/** The page that a record came with. */
export const pageOf = ({ starts }: Pick<RecordPages<unknown>, 'starts'>, index: number): number =>
  Math.max(
    starts.findLastIndex((start) => start <= index),
    0,
  );
