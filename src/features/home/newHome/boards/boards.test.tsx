import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import * as miniApps from '#/features/miniapp/jumpToMiniAppFunc';
import type { ModuleOfApp } from '#/features/permissions/powerInfoModel';
import { EventEmitter, eventNameList, type TabTarget } from '#/shell/EventEmitter';
import { GuideDataBoard } from './GuideDataBoard';
import { ManagerDataBoard } from './ManagerDataBoard';
import { StoreSalesBoard } from './StoreSalesBoard';

const QUERY = 'app.homepage.queryDataDashboard';
/**
 * Takes the text of the whole column and removes the label: '今日客流0' leaves '0'. It relies on label
 * and value sharing a direct parent.
 */
const figuresOf = (label: string) => screen.getByText(label).parentElement?.textContent?.replace(label, '');

/**
 * Without data the query answers with a failure, not with an empty success.
 */
function open(data: object | undefined, { positionCode = null as string | null, user = {} } = {}) {
  const app = freshApp({
    answers: {
      [QUERY]: data ? { data } : { success: false, code: '500' },
      'app.homepage.getPersonPosition': { data: { positionCode } },
    },
  });
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'lin', shopId: 7, ...user } });
  // The jump is replaced, so nothing opens. The pages are read from the recorded calls when asked
  // for, in the order of the presses.
  const jump = vi.spyOn(miniApps, 'jumpToMiniAppFunc').mockReturnValue();
  return { app, pages: () => jump.mock.calls.map(([{ uriParams }]) => uriParams), jump };
}

/**
 * Shop 9 differs from the user's shop 7, so the test can tell whose code reaches the page.
 */
const event = {
  activityName: '焕新月',
  startDate: '2026-11-01',
  endDate: '2026-11-30',
  shopCode: 9,
  regionName: '杭州',
};

test('a manager sees activity, warning and figures, and opens the page behind each', async () => {
  const figures = { saleAmount: 123456, depositIncomeAmount: '', customerCnt: 0, warnFlag: '1', warnState: '2' };
  const { pages } = open({ homepageDataDashboardRes: figures, goldenMonthEvent: event });
  render(<ManagerDataBoard />);
  await press('焕新月');
  await press('门店处于黄色预警');
  await press('今日客流');
  const labels = ['今日销售（万）', '订金（万）', '今日预存', '今日客流'];
  // Covers an amount in ten thousands, an empty string, a field that is absent and a real 0.
  expect(labels.map(figuresOf)).toEqual(['12.35', '--', '--', '0']);
  expect(pages()).toMatchObject([
    { pageTitle: '焕新月', activityDate: '2026/11/01-2026/11/30', shopCode: 9, divisionName: '杭州' },
    { shopCode: 7 },
    { shopCode: 7, targetPath: '/operateTopics/customerFlow', queryDefaultRoute: 'operate' },
  ]);
});

// The flag here is the number 1, which must not pass for the string '1'.
test.each([
  ['no answer', undefined],
  ['an empty activity and another flag', { goldenMonthEvent: {}, homepageDataDashboardRes: { warnFlag: 1 } }],
])('%s shows neither activity nor warning', async (_, data) => {
  open(data);
  render(<ManagerDataBoard />);
  // Placeholders stand here while loading, so four dashes mean that loading is over. Without this
  // wait the checks for absence could pass too early.
  await vi.waitFor(() => expect(screen.getAllByText('--').length).toBe(4));
  expect(screen.queryByText(/预警/)).toBeNull();
  // The four figures are the only buttons; an activity or a warning would each add one.
  expect(screen.getAllByRole('button').length).toBe(4);
});

test('a shopkeeper’s figures lead to the data tab, but not for a role of the franchise', async () => {
  // Collects over both rounds of the loop, and the match also compares the length: one entry in
  // all proves that role 2 emitted nothing.
  const tabs: TabTarget[] = [];
  const note = (tab: TabTarget) => tabs.push(tab);
  EventEmitter.addEventListener(eventNameList.switchTab, note);
  for (const franchiseStoreRole of [1, 2]) {
    const { app } = open({ homepageDataDashboardRes: { saleAmount: 123456 } }, { user: { franchiseStoreRole } });
    // Without this template the other board would be rendered.
    app.dispatch({ type: 'NewHome/updateState', payload: { templateType: 'shopkeeper' } });
    const { unmount } = render(<StoreSalesBoard />);
    await press('123456');
    // Otherwise the first board would still be there in the second round, and '123456' would be
    // found twice.
    unmount();
  }
  EventEmitter.removeEventListener(eventNameList.switchTab, note);
  expect(tabs).toMatchObject([{ type: 'data', pageRoute: 'CommonMiniApp' }]);
});

test('other templates show the figures of the day', async () => {
  open({ homepageDataDashboardRes: { saleAmount: 5000 } });
  render(<StoreSalesBoard />);
  // 5000 in ten thousands is 0.5.
  await screen.findByText('0.5');
  expect(figuresOf('今日客流')).toBe('--');
});

const commission = { commissionAmount: 1234.5, itemList: [{ rewardTypeCode: 'QZ001', commissionAmount: null }] };

test('a guide’s commission stays hidden until asked for, and opens by a press beside the eye', async () => {
  const { app, jump } = open({ homepageDataRes: { monthlyPerformance: { gmvYoy: -3, gmvYoyType: 2 }, commission } });
  // Only its identity matters: the same list has to reach the jump as its second argument.
  const totalModuleApps = [{ miniAppCode: 'any' }] as ModuleOfApp[];
  app.dispatch({ type: 'PowerInfo/updateState', payload: { totalModuleApps } });
  render(<GuideDataBoard />);
  await screen.findByText('-3%');
  await press(screen.getByLabelText('展开'));
  expect(screen.getAllByText('****').length).toBe(5);
  await press(screen.getByLabelText('显示金额'));
  screen.getByText('1234.50');
  expect(['销售佣金', '分享佣金'].map(figuresOf)).toEqual(['--', '0.00']);
  // The eye lies within the section that can be pressed, so its press must not open the page as
  // well.
  expect(jump).not.toHaveBeenCalled();
  await press(screen.getByRole('button', { name: '累计佣金（元）' }));
  expect(jump).toHaveBeenCalledWith(
    { fromPage: 'HomeView', uuid: 'personnel_commision_ma_uuid' },
    totalModuleApps,
    true,
  );
});

test.each([
  ['3', { saleReal: 88, unionOrderRea: '' }, { 销售额: '88', 联单金额: '--' }],
  ['5', { gmvTarget: 100, gmvDiff: '-12' }, { 目标: '100', 实际: '--', 差额: '-12' }],
])('position %s has its own figures', async (positionCode, monthlyPerformance, shown) => {
  // The code comes from the answer to the position query, not from the store set up beforehand.
  const { app } = open({ homepageDataRes: { monthlyPerformance } }, { positionCode });
  render(<GuideDataBoard />);
  await screen.findByText(Object.keys(shown)[0] ?? '');
  for (const [label, figure] of Object.entries(shown)) expect(figuresOf(label)).toBe(figure);
  // The dashboard query must carry the code, which holds only if the position was fetched before
  // it.
  expect(app.calls.find(({ functionId }) => functionId === QUERY)?.params).toMatchObject({ positionCode });
});
