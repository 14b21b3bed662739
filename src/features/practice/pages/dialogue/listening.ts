import { wait } from '#/shell/clock';
import { KivLog } from '#/shell/log';
import { isIOS } from '#/shell/platform';
import type { Recorder } from '../../camera/recorderRecords';

/** In ms: an iPhone's loudspeaker has to fall silent first. */
const SETTLING = 200;

const log = (event: string, data: object, level: 'i' | 'w' = 'i') =>
  KivLog[level](`sessionFlowHelpers/${event}`, JSON.stringify(data));

/** A recorder that fails to listen ends no turn. */
async function attempt(recorder: Recorder, step: 'pauseAsr' | 'stopAsr' | 'resumeAsr' | 'startAsr' | 'initAsr') {
  try {
    return await recorder[step]();
  } catch (error) {
    log(step, { message: String(error) }, 'w');
    return false;
  }
}

/** Nobody listens while the AI speaks, or it would hear itself. */
export async function pauseAsrSafely(recorder: Recorder): Promise<void> {
  const paused = (await attempt(recorder, 'pauseAsr')) || (!isIOS && (await attempt(recorder, 'stopAsr')));
  log('pause_asr_done', { paused });
}

/** The talk may be stopped at any moment, and nobody listens after that. */
export async function resumeAsrSafely(recorder: Recorder, isStopped: () => boolean): Promise<void> {
  const step = async (name: 'resumeAsr' | 'startAsr') => !isStopped() && attempt(recorder, name);
  recorder.resetConversation();
  if (isIOS) await wait(SETTLING);
  const resumed = (await step('resumeAsr')) || (await step('startAsr'));
  log('resume_asr_done', { resumed, isAsrListening: recorder.isAsrListening });
}

/** Gets everything ready for the first sentence, while the AI still has the word. */
export async function warmUpAsr(recorder: Recorder): Promise<void> {
  await attempt(recorder, 'initAsr');
}
