/*
 * Runs the leads page and `openLead` against canned answers and checks the requests sent, the
 * texts shown and the screens opened. `beforeEach` sets up the app, the stored flag and the route
 * before each test renders. Tests steer the answers through `filters`, and read back the list
 * requests through `asked`.
 */
import { render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { Actions } from '#/shell/Actions';
import type { Lead } from '../followUpRecords';
import type { BaseData } from './leadSearch';
import { openLead } from './openLead';
import TrackingListView from './TrackingListView';

const PAGE = 'app.leads.queryTrackForPage';
const baseData: BaseData = {
  baseDataList: [
    {
      baseDataType: 'sourceType',
      baseDataItemList: [
        { baseDataItemType: 0, baseDataItemName: '潜客' },
        { baseDataItemType: 4, baseDataItemName: '订金' },
      ],
    },
  ],
  baseDataRelations: { 0: { defaultStatusTypeCodes: [1] } },
};

const audioInfo = [{ analyzeFlag: '1', analyzeStatus: '2', analyzeContent: '想要静音的' }];
const trackDetailItems = [{ id: '1', status: '1', trackContent: '周末到店', audioInfo }];

let app: App;
let filters: object;
/**
 * Each list request in the order sent, cut down to status, source and intention; requests for the
 * filters are left out.
 */
const asked = () =>
  app.calls
    .filter(({ functionId }) => functionId === PAGE)
    .map(({ params }) => [params.statusList, params.sourceTypeList, params.intentionTag]);

beforeEach(() => {
  filters = { data: baseData };
  // `filters` is read at each request, so a test that reassigns it changes the next answer.
  app = freshApp({
    answers: {
      'app.leads.basedata': () => filters,
      // The name repeats the first status asked for, so waiting for that text proves that the list
      // of the right tab has come.
      [PAGE]: ({ statusList }) => ({
        data: {
          totalPage: '1',
          list: [{ trackCode: '1', skuName: `商品 ${statusList[0]}`, expireTime: 1798000000000, trackDetailItems }],
        },
      }),
    },
  });
  // With '1' stored the page does not open its explanation of sources on mount, so this has to
  // come before rendering.
  localStorage.setItem('trackingListViewTipFlag', '1');
  playRouter('TrackingListView');
});

it('asks for what its tabs and chips show', async () => {
  render(<TrackingListView />);
  await screen.findByText('商品 WAITING_PROCESS');
  await press('订金');
  // On the waiting tab a second press takes the source back: [4] becomes [] in the third request.
  await press('订金');
  await press('已回访');
  await screen.findByText('商品 PROCESSING_COMPLETE');
  // Source 0 is already chosen here and can't be taken back, so this press adds no request. Its
  // default intention 1 is what marks the filter button as pressed.
  await press('潜客');
  screen.getByRole('button', { name: '筛选', pressed: true });
  await press('订金');
  const done = ['PROCESSING_COMPLETE', 'OVERDUE'];
  expect(asked()).toEqual([
    [['WAITING_PROCESS'], [], null],
    [['WAITING_PROCESS'], [4], null],
    [['WAITING_PROCESS'], [], null],
    [done, [0], [1]],
    [done, [4], null],
  ]);
});

it('says what the customer of a lead said, though numbers come as texts', async () => {
  render(<TrackingListView />);
  await screen.findByText('周末到店');
  screen.getByText('想要静音的');
});

it('shows how a lead stands by its tab, where it says nothing itself', async () => {
  render(<TrackingListView />);
  // The tab's own label has the same text, hence one less.
  const called = () => screen.getAllByText('已回访').length - 1;
  await screen.findByText('商品 WAITING_PROCESS');
  expect(called()).toBe(0);
  await press('已回访');
  await screen.findByText('商品 PROCESSING_COMPLETE');
  expect(called()).toBe(1);
});

it('keeps the filters of the other tab where its own do not come, and chooses none of them', async () => {
  render(<TrackingListView />);
  await screen.findByText('潜客');
  // The chips stay from the first tab, but the starting filter is worked out from the missing
  // data: no source, no intention.
  filters = { success: false };
  await press('已回访');
  await screen.findByText('商品 PROCESSING_COMPLETE');
  screen.getByText('潜客');
  expect(asked().at(-1)?.slice(1)).toEqual([[], null]);
});

it('opens what a lead is about, or says why not', () => {
  const said: string[] = [];
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void said.push(text));
  const push = vi.spyOn(Actions, 'push').mockImplementation(() => {});
  const customer = { id: '1', businessNo: '21', customerPin: 'su_wan' };
  const open = (lead: Partial<Lead>) => openLead({ trackCode: 'GJ1', ...lead }, 'TrackingListView');
  open({ sourceType: 5, trackDetailItems: [customer] });
  open({ sourceType: 4, trackDetailItems: [customer] });
  // `trackCode` is set, yet this source opens by the customer's `businessNo`, which is missing.
  open({ sourceType: 4, trackDetailItems: null });
  open({ sourceType: 7 });
  const from = 'TrackingListView';
  expect(push.mock.calls).toEqual([
    [{ routeName: 'MasterOrderDetail', props: { masterOrderId: '21', from, userPin: 'su_wan', queryScene: 1 } }],
    [{ routeName: 'DepositDepositDetails', props: { depositNum: '21', from } }],
  ]);
  expect(said).toEqual(['该顾客没有关联单据', '当前版本不支持，请更新']);
});

it('asks for its filters again after a dropped line', async () => {
  let isDown = true;
  const answer = () => {
    if (isDown) throw new Error('no connection');
    return { data: baseData };
  };
  freshApp({ answers: { 'app.leads.basedata': answer, [PAGE]: { data: null } } });
  localStorage.setItem('trackingListViewTipFlag', '1');
  render(<TrackingListView />);
  await screen.findByText('暂无顾客');
  expect(screen.queryByText('潜客')).toBeNull();
  isDown = false;
  // The filters are asked for again after 3000 ms, longer than the default wait of `findByText`.
  await screen.findByText('潜客', undefined, { timeout: 4000 });
});
