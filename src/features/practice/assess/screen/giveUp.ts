import { t } from '#/i18n/i18n';
import { dispatch, getStore } from '#/shell/store';
import { askToDrop } from '../../pages/askToDrop';

/** Nothing waits for a recording any more; one that still runs ends. */
export function dropTask(): void {
  dispatch({ type: 'AISimulationAssess/setFloatButtonVisible', visible: false });
  dispatch({ type: 'AISimulationAssess/clearScreenRecordResume' });
}

/** Ends what the screen was to be recorded for. An item of a test leads back to the list of tests. */
function giveUp(): void {
  if (getStore().getState().AISimulationAssess.screenRecordResume?.assessBridgeMode) {
    void dispatch({ type: 'AISimulationAssess/abandonAssessBridgeFlow', payload: {} });
  } else dropTask();
}

export const askToGiveUp = (): void =>
  askToDrop(t('screenRecordGiveUpTitle'), t('screenRecordGiveUpContent'), t('screenRecordGiveUp'), giveUp);

/** For a device that can't record its screen: the only way on is to give up. */
export const offerToGiveUp = (): void =>
  askToDrop(t('screenRecordUnavailableTitle'), t('screenRecordUnavailableContent'), t('screenRecordGiveUp'), giveUp);
