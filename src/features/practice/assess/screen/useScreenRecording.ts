/*
 * Drives the recording button: it holds the phase, the seconds shown and what a press does. A
 * press asks the recorder to start or stop, but that a recording has begun or ended is learnt from
 * the statuses told to `hear`, which passes a finished file to handOver. The reason for the end
 * travels in a ref, set before the end is heard. The active flag in the store is set beside the
 * phase, for code outside the hook. Two effects act without a press, when the task is gone and
 * when the time is up.
 */
import { useEffect, useRef, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import type { ScreenRecordStatus } from '#/host/KivScreenRecordModule';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { isIOS } from '#/shell/platform';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useSteady } from '#/shell/useSteady';
import {
  addScreenRecorderListener,
  getScreenRecordFrameRate,
  getScreenRecordVideoQuality,
  isRecording,
  isScreenRecorderAvailable,
  SCREEN_RECORD_MAX_MS,
  startRecording,
  stopRecording,
} from '../../screenRecorder';
import { offerToGiveUp } from './giveUp';
import { handOver, type StopReason } from './handOver';

const TAG = 'ScreenRecordFloatButton';
/** In ms: within it the host may tell the same end twice. */
const SAME_END = 2000;

const setActive = (active: boolean) => dispatch({ type: 'AISimulationAssess/setScreenRecorderActive', active });

type Phase = 'idle' | 'starting' | 'recording';

/** Records the screen while staff work through the task. Whoever has stored the resume record gets the video. */
export function useScreenRecording() {
  const [phase, setPhase] = useState<Phase>('idle');
  const [seconds, setSeconds] = useState(0);
  const begin = useRef(0);
  const reason = useRef<StopReason>('interruption');
  const lastEnd = useRef({ path: '', time: 0 });
  const run = useAlone();
  const isActive = useSelect((state) => state.AISimulationAssess.screenRecorderActive);
  const isWanted = useSelect((state) => state.AISimulationAssess.screenRecordResume !== null);

  const hear = useSteady(({ status, outputPath, code, message }: ScreenRecordStatus) => {
    if (status === 'started') {
      begin.current = Date.now();
      // On an iPhone staff end it in the system's own control, which nobody hears of.
      reason.current = isIOS ? 'press' : 'interruption';
      setSeconds(0);
      setPhase('recording');
      return void setActive(true);
    }
    const now = Date.now();
    const { path, time } = lastEnd.current;
    // Only a repeated path is dropped: the same file told at 10,000 and 11,500 ms is one end,
    // while an end without a path always passes.
    if (outputPath && outputPath === path && now - time < SAME_END) return;
    lastEnd.current = { path: outputPath ?? '', time: now };
    setPhase('idle');
    setActive(false);
    if (status === 'stopped' && outputPath) {
      if (isIOS) toast(t('screenRecordTranscodingTip'));
      // Whole seconds, rounded down but at least 1: 12.7 seconds become 12, and 0.4 become 1.
      const durationSec = Math.max(1, Math.floor((now - begin.current) / 1000));
      return handOver({ outputPath, durationSec }, reason.current);
    }
    KivLog.e(`${TAG}/noVideo`, JSON.stringify({ status, code, message }));
    // Without a resume record nobody waits for the video, so its loss is only logged.
    if (isWanted) toast(t('screenRecordLostTip'));
  });
  useEffect(() => addScreenRecorderListener(hear), [hear]);

  async function stop(why: StopReason): Promise<void> {
    // Set before the recorder is asked, because the end may be told before stopRecording settles,
    // and handOver needs the reason by then.
    reason.current = why;
    try {
      // Only the system's own control ends it on an iPhone.
      if (!(await stopRecording())) toast(t(why === 'timeout' ? 'screenRecordTimeUpTip' : 'screenRecordIosStopTip'));
    } catch (error) {
      KivLog.e(`${TAG}/stop`, error);
      toast(t('stopRecordFailedRetryTip'));
    }
  }

  async function start(): Promise<void> {
    const { sessionKey = '' } = getStore().getState().AISimulationAssess.screenRecordResume ?? {};
    setPhase('starting');
    setActive(true);
    // A short broadcast may be over before its beginning was noticed.
    begin.current = Date.now();
    try {
      const settings = { videoQuality: getScreenRecordVideoQuality(), frameRate: getScreenRecordFrameRate() };
      // The started status may come before this settles, so afterwards only a phase that is still
      // starting goes back to idle. The active flag stays set.
      await startRecording({ sessionKey, ...settings });
      // An iPhone still waits for the user.
      setPhase((now) => (now === 'starting' ? 'idle' : now));
    } catch (error) {
      setPhase('idle');
      setActive(false);
      KivLog.e(`${TAG}/start`, error);
      const { code } = error as { code?: string };
      if (code === 'unsupported') offerToGiveUp();
      else toast(t(code === 'denied' ? 'screenRecordDeniedTip' : 'screenRecordStartFailedTip'));
    }
  }

  const endUnwanted = useSteady(() => void stop('press'));
  const endInTime = useSteady(() => void stop('timeout'));
  // Whoever it was for has signed out or given up: nobody may be filmed on.
  useEffect(() => {
    // While starting there may be nothing to stop yet. The phase is a dependency, so a recording
    // that begins after its task has gone is stopped as soon as the phase changes.
    if (isWanted || phase === 'starting') return;
    if (phase === 'recording') endUnwanted();
    else if (isActive) setActive(false);
  }, [isWanted, phase, isActive, endUnwanted]);

  useEffect(() => {
    if (phase !== 'recording') return;
    // Counted from the beginning rather than added up, so late ticks don't make the clock fall
    // behind.
    const clock = setInterval(() => setSeconds(Math.floor((Date.now() - begin.current) / 1000)), 1000);
    const limit = setTimeout(endInTime, SCREEN_RECORD_MAX_MS);
    return () => {
      clearInterval(clock);
      clearTimeout(limit);
    };
  }, [phase, endInTime]);

  const press = () =>
    run(async () => {
      if (!isScreenRecorderAvailable()) return offerToGiveUp();
      // The phase alone isn't enough: a recording may run that this hook hasn't heard begin, and a
      // press must then stop it instead of starting a second.
      if (phase === 'recording' || (await isRecording())) await stop('press');
      else await start();
    });
  return { phase, seconds, press };
}
