/*
 * Draws one chat message as a bubble, with its text, a spinner or a note that the answer was
 * stopped. The text comes from useShownText, while the message's own flags decide what stands in
 * for it when it is empty. Jumps from the text go to jumpToPage together with onClose, and the
 * thumbs appear once the message is finished.
 */
import { memo } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { AnswerOpinion, ChatMessage } from '../chat/messages';
import type { CommandHandlers } from './AnswerCommand';
import { AnswerFeedback } from './AnswerFeedback';
import { jumpToPage } from './jumps';
import { MarkdownText } from './MarkdownText';
import { useShownText } from './useShownText';

/**
 * The bubble is memoized and compares props by reference, so onFeedback and the handlers should
 * keep their identity between renders, or old bubbles are drawn again while a new answer grows.
 */
interface Props extends CommandHandlers {
  message: ChatMessage;
  onFeedback: (id: string, state: AnswerOpinion) => void;
}

/** One message of the chat: a question on the right, an answer on the left. */
export const AssistantMessageBubble = memo(function AssistantMessageBubble({
  message,
  onFeedback,
  ...handlers
}: Props) {
  const s = useStyles();
  const c = useColors();
  const text = useShownText(message);
  const isQuestion = message.type === 'user';
  // Looks at the content and not at the shown text: if content has come but nothing of it is shown
  // yet, the spinner stays.
  const isStopped = !message.isThinking && !message.content;
  return (
    <View style={[s.bubble, isQuestion ? s.question : s.answer]}>
      {text ? (
        <MarkdownText
          text={text}
          isLight={isQuestion}
          onJump={(jump) => jumpToPage(jump, handlers.onClose)}
          {...handlers}
        />
      ) : isStopped ? (
        <Text style={s.fontSubtitle14}>{t('answerStopped')}</Text>
      ) : (
        <View style={s.thinking}>
          <ActivityIndicator color={c.text3} />
          <Text style={s.fontSubtitle14}>{t('assistantThinking')}</Text>
        </View>
      )}
      {message.finished && <AnswerFeedback message={message} onFeedback={onFeedback} />}
    </View>
  );
});

/**
 * In the style array answer comes after bubble, so its vertical padding of 8 replaces the 4.
 */
const useStyles = makeStyles((c) => ({
  bubble: { maxWidth: '100%', paddingHorizontal: 12, paddingVertical: 4, borderRadius: 12 },
  question: { alignSelf: 'flex-end', marginLeft: 48, backgroundColor: c.ink },
  answer: { alignSelf: 'flex-start', paddingVertical: 8, backgroundColor: c.card },
  thinking: { flexDirection: 'row', alignItems: 'center', gap: 8 },
}));
