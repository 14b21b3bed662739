/*
 * Puts the screens of tracking, staff results and friend circles through testScreens, then four
 * homes through testHomes. The days and months in the props end at 2026-03-02.
 */
import { friend } from '#/../tests/strangeAnswers/demo';
import { testHomes, testScreens } from '#/../tests/strangeAnswers/testScreens';

// friend is called while the table is built, once with each flag, and what it returns serves as
// the loader.
testScreens([
  ['TrackingListView'],
  ['SkuLeadSalesTrafficView'],
  ['TrackingDetailView', async () => ({ trackCode: 'GJ100100038' })],
  ['StaffPerformancePage'],
  ['StaffRankingPage', async () => ({ performanceType: 'gmv', month: '2026-02' })],
  ['StaffSalesOrderList', async () => ({ salesType: 'gmv', salesDate: '2026-03-01' })],
  ['SalesPerformanceView'],
  ['SalesOrderDetailView', async () => ({ businessDate: '2026-03-01', tagPerson: '01' })],
  ['CircleFriendManage'],
  [
    'CircleContactDetailView',
    async () => ({ isRec: true, qyInfo: { qyId: '1001000001', startDate: '2026-03-01', endDate: '2026-03-02' } }),
  ],
  ['CircleAchievementDetailView', friend(false)],
  ['CircleAchievementDetailView', friend(true)],
  ['CircleFriendUpDetail', async () => ({ qyId: '1001000000', qyPin: 'qy_1001000000' })],
  ['CircleFriendApprove', async () => ({ instanceId: '1001-91001000003' })],
  ['SelectEnterprise'],
  ['CircleFriendManageInvitedCode'],
  ['LiveSimulationPractice', async () => ({ scenarioCode: 'SC1001' })],
]);

// These are plain names: a home takes no loader of props here.
testHomes(['manager', 'multi', 'classicManager', 'classicOperations']);
