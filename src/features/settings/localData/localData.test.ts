/*
 * Tests the save paths of download tasks, and how the model's content follows the answers to its
 * query.
 */
import { expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { downloadTasksOf } from './downloadTasks';

// The ending is whatever follows the last dot of the address, with every sign but letters, digits,
// `_` and `-` escaped. So `png?v=2` becomes `png%3fv%3d2`, an address without a dot is taken
// whole, and the group `..` turns into `%2e%2e` instead of climbing a folder.
it.each([
  ['https://a.example/c.mp4', '1', /^\/r\/scene\/1\/[\w-]+\.mp4$/],
  ['https://a.example/x.png?v=2', '1', /^\/r\/scene\/1\/[\w-]+\.png%3fv%3d2$/],
  ['https://a.example/x./../../../login', '1', /^\/r\/scene\/1\/[\w-]+\.%2flogin$/],
  ['/no/ending', '..', /^\/r\/scene\/%2e%2e\/[\w-]+\.%2fno%2fending$/],
])('keeps %s of group %s in the folder of its group', (url, group, path) => {
  const [task] = downloadTasksOf({ [group]: { totalSize: 1, list: [{ id: '7', url }] } }, [group], '/r/scene');
  expect(task).toMatchObject({ id: '7', url, group, savePath: expect.stringMatching(path) });
});

it('offers the content that has a size, and leaves it when the next answer is a refusal', async () => {
  // Only kinds 1 and 4 have a size above zero: 0, null and a text that is no number drop out.
  // 12.25 + 0.254 = 12.504, which gives a total of 12.5. The refusal with code 7 comes second, and
  // the state must look the same after it.
  const answers: object[] = [
    {
      code: 0,
      data: { 1: { totalSize: 12.25 }, 2: { totalSize: 0 }, 3: null, 4: { totalSize: '0.254' }, 5: { totalSize: '-' } },
    },
    { code: 7, data: {} },
  ];
  const { dispatch, getState } = freshApp({ answers: { arvrQueryMaxelCacheList: () => answers.shift() as object } });
  for (let time = 0; time < 2; time++) {
    await dispatch({ type: 'localData/getManualCache', storeId: '1001' });
    expect(getState().localData).toMatchObject({
      totalManualCacheData: 12.5,
    });
    expect(getState().localData.manualCacheData).toEqual({ 1: { totalSize: 12.25 }, 4: { totalSize: '0.254' } });
  }
});

// The second store is refused, so no answer overwrites the first one's content. The emptied state
// can only come from the reset before the request.
it("doesn't show the content of the store before, whatever comes of the question", async () => {
  const { dispatch, getState } = freshApp({
    answers: {
      arvrQueryMaxelCacheList: ({ storeId }: { storeId: string }) =>
        storeId === '1001' ? { code: 0, data: { 1: { totalSize: 12 } } } : { code: 7 },
    },
  });
  for (const storeId of ['1001', '1002']) await dispatch({ type: 'localData/getManualCache', storeId });
  expect(getState().localData).toMatchObject({ manualCacheData: {}, totalManualCacheData: 0 });
});
