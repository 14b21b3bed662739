import { checkAndRequestPermission } from '#/components/dialog/permissionDialog';
import { KivSherpaNcnn } from '#/host/KivSherpaNcnn';
import { PermissionEnum } from '#/host/permission';
import { KivLog } from '#/shell/log';
import { isIOS } from '#/shell/platform';
import { dispatch, getStore } from '#/shell/store';

/** The recogniser's last words may take so long. */
const LAST_WORDS = 500;

let preparing: Promise<void> | undefined;

/** Prepares the speech recognition, once in a run of the application. */
export async function handleInitialize(): Promise<void> {
  if (getStore().getState().MirekMiniApp.isKivSherpaNcnnInitSDK) return;
  preparing ??= initialize().finally(() => {
    preparing = undefined;
  });
  await preparing;
}

async function initialize(): Promise<void> {
  try {
    await KivSherpaNcnn.initialize();
    dispatch({ type: 'MirekMiniApp/setIsKivSherpaNcnnInitSDK', isKivSherpaNcnnInitSDK: true });
  } catch (error) {
    KivLog.e(`初始化失败: ${messageOf(error)}`);
    throw error;
  }
}

const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

interface TalkButton {
  press: () => Promise<void>;
  /** The finger is up, or was taken away: what was said is sent, or forgotten. */
  release: (send: boolean) => void;
  /** Begins to listen. Answers how to end whatever runs, without a word. */
  enter: () => () => void;
}

interface Listeners {
  onRecording: (isRecording: boolean) => void;
  onSaid: (question: string) => void;
  /** Nothing was understood, or the recogniser doesn't work. */
  onFailed: (reason: 'speechNotHeard' | 'speechUnavailable') => void;
  onRefused: () => void;
}

/** One press on the button, with what was said during it. */
interface Press {
  isHeld: boolean;
  isRecording: boolean;
  transcript: string;
}

/** What lies between a finger on the button and a question. */
export function talkButton({ onRecording, onSaid, onFailed, onRefused }: Listeners): TalkButton {
  let press: Press | undefined;
  let stopTimer: ReturnType<typeof setTimeout> | undefined;
  let before: Promise<unknown> = Promise.resolve();

  async function handleStartRecording(started: Press): Promise<void> {
    try {
      await handleInitialize();
      if (!started.isHeld) return;
      await KivSherpaNcnn.startRecording();
      started.isRecording = true;
      if (started.isHeld) onRecording(true);
      // The finger was up before the microphone was open.
      else await stop(started, false);
    } catch (error) {
      KivLog.e(`开始录音失败: ${messageOf(error)}`);
      if (press === started) onFailed('speechUnavailable');
    }
  }

  async function stop(stopped: Press, send: boolean): Promise<void> {
    stopped.isRecording = false;
    try {
      if (isIOS) await KivSherpaNcnn.resetRecording();
      await KivSherpaNcnn.stopRecording();
    } catch (error) {
      KivLog.e(`停止录音失败: ${messageOf(error)}`);
    }
    // Whoever presses again meanwhile says it anew.
    if (!send || press !== stopped) return;
    const question = stopped.transcript.trim();
    if (question) onSaid(question);
    else onFailed('speechNotHeard');
  }

  function release(send: boolean): void {
    const released = press;
    if (!released?.isHeld) return;
    released.isHeld = false;
    onRecording(false);
    if (!released.isRecording) return;
    if (send) stopTimer = setTimeout(() => void stop(released, true), LAST_WORDS);
    else void stop(released, false);
  }

  return {
    async press() {
      // The microphone is still open for the last words: whoever holds again so soon goes on with the same question.
      if (press?.isRecording) {
        clearTimeout(stopTimer);
        press.isHeld = true;
        return onRecording(true);
      }
      const begun: Press = { isHeld: true, isRecording: false, transcript: '' };
      press = begun;
      const permission = PermissionEnum.RECORD_AUDIO;
      const isGranted = await checkAndRequestPermission({ permission, isCustomPermissDialog: true }).catch(() => false);
      if (!begun.isHeld) return;
      if (!isGranted) return onRefused();
      // The microphone may still open and close for the press before.
      before = before.then(() => handleStartRecording(begun));
      await before;
    },
    release,
    enter() {
      const stopHearing = KivSherpaNcnn.onTranscript((text) => {
        if (press) press.transcript = text;
      });
      return () => {
        stopHearing();
        clearTimeout(stopTimer);
        const left = press;
        press = undefined;
        if (!left) return;
        left.isHeld = false;
        if (left.isRecording) void stop(left, false);
      };
    },
  };
}
