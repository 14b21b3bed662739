/*
 * Supplies ScreenRecording with what is special to an item of a test: how its session begins, how
 * its video is handed in and how the page is left. The same page serves twice. Without a video it
 * starts the recording through recordScreen, which leaves for the home page; when the recording
 * stops, the page is pushed again with the session key and the video in its props.
 */
import { useState } from 'react';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { pickSelectedPersonaSnapshot } from '../../bridge/personaSnapshot';
import { examPersonas } from '../../pages/examPersonas';
import { sessionKeyOf } from '../../pages/sessionKeyOf';
import { aiSimulationModeEnum } from '../../talk/enums';
import type { AssessExamProps } from '../assessRecords';
import { openItemOf } from '../items';
import { recordedFor, recordScreen, type ScreenVideo } from './recordScreen';
import { ScreenRecording } from './ScreenRecording';

/** Whom the item is about: the one that was chosen, else the first of those that there are. */
function primaryPersona({ personaCode, personaName, personaList }: AssessExamProps) {
  // propsOf leaves code and name empty when there are several personas, so the list comes next.
  // The item in the store comes last, for props that name nobody, such as those pushed after a
  // recording.
  return (
    pickSelectedPersonaSnapshot({ personaCode, personaName }) ??
    examPersonas(personaList)[0] ??
    pickSelectedPersonaSnapshot(openItemOf(getStore().getState().AISimulationAssess))
  );
}

/** An item of a test that is done on the phone. */
export default function ScreenRecordExam(props: AssessExamProps & Partial<ScreenVideo>) {
  const { paperCode = '', itemCode = '', scenarioCode = '', sessionKey, videoPath, durationSec = 0 } = props;
  const item = { mode: aiSimulationModeEnum.EXAM, paperCode, itemCode, scenarioCode };
  // Read once, when the page is made. If the store drops the task later, the page still holds its
  // video and does not fall back to the start.
  const [kept] = useState(() => recordedFor(item));
  const video = sessionKey && videoPath ? { sessionKey, videoPath, durationSec } : kept;
  return (
    <ScreenRecording
      task={{
        name: 'ScreenRecordExam',
        isExam: true,
        scenarioCode,
        video,
        async record() {
          const { personaCode = '', personaName = '' } = primaryPersona(props) ?? {};
          // Noted before the request, so that somebody who has left the page meanwhile is not
          // taken to the home page by recordScreen.
          const isStillOnTop = notePage();
          const payload = { paperCode, itemCode, scenarioCode, personaCode, personaName };
          const answer = await dispatch({ type: 'AISimulationAssess/assessItemCreate', payload });
          const key = sessionKeyOf(answer, t('createAssessSessionFailedTip'));
          if (!isStillOnTop()) return;
          const persona = { personaCode, personaName };
          recordScreen({ ...item, ...persona, sessionKey: key, assessBridgeMode: true }, (recorded) =>
            Actions.push({ routeName: 'ScreenRecordExam', props: { ...item, ...recorded } }),
          );
        },
        // The path is renamed because the hand-in reads localVideoPath; the session key and the
        // length go along under their own names.
        async submit({ videoPath: localVideoPath, ...recorded }) {
          const payload = { paperCode, itemCode, localVideoPath, ...recorded };
          const answer = await dispatch({ type: 'AISimulationAssess/submitAssessItemAndEnqueue', payload });
          // ScreenRecording catches this and shows the text, or its own general one when the
          // answer brought none. The bridge session is then not completed, and the video stays on
          // the page for another try.
          if (!answer?.success) throw new Error(answer?.resCodeToMessage);
          await dispatch({ type: 'AISimulationAssess/completeAssessBridgeSession', payload: {} });
        },
        leave: () => void dispatch({ type: 'AISimulationAssess/abandonAssessBridgeFlow', payload: {} }),
      }}
    />
  );
}
