/*
 * Runs the `ProductCollection` effects through a real dispatch against played answers, then looks
 * at the state or at the callbacks. `start` builds a new app with its answers and has to come
 * before `query` or `collection`, which use the shared `app`. The list tests cover paging,
 * refreshing, failing and overlapping queries; the later ones cover changes and sharing.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import type { Answers } from '#/../tests/playedGateway';
import { ListLoadingStateEnum } from '#/shell/enums';

const QUERY = 'app.collect.product.query';
const firstPage = { page: 1, size: 10, groupIdList: [], skuSearchParam: '' };
const nextPage = { ...firstPage, page: 2 };
const products = (...ids: string[]) => ids.map((skuId) => ({ skuId }));

let app: App;
const start = (answers: Answers) => {
  app = freshApp({ answers });
};
const collection = () => app.getState().ProductCollection;
/**
 * Without arguments it asks for page 1 and adds to the list; `refreshFlag` makes it replace the
 * list.
 */
const query = (searchRequest = firstPage, refreshFlag = false) =>
  app.dispatch({ type: 'ProductCollection/queryCollectProduct', searchRequest, refreshFlag });
/**
 * The shown ids in order, joined by commas, and the loading state, so one comparison covers both.
 */
const summary = () => [
  collection()
    .collectionList.map(({ skuId }) => skuId)
    .join(),
  collection().loadingState,
];

describe('the list of collected products', () => {
  // Looked up at the time of each request, so a test can swap a page between two queries. Product
  // B stands on both pages to bring out duplicates.
  let pages: Record<number, object>;
  beforeEach(() => {
    pages = {
      1: { data: { content: products('A', 'B'), totalPages: 2, last: false } },
      2: { data: { content: products('B', 'C'), totalPages: 2, last: true } },
    };
    // A page that is not listed gets an answer without data.
    start({ [QUERY]: ({ page }: { page: number }) => pages[page] ?? {} });
  });

  it('holds each product once, at its first place', async () => {
    await query();
    expect(summary()).toEqual(['A,B', ListLoadingStateEnum.end]);
    await query(nextPage);
    expect(summary()).toEqual(['A,B,C', ListLoadingStateEnum.complete]);
    expect(collection().searchRequest).toEqual(nextPage);
    expect(app.calls[0]?.params).toMatchObject({ businessTypes: 1, terminal: 1 });
    await query(firstPage, true);
    expect(summary()).toEqual(['A,B', ListLoadingStateEnum.end]);
  });

  it('keeps its rows when a further page fails, and asks for that page again', async () => {
    await query();
    pages[2] = { success: false, resCode: 'RA1' };
    await query(nextPage);
    // The stored page is still 1, so the next one to ask for is page 2 again.
    expect([...summary(), collection().searchRequest.page]).toEqual(['A,B', ListLoadingStateEnum.error, 1]);
    pages[1] = { success: false, resCode: 'RA1' };
    await query(firstPage, true);
    // A failed refresh, unlike a failed further page, empties the list.
    expect(summary()).toEqual(['', ListLoadingStateEnum.error]);
  });

  it('ends where a further page has no data', async () => {
    await query();
    pages[2] = {};
    // No data is not a failure here: the rows stay and the list counts as complete.
    await query(nextPage);
    expect(summary()).toEqual(['A,B', ListLoadingStateEnum.complete]);
    pages[1] = {};
    await query(firstPage, true);
    expect(summary()).toEqual(['', ListLoadingStateEnum.complete]);
  });

  it('can be asked again after an answer that makes no sense', async () => {
    await query();
    // An object cannot be spread into an array, so the effect throws after the answer has arrived.
    // The state must still leave loading, or the list would wait for good.
    pages[2] = { data: { content: {} } };
    await query(nextPage);
    expect(summary()).toEqual(['A,B', ListLoadingStateEnum.error]);
  });

  // Both queries are under way at once; the older answer belongs to a search that is no longer
  // current and is dropped.
  it('shows what was asked for last', async () => {
    const older = query(nextPage);
    const newer = query(firstPage, true);
    await Promise.all([older, newer]);
    expect(summary()).toEqual(['A,B', ListLoadingStateEnum.end]);
  });
});

// The order counts too: on success `callBack` runs before `finishCallback`.
it.each([
  [true, ['done', 'end']],
  [false, ['end']],
])('a change that is answered with %s calls back: %j', async (success, expected) => {
  start({ 'app.collect.product.collect': { success } });
  const calls: string[] = [];
  await app.dispatch({
    type: 'ProductCollection/productCollect',
    params: { skuId: '1' },
    callBack: () => calls.push('done'),
    finishCallback: () => calls.push('end'),
  });
  expect(calls).toEqual(expected);
});

// `success` alone is not enough for sharing: `callback` needs the data, so just `failCallback`
// runs.
it('takes a share answer without data for a failure', async () => {
  start({ 'app.production.product.getSkuShareInfo': { success: true } });
  const [callback, failCallback] = [vi.fn(), vi.fn()];
  const params = { skuIdList: ['1'], shareWay: 0, showAppletCode: true, shareScene: 1 } as const;
  await app.dispatch({ type: 'ProductCollection/getProductShareInfo', params, callback, failCallback });
  expect([callback.mock.calls.length, failCallback.mock.calls.length]).toEqual([0, 1]);
});
