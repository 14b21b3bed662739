import { useEffect, useState } from 'react';
import { PanResponder, type PanResponderInstance } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { useSteady } from '#/shell/useSteady';
import { handleInitialize, talkButton } from './pushToTalk';

/** A finger that has slid up by more than this forgets what was said. */
const CANCELING = 100;

interface Voice {
  isVoiceRecording: boolean;
  /** Letting go would forget what was said. */
  isCanceling: boolean;
  voicePanResponder: PanResponderInstance;
  /** The microphone was refused, and the user hasn't answered to that yet. */
  isRefused: boolean;
  forgetRefusal: () => void;
}

/** The button that listens while it is held. */
export function useVoice(ask: (question: string) => void): Voice {
  const [isVoiceRecording, setVoiceRecording] = useState(false);
  const [isCanceling, setCanceling] = useState(false);
  const [isRefused, setRefused] = useState(false);
  const onSaid = useSteady(ask);
  const [button] = useState(() =>
    talkButton({
      onSaid,
      onRecording(isRecording) {
        setVoiceRecording(isRecording);
        setCanceling(false);
      },
      onFailed: (reason) => toast(t(reason)),
      onRefused: () => setRefused(true),
    }),
  );
  useEffect(() => button.enter(), [button]);
  useEffect(() => {
    // Whoever presses the button later tries again, and hears of it.
    handleInitialize().catch(() => {});
  }, []);
  const [voicePanResponder] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => void button.press(),
      onPanResponderMove: (_, { dy }) => setCanceling(dy < -CANCELING),
      onPanResponderRelease: (_, { dy }) => button.release(dy >= -CANCELING),
      onPanResponderTerminate: () => button.release(false),
    }),
  );
  return { isVoiceRecording, isCanceling, voicePanResponder, isRefused, forgetRefusal: () => setRefused(false) };
}
