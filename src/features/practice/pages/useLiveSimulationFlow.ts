import { useFocusEffect } from '@react-navigation/native';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import type { CameraRecorderHandle } from '#/host/cameraRecorder';
import { t } from '#/i18n/i18n';
import { notePage } from '#/shell/Actions';
import { wait } from '#/shell/clock';
import { KivLog } from '#/shell/log';
import { useAlone } from '#/shell/useAlone';
import { useSteady } from '#/shell/useSteady';
import type { Recorder } from '../camera/recorderRecords';
import { createKivTtsStream } from '../camera/ttsStream';
import { useRecorderAsr } from '../camera/useRecorderAsr';
import { beginTalk, type Talk } from '../talk/talk';
import { type Conversation, createConversation, type Turn } from './dialogue/conversation';
import { pauseAsrSafely } from './dialogue/listening';
import type { SimulationMessage } from './dialogue/messages';
import { useSilence } from './useSilence';

/** In ms. */
const VIDEO_PATH_WAIT_MS = 12000;
const BEFORE_SECOND_STOP = 120;

type Phase = 'ready' | 'starting' | 'recording' | 'stopping' | 'recorded';

/** Why a talk has ended without a press. */
export type AutoEnd = { by: 'ai'; endReason: string } | { by: 'silence' } | { by: 'interruption' };

interface Options {
  /** Of the page, in the log. */
  name: string;
  ensureCameraReady: (recorder: Recorder) => Promise<boolean>;
  /** Gives the key of a new session, or fails with a text for the staff member. */
  createSession: () => Promise<string>;
  endsInSilence: boolean;
  onAutoEnd: (end: AutoEnd) => void;
}

export interface LiveSimulationFlow {
  cameraView: RefObject<CameraRecorderHandle | null>;
  recorder: Recorder;
  phase: Phase;
  turn: Turn;
  messages: readonly SimulationMessage[];
  isUserCanSpeak: boolean;
  startOrStop: () => Promise<void>;
  retry: (message: SimulationMessage) => void;
  /** The talk with its video, which may still be on its way. Fails with a text when none comes. */
  takeRecording: () => Promise<Talk>;
  /** Forgets what was recorded. */
  reset: () => void;
  /** Ends everything, for a page that closes. */
  abandon: () => void;
}

/** A talk on camera, from the press on "record" until its video is there. Each start begins another talk. */
export function useLiveSimulationFlow(options: Options): LiveSimulationFlow {
  const cameraView = useRef<CameraRecorderHandle>(null);
  const [phase, setPhase] = useState<Phase>('ready');
  const [turn, setTurn] = useState<Turn>('staff');
  const [messages, setMessages] = useState<readonly SimulationMessage[]>([]);
  const [speech] = useState(() => createKivTtsStream({}));
  const talk = useRef<Talk>(undefined);
  const conversation = useRef<Conversation>(undefined);
  const run = useAlone();
  const recorder = useRecorderAsr(cameraView, {
    onEndpointResult: (text, { beginTime, endTime }) => conversation.current?.hear({ text, beginTime, endTime }),
  });

  function endTalk(): void {
    talk.current?.stop();
    void speech.stop();
    setTurn('staff');
  }

  async function start(): Promise<void> {
    setPhase('starting');
    endTalk();
    recorder.resetRecordState();
    setMessages([]);
    const current = beginTalk();
    talk.current = current;
    try {
      if (!(await options.ensureCameraReady(recorder))) throw new Error(t('cameraInitializingTip'));
      if (!current.isStopped()) current.sessionKey = await options.createSession();
      if (!current.isStopped() && !(await recorder.startRecordFlow(current))) {
        recorder.markCameraNotReady();
        throw new Error(t('liveSimulationRecordStartFailedTip'));
      }
    } catch (error) {
      const message = error instanceof Error ? error.message : '';
      KivLog.e(`${options.name}/startOrStop_opening`, message);
      if (!current.isStopped()) toast(message || t('openingSessionInitFailedTip'));
      return setPhase('ready');
    }
    if (current.isStopped()) {
      await recorder.stopRecordFlow();
      return setPhase('ready');
    }
    setPhase('recording');
    const onEnd = (endReason: string) => void endByItself({ by: 'ai', endReason });
    conversation.current = createConversation({ talk: current, recorder, speech, setMessages, onTurn: setTurn, onEnd });
    void conversation.current.open();
  }

  /** False while the camera films on. */
  async function stop(): Promise<boolean> {
    setPhase('stopping');
    endTalk();
    if (recorder.isAsrActive) void pauseAsrSafely(recorder);
    let hasStopped = await recorder.stopRecordFlow();
    if (!hasStopped) {
      await wait(BEFORE_SECOND_STOP);
      hasStopped = await recorder.stopRecordFlow();
    }
    if (!hasStopped) {
      KivLog.e(`${options.name}/stopRecord`, 'the camera films on');
      toast(t('stopRecordFailedRetryTip'));
    }
    setPhase(hasStopped ? 'recorded' : 'recording');
    return hasStopped;
  }

  const endByItself = useSteady((end: AutoEnd) =>
    run(async () => {
      if (phase !== 'recording') return;
      const isStillOnTop = notePage();
      await stop();
      if (isStillOnTop()) options.onAutoEnd(end);
    }),
  );

  // A call came in, or the camera was taken away: nobody talks on unseen.
  const isCutOff = phase === 'recording' && !recorder.isRecording;
  useEffect(() => {
    if (!isCutOff) return;
    // The next start makes the camera's view anew.
    recorder.markCameraNotReady();
    void endByItself({ by: 'interruption' });
  }, [isCutOff, recorder, endByItself]);

  const isUserCanSpeak = phase === 'recording' && turn === 'staff' && recorder.isAsrListening;
  useSilence(options.endsInSilence && isUserCanSpeak ? recorder.partialText : undefined, () =>
    endByItself({ by: 'silence' }),
  );

  const abandon = useSteady(() => {
    if (phase === 'recording') void run(stop);
    else endTalk();
  });
  // Nobody is filmed behind another page.
  useFocusEffect(useSteady(() => abandon));

  return {
    cameraView,
    recorder,
    phase,
    turn,
    messages,
    isUserCanSpeak,
    startOrStop: () => run(phase === 'recording' ? stop : start),
    retry: (message) => void conversation.current?.retry(message),
    async takeRecording() {
      const recorded = talk.current;
      const localVideoPath = await recorder.waitForVideoPath(VIDEO_PATH_WAIT_MS);
      if (!recorded || !localVideoPath) throw new Error(t('videoPathEmptyTip'));
      return Object.assign(recorded, { localVideoPath, durationSec: recorder.durationSec });
    },
    reset() {
      setMessages([]);
      setPhase('ready');
      // Nobody begins before a black picture, after the camera was taken away.
      void options.ensureCameraReady(recorder);
    },
    abandon,
  };
}
