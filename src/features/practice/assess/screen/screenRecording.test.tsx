/*
 * Runs the recording button against a mocked host module, from the press to the video's handover.
 * The tests press real buttons and emit the host's status events by hand, then look at the store,
 * the toasts and the calls of onRecordStopped. Before each test a fresh app is set up, the layer
 * is rendered and a resume record for session S1 is stored, since without such a record a
 * recording is stopped and its video goes to nobody.
 */
import { act, cleanup, render, screen } from '@testing-library/react';
import { DeviceEventEmitter } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press as pressNow } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { OverlayHost } from '#/kit/Portal';
import { wait } from '#/shell/clock';
import { dispatch, getStore } from '#/shell/store';
import type { ScreenRecordResume } from '../assessRecords';
import { ScreenRecordLayer } from './ScreenRecordLayer';

/**
 * The file name holds the session key, which handOver compares with that of the resume record.
 */
const path = (sessionKey: string) => `/selvo/screen_record/2026-12-24/${sessionKey}.mp4`;
const tell = (status: object) => act(() => void DeviceEventEmitter.emit('KivScreenRecorder_onStatus', status));
const stopped = { status: 'stopped', outputPath: path('S1') };

const host = { startRecording: vi.fn(), stopRecording: vi.fn(), isRecording: vi.fn(async () => false) };
const onRecordStopped = vi.fn();
const toast = vi.fn();
const state = () => getStore().getState().AISimulationAssess;
const press = async (name: string) => pressNow(await screen.findByRole('button', { name }));
/** A second tap within half a second is the same one. */
const pause = () => act(() => wait(400));

function begin(more?: Partial<ScreenRecordResume>): void {
  const payload = {
    mode: 'practice',
    sessionKey: 'S1',
    videoPath: '',
    durationSec: 0,
    onRecordStopped,
    ...more,
  } as const;
  dispatch({ type: 'AISimulationAssess/setScreenRecordResume', payload });
  dispatch({ type: 'AISimulationAssess/setFloatButtonVisible', visible: true });
}

beforeEach(() => {
  vi.clearAllMocks();
  vi.spyOn(KivToast, 'showString').mockImplementation(toast);
  // The started status arrives before startRecording resolves, so the hook must not fall back to
  // idle when the promise settles afterwards.
  host.startRecording.mockImplementation(async () => tell({ status: 'started', outputPath: '' }));
  host.stopRecording.mockResolvedValue(undefined);
  freshApp({ host: { KivScreenRecordModule: host } });
  playRouter('HomeView');
  // Takes down the layer of the test before, whose listener would otherwise hear the same events.
  cleanup();
  render(
    <>
      <ScreenRecordLayer />
      <OverlayHost />
    </>,
  );
  act(() => begin());
});

it('records from one press to the next, and hands the video over once', async () => {
  await press(t('startRecord'));
  expect(host.startRecording).toHaveBeenCalledWith(expect.objectContaining({ sessionKey: 'S1' }));
  expect(state().screenRecorderActive).toBe(true);
  host.stopRecording.mockImplementation(async () => tell(stopped));
  await pause();
  await press(t('screenRecordStop'));
  // The same end told again at once: the resume record is still there, so only the check for a
  // repeated path keeps the callback from running twice.
  tell(stopped);
  // Well under a second has passed between start and stop, which rounds down to 0 and is raised to
  // 1.
  expect(onRecordStopped.mock.calls).toEqual([[{ outputPath: path('S1'), durationSec: 1 }]]);
  expect(state()).toMatchObject({ screenRecorderActive: false, screenRecordResume: { videoPath: path('S1') } });
});

it('says why a recording ended by itself before it goes on', async () => {
  act(() => begin({ autoEndDialog: { title: 'Over', interruptedContent: 'Taken away' } }));
  await press(t('startRecord'));
  // Nobody has pressed stop, so the reason is still the interruption set at the start, and the
  // dialog has to come before the callback.
  tell(stopped);
  await screen.findByText('Taken away');
  expect(onRecordStopped).not.toHaveBeenCalled();
  await press(t('konwnDes'));
  expect(onRecordStopped).toHaveBeenCalledOnce();
});

it.each([
  ['refused', { code: 'denied' }, 'screenRecordDeniedTip'],
  ['not begun', new Error('busy'), 'screenRecordStartFailedTip'],
] as const)('says that a recording was %s, and can be asked again', async (_, error, text) => {
  host.startRecording.mockRejectedValue(error);
  await press(t('startRecord'));
  expect(toast).toHaveBeenCalledWith(t(text), expect.anything(), expect.anything());
  // The button stays visible and the active flag is cleared again, so the second press below can
  // start anew.
  expect(state()).toMatchObject({ screenRecorderActive: false, floatButtonVisible: true });
  await pause();
  await press(t('startRecord'));
  expect(host.startRecording).toHaveBeenCalledTimes(2);
});

it('says at once that a video was lost', async () => {
  await press(t('startRecord'));
  // An error without a path is never taken for a repeated end, and the waiting record makes the
  // loss worth a toast.
  tell({ status: 'error', code: 'X' });
  expect(toast).toHaveBeenCalledWith(t('screenRecordLostTip'), expect.anything(), expect.anything());
  await screen.findByRole('button', { name: t('startRecord') });
});

it('offers to give up where the screen cannot be recorded', async () => {
  const routes = playRouter('HomeView');
  host.startRecording.mockRejectedValue({ code: 'unsupported' });
  // An item of a test was to be recorded before, and never was.
  act(() => void dispatch({ type: 'AISimulationAssess/setExamScreenRecordStarted', payload: { started: true } }));
  await press(t('startRecord'));
  await screen.findByText(t('screenRecordUnavailableContent'));
  // Two buttons bear this name by now, and the second is the one that confirms.
  const [, confirm] = await screen.findAllByRole('button', { name: t('screenRecordGiveUp') });
  await pressNow(confirm as HTMLElement);
  expect(state()).toMatchObject({ floatButtonVisible: false, screenRecordResume: null });
  expect(routes).toEqual(['HomeView']);
});

it('films nobody on who has signed out, and gives the video to no colleague', async () => {
  await press(t('startRecord'));
  // Resetting clears the resume record while the phase is recording, which makes the hook stop the
  // host without a press.
  await act(async () => void dispatch({ type: 'AISimulationAssess/resetExam' }));
  expect(host.stopRecording).toHaveBeenCalledOnce();
  // Another task waits by the time the video of S1 arrives. Its key S2 doesn't match the path, so
  // neither the callback nor the record may receive the file.
  act(() => begin({ sessionKey: 'S2' }));
  tell(stopped);
  expect(onRecordStopped).not.toHaveBeenCalled();
  expect(state()).toMatchObject({ screenRecorderActive: false, screenRecordResume: { videoPath: '' } });
});
