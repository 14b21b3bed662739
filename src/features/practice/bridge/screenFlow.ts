/*
 * Runs a screen recording on behalf of a page and gives the outcome back to it. startFlow stores a
 * task as screenRecordResume, along with a callback that merges the video into it and reopens the
 * page once the recording stops. getLastResult reads that stored task, and previewVideo falls back
 * on it when no path is given, so neither finds a video there before the merge. The status bar is
 * set along the way to suit the screen that shows.
 */
import { StatusBar } from 'react-native';
import { closeAiSimulationVideoPreview, openAiSimulationVideoPreview } from '#/components/video/videoPreview';
import { resetToHomePage } from '#/features/home/homeNavigation';
import type { AiSimulationOptions } from '#/features/miniapp/container/aiSimulation';
import { t } from '#/i18n/i18n';
import { dispatch, getStore } from '#/shell/store';
import type { ScreenRecordResume } from '../assess/assessRecords';
import { dropTask } from '../assess/screen/giveUp';
import { isBusy } from '../assess/screen/isBusy';
import { recordingAt } from '../talk/recordings';
import { textOf, wholeSeconds } from '../talk/values';
import { type AiSimulationAnswer, failResult, okResult, type PageParams } from './aiPages';
import { dialogTexts, goBackToPage, pickScreenBizParams } from './screenTask';

/** Leaves for the home page, where the floating button records the screen. */
export async function startFlow(params: PageParams): Promise<AiSimulationAnswer> {
  const task = pickScreenBizParams(params);
  // Only the answer goes without terminalType; the stored task keeps it, and lastScreenFlowResult
  // gives it back.
  const { terminalType: _, ...told } = task;
  const { sessionKey, scenarioCode, mode } = task;
  if (!sessionKey || !scenarioCode) return failResult('missing_screen_flow_params', { sessionKey, scenarioCode });
  if (await isBusy()) {
    // Its video belongs to another task.
    return failResult('screen_recorder_busy', { sessionKey, scenarioCode, message: t('screenRecordBusyTip') });
  }
  // Texts from the page count in either mode. Without them a practice gets an empty object and an
  // exam gets undefined. The empty object is truthy, so the spread below keeps the field for a
  // practice and leaves it out for an exam.
  const autoEndDialog = dialogTexts(params.autoEndDialog, mode);
  // With an empty videoPath and no recorded flag, this does not yet pass for a result in
  // lastScreenFlowResult.
  const payload: ScreenRecordResume = {
    ...task,
    startedScreenRecord: true,
    videoPath: '',
    durationSec: 0,
    fromH5Bridge: true,
    ...(autoEndDialog && { autoEndDialog }),
    // The merge is dispatched before the page opens again, so that a page asking for its result on
    // return can get it. The first params are kept for this moment, because the return query is
    // built from them.
    onRecordStopped(recording) {
      const durationSec = wholeSeconds(recording.durationSec);
      const recorded = { videoPath: recording.outputPath, durationSec, recorded: true };
      dispatch({ type: 'AISimulationAssess/setFloatButtonVisible', visible: false });
      dispatch({ type: 'AISimulationAssess/mergeScreenRecordResume', payload: recorded });
      goBackToPage(task, params, durationSec);
    },
  };
  dispatch({ type: 'AISimulationAssess/setScreenRecordResume', payload });
  dispatch({ type: 'AISimulationAssess/setFloatButtonVisible', visible: true });
  // Only an explicit false stays on the page; a missing value leaves for home.
  if (params.leaveToHome !== false) {
    StatusBar.setBarStyle('dark-content');
    resetToHomePage();
  }
  return okResult('screen_flow_started', told);
}

/** The last recording that a page has asked for. It goes with the login. */
function lastScreenFlowResult() {
  const resume = getStore().getState().AISimulationAssess.screenRecordResume;
  // A task counts once it came from a page, has been recorded and has a path. Otherwise callers
  // get undefined.
  if (!resume?.fromH5Bridge || !resume.recorded || !resume.videoPath) return undefined;
  const { sessionKey, scenarioCode, mode, paperCode, itemCode, recordCode, terminalType } = resume;
  const { videoPath: localVideoPath, durationSec: videoDurationSec, returnPath, returnJumpTo } = resume;
  return {
    sessionKey,
    scenarioCode,
    mode,
    paperCode,
    itemCode,
    recordCode,
    terminalType,
    localVideoPath,
    videoDurationSec,
    recorded: true,
    returnPath,
    returnJumpTo,
  };
}

/**
 * Without a session key the last result is given, whichever session it belongs to. If that is S1,
 * asking for S2 fails and names S1 as cachedSessionKey. Reading does not clear the result, so it
 * can be asked for again.
 */
export async function getLastResult(params: PageParams): Promise<AiSimulationAnswer> {
  const sessionKey = textOf(params.sessionKey);
  const last = lastScreenFlowResult();
  if (!last) return failResult('screen_result_empty', { sessionKey });
  return sessionKey && sessionKey !== last.sessionKey
    ? failResult('screen_result_session_mismatch', { sessionKey, cachedSessionKey: last.sessionKey })
    : okResult('screen_result_ready', last);
}

/** Ends the task. A recording that still runs ends with it. */
export async function cancelFlow(): Promise<AiSimulationAnswer> {
  // Closes the preview as well, and answers the same whether or not a task was there.
  closeAiSimulationVideoPreview();
  StatusBar.setBarStyle('dark-content');
  dropTask();
  return okResult('screen_flow_cancelled');
}

export async function previewVideo(params: PageParams): Promise<AiSimulationAnswer> {
  const action = textOf(params.action) || 'open';
  if (action === 'close') {
    closeAiSimulationVideoPreview();
    return okResult('video_preview_closed');
  }
  if (action !== 'open') return failResult('unsupported_video_preview_action', { action });
  // Only a null or missing path falls back to the last recording; an empty string does not.
  const localVideoPath = textOf(params.localVideoPath ?? lastScreenFlowResult()?.localVideoPath);
  if (!localVideoPath) return failResult('missing_local_video_path');
  // No other file of the device is shown to a page.
  if (!recordingAt(localVideoPath)) return failResult('not_a_recording', { localVideoPath });
  return openAiSimulationVideoPreview(localVideoPath, params.previewRect)
    ? okResult('video_preview_opened', { localVideoPath })
    : failResult('video_preview_host_not_ready', { localVideoPath });
}

/** Puts the page on a black screen, or back on an ordinary one. */
export async function setPageChrome(
  params: PageParams,
  { onScreenPageChromeChange, getBottomBarHeight }: AiSimulationOptions,
): Promise<AiSimulationAnswer> {
  // Anything but true switches back to the ordinary look, and drawIntoBottomInset then has no
  // effect.
  const isActive = params.active === true;
  StatusBar.setBarStyle(isActive ? 'light-content' : 'dark-content', true);
  onScreenPageChromeChange(isActive, { drawIntoBottomInset: isActive && params.drawIntoBottomInset === true });
  // The page gets a usable number in any case: undefined, NaN and -5 all become 0, and 34 stays
  // 34.
  const bottomBarHeight = Math.max(0, getBottomBarHeight() || 0);
  return okResult(isActive ? 'screen_page_chrome_enabled' : 'screen_page_chrome_disabled', { bottomBarHeight });
}
