/*
 * Draws the bar in which a question is typed or spoken, with one button at its end that changes
 * its meaning. The bar keeps no state: the parent hands in the mode, the text and the handlers,
 * and gets each change back through them. `actionOf` and `voiceLabel` turn the same props into the
 * button and into the words on the area that is held.
 */
import CircleStop from 'lucide-react-native/icons/circle-stop';
import Keyboard from 'lucide-react-native/icons/keyboard';
import Mic from 'lucide-react-native/icons/mic';
import SendHorizontal from 'lucide-react-native/icons/send-horizontal';
import type { PanResponderInstance, ViewStyle } from 'react-native';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaTextInput } from '#/kit/VexaTextInput';
import { InputFrame } from './InputFrame';

interface Props {
  /** A text field; otherwise the button that listens while it is held. */
  isInputMode: boolean;
  /**
   * Typed but not yet sent. While it is empty the button offers the microphone instead of sending.
   */
  inputText: string;
  isVoiceRecording: boolean;
  /**
   * Counts only during a recording, where it decides whether the label speaks of cancelling or of
   * sending.
   */
  isCanceling: boolean;
  isAnswering: boolean;
  setInputText: (text: string) => void;
  handleSend: () => void;
  toggleInputMode: () => void;
  handleStopGeneration: () => void;
  /**
   * Its handlers are left off while an answer runs, so that no recording can begin then.
   */
  voicePanResponder: PanResponderInstance;
}

const voiceLabel = ({ isVoiceRecording, isCanceling }: Props) =>
  t(isVoiceRecording ? (isCanceling ? 'releaseCancel' : 'releaseSend') : 'holdToSpeak');

/**
 * The order of the checks matters. A running answer comes first, so the button stops it even if
 * text is already typed. Without an answer, voice mode offers the keyboard; in writing, "TV"
 * offers sending and an empty field the microphone.
 */
function actionOf(props: Props) {
  if (props.isAnswering) return { icon: CircleStop, label: t('stopAnswer'), onPress: props.handleStopGeneration };
  if (!props.isInputMode) return { icon: Keyboard, label: t('useKeyboard'), onPress: props.toggleInputMode };
  if (props.inputText) return { icon: SendHorizontal, label: t('sendQuestion'), onPress: props.handleSend };
  return { icon: Mic, label: t('useVoice'), onPress: props.toggleInputMode };
}

/** Where staff ask: by voice, or in writing. */
export function InputArea(props: Props) {
  const s = useStyles();
  const { text2 } = useColors();
  const { isInputMode, inputText, isVoiceRecording, isAnswering, setInputText, handleSend } = props;
  const { icon, label, onPress } = actionOf(props);
  // During a recording the bar only turns transparent. It has to stay mounted, because the finger
  // still rests on the view that carries the pan handlers, and taking that away would break off
  // the gesture.
  return (
    <View style={[s.bar, isVoiceRecording && s.hidden]}>
      <InputFrame />
      <View style={s.inside}>
        {isInputMode ? (
          <VexaTextInput
            autoFocus
            aria-label={t('aiInputPlaceholder')}
            placeholder={t('aiInputPlaceholder')}
            placeholderTextColor={text2}
            returnKeyType="send"
            submitBehavior="submit"
            style={s.field}
            value={inputText}
            onChangeText={setInputText}
            onSubmitEditing={handleSend}
          />
        ) : (
          <View
            role="button"
            aria-disabled={isAnswering}
            style={[s.voice, held]}
            {...(!isAnswering && props.voicePanResponder.panHandlers)}
          >
            <Text style={[s.fontTitle16, s.fontMedium, isAnswering && s.off]}>{voiceLabel(props)}</Text>
          </View>
        )}
        <KivTouchableOpacity aria-label={label} isNeedTimeOut={false} style={s.action} onPress={onPress}>
          <Picture source={icon} size={24} />
        </KivTouchableOpacity>
      </View>
    </View>
  );
}

/** A browser would scroll, or mark the words. */
const held = { touchAction: 'none', userSelect: 'none' } as ViewStyle;

/**
 * The inner box leaves 1.5 of the frame free on each side, and its radius is 8 - 1.5 = 6.5, so
 * both curves run parallel. The 48 of padding at the left of `voice` balances the button's width
 * of 48, which centres the label in the whole bar.
 */
const useStyles = makeStyles((c) => ({
  bar: { height: 48, borderRadius: 8, overflow: 'hidden' },
  hidden: { opacity: 0 },
  inside: { flex: 1, flexDirection: 'row', margin: 1.5, borderRadius: 6.5, backgroundColor: c.card },
  field: { flex: 1, minWidth: 0, paddingHorizontal: 12, fontSize: 16, color: c.text },
  voice: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingLeft: 48 },
  off: { color: c.off },
  action: { width: 48, alignItems: 'center', justifyContent: 'center' },
}));
