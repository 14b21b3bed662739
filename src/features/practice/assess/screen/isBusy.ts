import { dispatch, getStore } from '#/shell/store';
import { isRecording } from '../../screenRecorder';

/** Whether the screen is recorded. On an iPhone nobody hears that the user has closed the system's question instead. */
export async function isBusy(): Promise<boolean> {
  if (!getStore().getState().AISimulationAssess.screenRecorderActive) return false;
  if (await isRecording()) return true;
  dispatch({ type: 'AISimulationAssess/setScreenRecorderActive', active: false });
  return false;
}
