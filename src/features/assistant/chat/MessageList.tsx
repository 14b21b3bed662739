/*
 * Shows the talk in a scroll view and decides when to jump to its end. `look` notes in a ref where
 * the reader is, and `scrollToEnd` uses that note whenever the view or its content changes its
 * size. With no messages a welcome stands in their place.
 */
import { useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { AssistantMessageBubble } from '../answers/AssistantMessageBubble';
import { AssistantFace } from '../entry/AssistantFace';
import type { ShareData } from './cards/cardRecords';
import type { AnswerOpinion, ChatMessage } from './messages';

/** So near to its end the list follows what is added. */
const NEAR = 40;

interface Props {
  messages: readonly ChatMessage[];
  onClose: () => void;
  onShare: (data: ShareData) => void;
  onFeedback: (id: string, state: AnswerOpinion) => void;
}

/** The talk, whose end stays in view while it grows; who scrolls up to read is left in peace until they ask again. */
export function MessageList({ messages, ...handlers }: Props) {
  const s = useStyles();
  const list = useRef<ScrollView>(null);
  // A ref, since it changes with the scroll events and nothing drawn depends on it. `count` is the
  // number of messages at the last call of `scrollToEnd`.
  const place = useRef({ y: 0, isAtEnd: true, count: 0 });
  const look = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const { y } = contentOffset;
    // With content of 1000, a view of 600 and `y` at 370, 30 are left, less than 40, so the list
    // follows. Further away only a move upwards ends this: content that grows also widens the
    // distance, but leaves `y` as it was.
    if (contentSize.height - y - layoutMeasurement.height < NEAR) place.current.isAtEnd = true;
    else if (y < place.current.y) place.current.isAtEnd = false;
    place.current.y = y;
  };
  // Called once a new size is known; straight after a render the list would still scroll to its
  // old end.
  const scrollToEnd = () => {
    // Another message brings even a reader who scrolled up to the end, while one that merely grows
    // does not.
    const isNew = messages.length !== place.current.count;
    place.current.count = messages.length;
    if (isNew || place.current.isAtEnd) list.current?.scrollToEnd({ animated: false });
  };
  return (
    <ScrollView
      ref={list}
      style={s.flex1}
      contentContainerStyle={s.content}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onScroll={look}
      onLayout={scrollToEnd}
      onContentSizeChange={scrollToEnd}
    >
      <View role="log" style={s.column}>
        {messages.length === 0 && <Welcome />}
        {messages.map((message) => (
          <AssistantMessageBubble key={message.id} message={message} {...handlers} />
        ))}
      </View>
    </ScrollView>
  );
}

/** Stands in the chat before the first question. */
function Welcome() {
  const s = useStyles();
  return (
    <View style={s.welcome}>
      <AssistantFace size={64} />
      <Text style={[s.fontTitle18, s.fontMedium]}>{t('assistantWelcome')}</Text>
      <Text style={[s.fontSubtitle14, s.textCenter]}>{t('assistantWelcomeHint')}</Text>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  welcome: { alignItems: 'center', gap: 8, paddingTop: 96 },
  content: { flexGrow: 1, padding: 12 },
  column: { width: '100%', maxWidth: 560, alignSelf: 'center', gap: 12 },
}));
