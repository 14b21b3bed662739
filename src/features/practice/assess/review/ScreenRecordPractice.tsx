/*
 * Supplies ScreenRecording with what is special to a practice: it creates the session, sends the
 * recording off through recordScreen and hands the video in. The page is pushed a second time when
 * the recording stops, then with the video in its props. After the hand-in it forgets the task,
 * tells the caller the result and goes back to the mini-app, in that order.
 */
import { useState } from 'react';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { closeRoute } from '#/shell/closePage';
import { dispatch } from '#/shell/store';
import { AI_SIMULATION_JUMP_TARGET } from '../../bridge/miniAppJump';
import { sessionKeyOf } from '../../pages/sessionKeyOf';
import { aiSimulationModeEnum } from '../../talk/enums';
import { submitIndependentPracticeWithEnqueue } from '../../talk/submitPractice';
import type { PracticeResult } from '../../talk/talkRecords';
import { backToMiniApp } from '../endItem';
import { forgetTask, recordedFor, recordScreen, type ScreenVideo } from './recordScreen';
import { ScreenRecording } from './ScreenRecording';

interface Props extends Partial<ScreenVideo> {
  scenarioCode?: string;
  /** Hears how the practice has ended; nothing of one that is left. */
  onLiveSimulationSubmitResult?: (result: PracticeResult) => void;
}

/** Steps on the phone to practise. */
export default function ScreenRecordPractice(props: Props) {
  const { scenarioCode = '', sessionKey, videoPath, durationSec = 0, onLiveSimulationSubmitResult } = props;
  const practice = { mode: aiSimulationModeEnum.PRACTICE, scenarioCode };
  // Finds a video of the same scenario that was recorded but not handed in, so reopening the
  // practice shows it again. It is read once, so forgetting the task later does not empty the
  // page.
  const [kept] = useState(() => recordedFor(practice));
  // A video from the props goes before a kept one, but only together with its session key.
  const video = sessionKey && videoPath ? { sessionKey, videoPath, durationSec } : kept;
  return (
    <ScreenRecording
      task={{
        name: 'ScreenRecordPractice',
        isExam: false,
        scenarioCode,
        video,
        async record() {
          // Has to be taken before the await: creating the session may outlast the page, and
          // recordScreen would then pull the user away from another one.
          const isStillOnTop = notePage();
          const answer = await dispatch({ type: 'AISimulationSession/createSession', payload: { scenarioCode } });
          const key = sessionKeyOf(answer, t('createSessionFailedTip'));
          if (!isStillOnTop()) return;
          const task = { ...practice, sessionKey: key, onLiveSimulationSubmitResult, autoEndDialog: {} };
          // The listener is passed on, because the page pushed here, not this one, hands in the
          // video and reports the result.
          recordScreen(task, (recorded) =>
            Actions.push({
              routeName: 'ScreenRecordPractice',
              props: { scenarioCode, onLiveSimulationSubmitResult, ...recorded },
            }),
          );
        },
        async submit({ sessionKey: key, videoPath: localVideoPath, durationSec: videoDurationSec }) {
          const recording = { sessionKey: key, localVideoPath, videoDurationSec, scenarioCode };
          const result = await submitIndependentPracticeWithEnqueue(recording);
          // Comes after the hand-in: if that rejects, nothing below it runs, and the recording is
          // still there for another try.
          void forgetTask();
          onLiveSimulationSubmitResult?.({ ...result, mode: 'practice' });
          // The mini-app was left for the recording.
          backToMiniApp('ScreenRecordPractice', AI_SIMULATION_JUMP_TARGET.practiceList);
        },
        // The page closes at once without waiting for forgetTask, which leaves the task alone if a
        // recording is being made.
        leave() {
          void forgetTask();
          closeRoute('ScreenRecordPractice');
        },
      }}
    />
  );
}
