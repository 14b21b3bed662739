/*
 * Runs the shared talk page as one item of an exam. It turns the page's props into an `Ending`
 * whose methods dispatch to the assess model: one creates the item's session, one queues the
 * recording, and the others complete or abandon the flow. Both of these last ways pass through
 * `end`, which first looks at which item the store holds as open.
 */
import { toast } from '#/components/dialog/KivToast';
import { whyFailed } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { useClosePage } from '#/shell/closePage';
import { dispatch, getStore } from '#/shell/store';
import type { AssessExamProps } from '../assess/assessRecords';
import { codesOf } from '../assess/items';
import type { Ending } from './ending';
import { examPersonas } from './examPersonas';
import { LiveSimulation } from './LiveSimulation';
import { sessionKeyOf } from './sessionKeyOf';

/** An item of an exam that is answered by a sales talk. What comes of it goes back to the page that has opened it. */
export default function LiveSimulationExam({
  paperCode = '',
  itemCode = '',
  scenarioCode = '',
  personaList,
}: AssessExamProps) {
  const closePage = useClosePage();
  /** An item that was opened above this one goes on: whoever has opened this one has heard of its end already. */
  function end(tell: () => unknown): void {
    const open = codesOf(getStore().getState().AISimulationAssess);
    // With item A on this page and B in the store, only the page closes. With A of the same paper,
    // or no item at all, `tell` runs.
    const isOther = open.itemCode !== '' && (open.itemCode !== itemCode || open.paperCode !== paperCode);
    if (isOther) closePage();
    else void tell();
  }
  // Serves as `refuse`, where a reason is given, and as `leave`, where it may be missing.
  const abandon = (reason?: string) =>
    end(() => dispatch({ type: 'AISimulationAssess/abandonAssessBridgeFlow', payload: { reason } }));
  const ending: Ending = {
    name: 'LiveSimulationExam',
    isExam: true,
    scenarioCode,
    personas: examPersonas(personaList),
    async createSession(persona) {
      // Spreading undefined adds nothing, so without a persona both fields are sent as empty
      // strings.
      const { personaCode, personaName } = { personaCode: '', personaName: '', ...persona };
      const payload = { paperCode, itemCode, scenarioCode, personaCode, personaName };
      const answer = await dispatch({ type: 'AISimulationAssess/assessItemCreate', payload });
      return sessionKeyOf(answer, t('createAssessSessionFailedTip'));
    },
    // Resolves to a function instead of telling the opener at once, so the caller chooses when the
    // page ends.
    async submit({ sessionKey, localVideoPath, durationSec }, selectedPersona) {
      // A duration of 0 is sent as 1, while 42 stays 42.
      const payload = { paperCode, itemCode, sessionKey, localVideoPath, durationSec: Math.max(1, durationSec) };
      const answer = await dispatch({ type: 'AISimulationAssess/submitAssessItemAndEnqueue', payload });
      if (!answer?.success) throw new Error(whyFailed(answer, 'submitFailedTip'));
      return () =>
        end(() => dispatch({ type: 'AISimulationAssess/completeAssessBridgeSession', payload: { selectedPersona } }));
    },
    refuse: abandon,
    leave: abandon,
    tellEnd(end) {
      if (end.by === 'interruption') toast(t('autoEndReasonRecordInterrupted'));
    },
  };
  return <LiveSimulation ending={ending} />;
}
