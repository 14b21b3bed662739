import { useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { wait } from '#/shell/clock';
import { KivLog } from '#/shell/log';
import { useAlone } from '#/shell/useAlone';
import { useIsClosed } from '#/shell/useRouteClosed';
import type { Talk } from '../talk/talk';
import type { Persona } from '../talk/talkRecords';
import type { Ending } from './ending';
import type { SubmitOverlay } from './panels/AssessItemSubmitOverlay';
import type { LiveSimulationFlow } from './useLiveSimulationFlow';

/** In ms: long enough to read that it is done. */
const SUCCESS = 800;

interface Submit {
  submit: () => Promise<void>;
  /** Covers the page until it has closed. */
  overlay?: SubmitOverlay;
}

/** Hands in what was recorded and closes the page. After a failure it can be tried again. */
export function useSubmit(
  { takeRecording, reset, recorder }: LiveSimulationFlow,
  ending: Ending,
  persona?: Persona,
): Submit {
  const [isSubmitting, setSubmitting] = useState(false);
  const [isDone, setDone] = useState(false);
  const run = useAlone();
  const isClosed = useIsClosed();

  async function submit(): Promise<void> {
    setSubmitting(true);
    let talk: Talk | undefined;
    try {
      talk = await takeRecording();
      // Signed out meanwhile: nothing goes out under the next login.
      if (isClosed.current) return;
      const finish = await ending.submit(talk, persona);
      void recorder.releaseAudio();
      setDone(true);
      await wait(SUCCESS);
      finish();
    } catch (error) {
      if (isClosed.current) return;
      const message = error instanceof Error ? error.message : '';
      const { sessionKey, durationSec } = talk ?? {};
      const event = ending.isExam ? 'submitAssessBridge_failed' : 'submitPractice_failed';
      KivLog.e(
        `${ending.name}/${event}`,
        JSON.stringify({ message, sessionKey, durationSec, hasVideo: Boolean(talk) }),
      );
      toast(message || t('submitFailedRetryTip'));
      setSubmitting(false);
      // An exam has no other way to another recording.
      if (ending.isExam && !talk) reset();
    }
  }

  const overlay: SubmitOverlay = isDone
    ? { phase: 'success' }
    : { phase: 'submitting', title: t('practiceSubmitProgressTitle'), subtitle: t('submitProgressSubtitle') };
  return { submit: () => run(submit), overlay: isSubmitting ? overlay : undefined };
}
