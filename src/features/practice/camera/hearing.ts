/*
 * Switches the host's speech recognition on and off and gathers its results into sentences.
 * Partial results build up partialText in the shared state, and an endpoint hands the whole
 * sentence to onSentence with its times within the recording. Pausing takes effect in the state at
 * once, whatever the host does. Starts and pauses both raise the turn, which lets a waiting call
 * notice that something newer has come.
 */
import { type AsrAnswer, type AsrResult, cameraRecorderHost, onAsrResult } from '#/host/cameraRecorder';
import { t } from '#/i18n/i18n';
import { currentTimestamp, wait, within } from '#/shell/clock';
import { isIOS } from '#/shell/platform';
import type { RecorderTools } from './filming';
import { mergeAsrPartialText, shouldMergeAsrPartialSegmentReset } from './partialText';
import type { Recorder, RecorderOptions } from './recorderRecords';
import { formatHHMMSS, IOS_ASR_SESSION_SETTLE_MS, logRecorder } from './recording';

/** In ms: nothing counts while paused, so nobody waits long for a host that goes on listening. */
const STOPPING = 1000;

const platform = isIOS ? 'ios' : 'android';

/**
 * A code sent as the string '0' counts as well. A missing answer gives NaN and is no success.
 */
const isNativeAsrOk = (answer?: AsrAnswer): boolean => Number(answer?.code) === 0;

interface Ears extends RecorderTools {
  startedAt: () => number;
  onSentence: NonNullable<RecorderOptions['onEndpointResult']>;
}

type Hearing = Pick<
  Recorder,
  'initAsr' | 'startAsr' | 'stopAsr' | 'pauseAsr' | 'resumeAsr' | 'resetConversation' | 'releaseAudio'
> & { close: () => void };

/** Hears what is said, sentence by sentence. */
export function hearing({ state, show, startedAt, onSentence }: Ears): Hearing {
  let stopHearing: (() => void) | undefined;
  let sentenceBegan = 0;
  /** Counts starts and pauses: what the host answers to an older one changes nothing. */
  let turn = 0;

  function endSentence(text: string, endedAt: number): void {
    // Seconds since the recording began: with a start at 10,000 ms, a sentence from 12,500 ms
    // begins at 2.5. Without a recording the time is subtracted from itself, which gives 0.
    const second = (time: number) => Math.max(0, (time - (startedAt() || time)) / 1000);
    const [beginSec, endSec] = [second(sentenceBegan || endedAt), second(endedAt)];
    // Only after the times are worked out, because it clears when the sentence began.
    resetConversation();
    onSentence(text, { beginTime: formatHHMMSS(beginSec), endTime: formatHHMMSS(endSec), beginSec, endSec });
  }

  function resetConversation(): void {
    sentenceBegan = 0;
    show({ partialText: '' });
  }

  function hear({ text = '', isEndpoint, type, code, message = '', ts = 0 }: AsrResult): void {
    if (type && type !== 'result') {
      const error = { code: code || 'UNKNOWN', message };
      logRecorder('e', 'asr_event_error', error);
      show({ statusText: t('recorderAsrError', error) });
      return;
    }
    // The host may still tell what it heard before the pause.
    if (!state.isAsrListening) return;
    const now = ts > 0 ? ts : currentTimestamp();
    const { partialText } = state;
    // The text gathered so far goes before the endpoint's own, which only serves if there was no
    // partial result.
    if (isEndpoint) endSentence((partialText || text).trim(), now);
    else if (text) {
      sentenceBegan ||= now;
      // Where a text begins anew it is joined to the one before: '我们今天' and then '今天的活动' make
      // '我们今天的活动'. In other cases the newer text replaces the older.
      const isAnew = !isIOS && shouldMergeAsrPartialSegmentReset(partialText, text);
      show({ partialText: isAnew ? mergeAsrPartialText(partialText, text) : text });
    }
  }

  async function initAsr(): Promise<boolean> {
    if (!cameraRecorderHost()) return false;
    // Subscribes once, however often listening is started; a second subscription would hear each
    // result twice.
    stopHearing ??= onAsrResult(hear);
    show({ isAsrReady: true });
    return true;
  }

  /** Whether the host listens. */
  async function listen(own: number): Promise<boolean> {
    try {
      const answer = await cameraRecorderHost()?.resumeASR?.();
      // A pause or a newer start has come meanwhile, so this answer must not switch listening on
      // in the state.
      if (own !== turn) return false;
      if (isNativeAsrOk(answer)) {
        show({ isAsrActive: true, isAsrListening: true, statusText: t('recorderSpeak') });
        logRecorder('i', 'reactivate_asr_tap_success', { platform, tapRestarted: answer?.tapRestarted });
        return true;
      }
      const { code, message } = answer ?? {};
      logRecorder('w', 'reactivate_asr_tap_resume_fail', { platform, code, message });
    } catch (error) {
      logRecorder('w', 'reactivate_asr_tap_resume_exception', { message: String(error) });
    }
    return false;
  }

  /** What was begun of a sentence doesn't go on after the silence. */
  async function silence(change: { isAsrActive?: boolean }): Promise<boolean> {
    // Raised before anything is awaited, so that a start still waiting for the host is outdated at
    // once.
    turn += 1;
    resetConversation();
    show({ ...change, isAsrListening: false });
    try {
      await within(STOPPING, Promise.resolve(cameraRecorderHost()?.stopASR?.()));
    } catch (error) {
      logRecorder('w', 'stop_asr_fail', { message: String(error) });
    }
    // True even if the host failed to stop: its results are ignored while isAsrListening is off.
    // Only a missing host makes it false.
    return Boolean(cameraRecorderHost());
  }

  async function startAsr(): Promise<boolean> {
    turn += 1;
    const own = turn;
    return (await initAsr()) && listen(own);
  }

  async function resumeAsr(): Promise<boolean> {
    const start = startAsr();
    // startAsr has already raised the turn when it returns its promise, so this is the turn of
    // that start. Awaiting it first could pick up a later one.
    const own = turn;
    if (await start) return true;
    // Paused meanwhile, which also counts between the further steps.
    if (own !== turn || !cameraRecorderHost()) return false;
    await silence({ isAsrActive: false });
    if (isIOS) await wait(IOS_ASR_SESSION_SETTLE_MS);
    // The silence above raises the turn by one. If the start had turn 4, it must be 5 now; a
    // higher number means that another start or pause came during the waits.
    if (own + 1 !== turn) return false;
    const isBack = await startAsr();
    if (isBack) logRecorder('i', 'reactivate_asr_tap_restarted');
    return isBack;
  }

  const stopAsr = () => silence({ isAsrActive: false });

  return {
    initAsr,
    startAsr,
    stopAsr,
    // Leaves isAsrActive as it was, so close still stops the host after a pause.
    pauseAsr: () => silence({}),
    resumeAsr,
    resetConversation,
    async releaseAudio() {
      await stopAsr();
    },
    close() {
      stopHearing?.();
      // Cleared so that a later initAsr subscribes again.
      stopHearing = undefined;
      if (state.isAsrActive) void silence({ isAsrActive: false });
    },
  };
}
