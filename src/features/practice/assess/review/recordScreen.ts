import { resetToHomePage } from '#/features/home/homeNavigation';
import { dispatch, getStore } from '#/shell/store';
import type { ScreenRecordResume } from '../assessRecords';
import { dropTask } from '../screen/giveUp';
import type { Recorded } from '../screen/handOver';
import { isBusy } from '../screen/isBusy';

/** A video with the session that it was recorded for. */
export interface ScreenVideo {
  sessionKey: string;
  videoPath: string;
  durationSec: number;
}

type Task = Omit<ScreenRecordResume, 'startedScreenRecord' | 'videoPath' | 'durationSec' | 'onRecordStopped'>;

/** Leaves for the home page, where the floating button records the task. `openAgain` gets the video. */
export function recordScreen(task: Task, openAgain: (video: ScreenVideo) => void): void {
  const onRecordStopped = ({ outputPath, durationSec }: Recorded) => {
    dispatch({ type: 'AISimulationAssess/setFloatButtonVisible', visible: false });
    openAgain({ sessionKey: task.sessionKey, videoPath: outputPath, durationSec });
  };
  const payload = { ...task, startedScreenRecord: true, videoPath: '', durationSec: 0, onRecordStopped } as const;
  dispatch({ type: 'AISimulationAssess/setScreenRecordResume', payload });
  if (task.mode === 'exam')
    dispatch({ type: 'AISimulationAssess/setExamScreenRecordStarted', payload: { started: true } });
  dispatch({ type: 'AISimulationAssess/setFloatButtonVisible', visible: true });
  resetToHomePage();
}

/** What was recorded for this very task and not handed in. */
export function recordedFor(task: Pick<Task, 'mode' | 'scenarioCode' | 'paperCode' | 'itemCode'>) {
  const resume = getStore().getState().AISimulationAssess.screenRecordResume;
  if (!resume?.videoPath || resume.fromH5Bridge) return undefined;
  const keys = ['mode', 'scenarioCode', 'paperCode', 'itemCode'] as const;
  return keys.every((key) => (resume[key] ?? '') === (task[key] ?? '')) ? resume : undefined;
}

/** Nothing waits for a recording any more, unless one is being made. */
export async function forgetTask(): Promise<void> {
  const task = () => getStore().getState().AISimulationAssess.screenRecordResume;
  const before = task();
  if (!(await isBusy()) && task() === before) dropTask();
}
