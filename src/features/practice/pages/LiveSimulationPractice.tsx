/*
 * Runs the shared talk page as a free practice. Its `Ending` creates the session through the
 * session model, submits the recording and reports the result to whoever opened the page. Unlike
 * an exam it explains each automatic end in a dialog.
 */
import { t } from '#/i18n/i18n';
import { useClosePage } from '#/shell/closePage';
import { dispatch } from '#/shell/store';
import { submitIndependentPracticeWithEnqueue } from '../talk/submitPractice';
import type { PracticeResult } from '../talk/talkRecords';
import type { Ending } from './ending';
import { LiveSimulation } from './LiveSimulation';
import { showAutoEndSimulationDialog } from './panels/autoEndDialog';
import { sessionKeyOf } from './sessionKeyOf';
import type { AutoEnd } from './useLiveSimulationFlow';

interface Props {
  scenarioCode?: string;
  totalScenes?: number;
  sceneIndex?: number;
  /** Hears how the practice has ended; nothing of one that is left. */
  onLiveSimulationSubmitResult?: (result: PracticeResult) => void;
}

/**
 * What is neither silence nor an interruption is an end by the AI. If that brings a reason, the
 * reason is put into a sentence; if it is empty or missing, a general text is used.
 */
function reasonOf(end: AutoEnd): string {
  if (end.by === 'silence') return t('autoEndReasonAsrIdleTimeout');
  if (end.by === 'interruption') return t('autoEndReasonRecordInterrupted');
  return end.endReason ? t('autoEndReasonPrefix', { reason: end.endReason }) : t('autoEndReasonAiFinished');
}

/** A sales talk to practise, as often as one likes. */
export default function LiveSimulationPractice({ scenarioCode = '', onLiveSimulationSubmitResult: report }: Props) {
  const close = useClosePage();
  const ending: Ending = {
    name: 'LiveSimulationPractice',
    isExam: false,
    scenarioCode,
    personas: [],
    async createSession(persona) {
      // Without a persona the field is left out altogether, not sent empty.
      const payload = { scenarioCode, ...(persona && { personaCode: persona.personaCode }) };
      const answer = await dispatch({ type: 'AISimulationSession/createSession', payload });
      return sessionKeyOf(answer, t('createSessionFailedTip'));
    },
    // The returned function reports first and then closes. If the submission fails, it is never
    // made, so nothing is reported and the page stays open for the caller to deal with.
    async submit({ sessionKey, localVideoPath, durationSec }) {
      const recording = { sessionKey, localVideoPath, videoDurationSec: durationSec, scenarioCode };
      const result = await submitIndependentPracticeWithEnqueue(recording);
      return () => {
        report?.({ ...result, mode: 'practice' });
        close();
      };
    },
    // A refused practice is reported as a failure before the page closes, so the opener learns the
    // reason.
    refuse(reason, resCodeToMessage) {
      report?.({ success: false, reason, resCodeToMessage });
      close();
    },
    leave: close,
    tellEnd: (end) => showAutoEndSimulationDialog({ reason: reasonOf(end) }),
  };
  return <LiveSimulation ending={ending} />;
}
