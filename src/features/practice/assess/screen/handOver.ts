/*
 * Passes a finished video to the task that waits for it, which is the resume record in the store.
 * The video's path and length are merged into that record before its callback runs, so the store
 * is up to date by then. If staff did not end the recording themselves and the record has dialog
 * settings, a dialog comes first and the task goes on when it closes.
 */
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { dispatch, getStore } from '#/shell/store';
import { showAutoEndSimulationDialog } from '../../pages/panels/autoEndDialog';
import { recordingAt } from '../../talk/recordings';

export interface Recorded {
  outputPath: string;
  durationSec: number;
}

/** Why a recording has ended. */
export type StopReason = 'press' | 'timeout' | 'interruption';

/** Goes on with what the screen was recorded for. A video that belongs to nothing under way goes to nobody. */
export function handOver({ outputPath, durationSec }: Recorded, reason: StopReason): void {
  const resume = getStore().getState().AISimulationAssess.screenRecordResume;
  // A path from which no session key can be read fails here too, because undefined never equals
  // the key of the record.
  if (!resume || recordingAt(outputPath)?.sessionKey !== resume.sessionKey) {
    KivLog.w('ScreenRecordFloatButton/nobodyWaits', JSON.stringify({ hasResume: Boolean(resume) }));
    // Whoever records anew believes that this was it.
    if (resume) toast(t('screenRecordLostTip'));
    return;
  }
  dispatch({ type: 'AISimulationAssess/mergeScreenRecordResume', payload: { videoPath: outputPath, durationSec } });
  const { onRecordStopped, autoEndDialog } = resume;
  const goOn = () => {
    if (onRecordStopped) void onRecordStopped({ outputPath, durationSec });
    else dispatch({ type: 'AISimulationAssess/setFloatButtonVisible', visible: false });
  };
  // An empty settings object still counts as set: the dialog then shows the default words.
  if (reason === 'press' || !autoEndDialog) {
    goOn();
    return;
  }
  const { title, confirmText, timeoutContent, interruptedContent } = autoEndDialog;
  const words =
    reason === 'timeout'
      ? timeoutContent || t('autoEndReasonRecordTimeout')
      : interruptedContent || t('autoEndReasonRecordInterrupted');
  showAutoEndSimulationDialog({ title, confirmText, reason: words, onClose: goOn });
}
