/*
 * Builds the two click reports of the invitation dialog with one curried helper: name, event and
 * label are fixed here, the click's own data follows at the press.
 */
import { buildSpm, SPM_B } from '#/shell/spm';
import { spmTrackClick } from '#/shell/track';

type Click = Record<string, unknown>;

const track = (name: string, event: string, label: string) => (click: Click) =>
  spmTrackClick(buildSpm(SPM_B.HomeView, 'c00009952', name), event, label, {}, click);

export const setGrowthCenterStudyClick = track(
  'growthCenterStudyClick',
  'W_Selvo_growthCenterStudyClick',
  '成长中心弹窗去学习点击',
);
export const setGrowthCenterCancleClick = track(
  'growthCenterCancleClick',
  'W_Selvo_growthCenterCancleClick',
  '成长中心弹窗取消点击',
);
