/*
 * Fills the screen with the chat and ties its parts together. A conversation object holds the
 * messages and whether an answer is running; the component subscribes to it and hands its state
 * down to the list, the suggestions and the input bar. Typed, spoken and suggested questions all
 * go to `startAiChat`. The component itself keeps only what its controls need, such as the input
 * mode, the typed text and the product being shared.
 */
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { KeyboardAvoidingView, StatusBar, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { KivDialog } from '#/components/dialog/KivDialog';
import { closeIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { KivMainUtil, SoftInputModeEnum } from '#/host/KivMainUtil';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { useColorTheme } from '#/kit/theme';
import { useFocusTrap } from '#/kit/useFocusTrap';
import { Global } from '#/shell/Global';
import { isIOS } from '#/shell/platform';
import { useSelect } from '#/shell/store';
import { useBackKey } from '#/shell/useBackKey';
import { useSteady } from '#/shell/useSteady';
import type { ShareData } from './cards/cardRecords';
import { beginConversation } from './conversation';
import { InputArea } from './InputArea';
import { MessageList } from './MessageList';
import { pageBelow } from './pageContext';
import { suggestedQuestions } from './questions';
import { SharePopup } from './SharePopup';
import { Suggestions } from './Suggestions';
import { useVoice } from './useVoice';
import { VoicePanel } from './VoicePanel';

/** The keyboard makes the chat lower, instead of pushing it out of the screen. */
function useRoomForKeyboard(): void {
  useEffect(() => {
    KivMainUtil.setSoftInputMode(SoftInputModeEnum.ADJUST_RESIZE);
    KivMainUtil.setKeyboardManagerEnable(false);
    // These settings outlive the component, so without the clean-up the pages below would keep the
    // chat's keyboard behaviour. It sets fixed values, not those found before, and so relies on
    // the other pages using ADJUST_PAN with the keyboard manager on.
    return () => {
      KivMainUtil.setSoftInputMode(SoftInputModeEnum.ADJUST_PAN);
      KivMainUtil.setKeyboardManagerEnable(true);
    };
  }, []);
}

/** The assistant's chat over the page that staff work on, whose questions it suggests. */
export function SmartAssistantMask({ onClose }: { onClose: () => void }) {
  const s = useStyles();
  const layer = useRef<View>(null);
  const isDark = useColorTheme() === 'dark';
  const { statusBarHeight, bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  // Read once, on mounting, so that the conversation and the suggestions keep to the same page
  // through all later renders.
  const [page] = useState(pageBelow);
  // The function form matters: a plain call would begin another conversation with each render.
  const [conversation] = useState(() => beginConversation(page));
  // Both functions are passed without their object, so they must work without `this`. `read` has
  // to return the same object until something changes, or React would render without end.
  const { messages, isAnswering } = useSyncExternalStore(conversation.subscribe, conversation.read);
  const { startAiChat, handleStopGeneration, judge } = conversation;
  const [isInputMode, setInputMode] = useState(false);
  const [inputText, setInputText] = useState('');
  // Set by a product in the list. Its presence alone opens the popup, and clearing it closes the
  // popup.
  const [shared, setShared] = useState<ShareData>();
  // Speech does not pass through `handleSend` and its check for a running answer; the input bar
  // withholds the pan handlers during an answer instead.
  const voice = useVoice(startAiChat);
  const close = useSteady(onClose);

  useFocusTrap(layer);
  useRoomForKeyboard();
  // Returning true marks the press as handled, by React Native's convention for the back key, so
  // that it does not also leave the page below.
  useBackKey(() => {
    close();
    return true;
  });
  // Nothing runs on mounting: the effect returns `handleStopGeneration` as its clean-up. A running
  // answer thus ends with the chat, whichever way it is closed.
  useEffect(() => handleStopGeneration, [handleStopGeneration]);

  // The keyboard's send key gets here even while the button shows "stop", so a running answer is
  // checked for again, and the text then stays in the field. " TV " is sent as "TV"; spaces alone
  // send nothing.
  const handleSend = () => {
    const question = inputText.trim();
    if (!question || isAnswering) return;
    setInputText('');
    startAiChat(question);
  };
  return (
    <View ref={layer} role="dialog" aria-modal aria-label={t('assistantName')} tabIndex={-1} style={s.layer}>
      <StatusBar barStyle={isDark ? 'light-content' : 'dark-content'} />
      <KeyboardAvoidingView behavior="padding" enabled={isIOS} style={s.flex1}>
        <View style={[s.head, { paddingTop: statusBarHeight }]}>
          <Text role="heading" style={s.title}>
            {t('assistantName')}
          </Text>
          <KivTouchableOpacity aria-label={t('close')} isNeedTimeOut={false} style={s.close} onPress={close}>
            <Picture source={closeIcon} />
          </KivTouchableOpacity>
        </View>
        <MessageList messages={messages} onClose={close} onShare={setShared} onFeedback={judge} />
        <View style={[s.foot, { paddingBottom: bottomBarHeight }]}>
          <Suggestions
            questions={suggestedQuestions(Global.identityInfo.currTenant, page)}
            disabled={isAnswering}
            onAsk={startAiChat}
          />
          <View style={s.input}>
            <InputArea
              isInputMode={isInputMode}
              inputText={inputText}
              isVoiceRecording={voice.isVoiceRecording}
              isCanceling={voice.isCanceling}
              isAnswering={isAnswering}
              setInputText={setInputText}
              handleSend={handleSend}
              toggleInputMode={() => setInputMode(!isInputMode)}
              handleStopGeneration={handleStopGeneration}
              voicePanResponder={voice.voicePanResponder}
            />
          </View>
          {voice.isVoiceRecording && <VoicePanel isCanceling={voice.isCanceling} />}
        </View>
      </KeyboardAvoidingView>
      <SharePopup data={shared} onClose={() => setShared(undefined)} />
      <KivDialog
        show={voice.isRefused}
        titleText={t('permissionNotEnabled')}
        contentText={t('microphoneNeeded')}
        cancelText={t('cancel')}
        confirmText={t('goToSettings')}
        onClose={voice.forgetRefusal}
        onConfirm={() => {
          // The refusal is forgotten first, so that the dialog is gone when staff come back from
          // the settings.
          voice.forgetRefusal();
          void KivNativeUtil.openAppSetting();
        }}
      />
    </View>
  );
}

/**
 * The foot's 584 is the 560 of the message column plus a margin of 12 on both sides, so the input
 * bar lines up with the messages on wide screens. `close` is as high as the title's line, 44, and
 * sits at the bottom of the head, so the padding for the status bar does not part them.
 */
const useStyles = makeStyles((c) => ({
  layer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: c.page },
  head: { backgroundColor: c.card },
  title: { fontSize: 18, lineHeight: 44, fontWeight: '500', textAlign: 'center', color: c.text },
  close: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 48,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  foot: { width: '100%', maxWidth: 584, alignSelf: 'center' },
  input: { margin: 12 },
}));
