/*
 * Reports a launch as click events: one for the shortcut, if one was tapped, and one for the
 * launch itself, which carries the whole launch data as JSON.
 */
import { type LaunchOptions, launchOptionKeyEnum } from '#/host/KivAppUtil';
import { buildSpm, SPM_B } from '#/shell/spm';
import { spmTrackClick } from '#/shell/track';

const spmOf = (action: string) => buildSpm(SPM_B.Monitor, 'c00009950', action);

const setShortcutClick = (key: string, title: string): void =>
  spmTrackClick(spmOf('shortcutClick'), `W_Selvo_Shortcut_${key}`, `快捷菜单点击-${title}`);

export function setNativeLaunchTracking(launchData: LaunchOptions): void {
  const shortcut = launchData[launchOptionKeyEnum.shortcut];
  if (shortcut) setShortcutClick(shortcut.key, shortcut.title);
  const extra = { launchData: JSON.stringify(launchData) };
  spmTrackClick(spmOf('nativeLaunch'), 'W_Selvo_NativeLaunch', '底层启动事件', {}, extra);
}
