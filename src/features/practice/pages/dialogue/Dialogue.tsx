/*
 * Lists the messages in a scroll view that jumps to its end whenever the content changes its
 * height, be it by a new message or by a longer text. The retry handler is passed on only if the
 * chat settings allow it; without it the entries show no button.
 */
import { useRef } from 'react';
import { ScrollView } from 'react-native';
import { makeStyles } from '#/components/styles';
import { aiSimulationChatRetryEnabled } from '../../talk/chatSettings';
import { LiveSimulationChatMessage } from './LiveSimulationChatMessage';
import type { SimulationMessage } from './messages';

interface Props {
  messages: readonly SimulationMessage[];
  retryDisabled: boolean;
  onRetry: (message: SimulationMessage) => void;
}

/** What was said, the newest at the bottom and always in sight. */
export function Dialogue({ messages, retryDisabled, onRetry }: Props) {
  const s = useStyles();
  const list = useRef<ScrollView>(null);
  return (
    <ScrollView
      ref={list}
      role="log"
      // The AI speaks by itself.
      aria-live="off"
      style={s.flex1}
      contentContainerStyle={s.content}
      showsVerticalScrollIndicator={false}
      onContentSizeChange={() => list.current?.scrollToEnd({ animated: false })}
    >
      {messages.map((item) => (
        <LiveSimulationChatMessage
          key={item.id}
          item={item}
          onRetry={aiSimulationChatRetryEnabled ? onRetry : undefined}
          retryDisabled={retryDisabled}
        />
      ))}
    </ScrollView>
  );
}

/**
 * A few messages are pushed to the bottom, since the content grows to fill the view. Once they
 * need more room than that, the view scrolls.
 */
const useStyles = makeStyles(() => ({
  content: { flexGrow: 1, justifyContent: 'flex-end', paddingHorizontal: 12, paddingBottom: 12 },
}));
