/*
 * Draws one message by its role and variant. The staff member's words stand at the right beside an
 * avatar; the AI's stand at the left as loading dots, plain text or an error. A failed turn can
 * offer a retry, which hands the whole message back to the dialogue's owner.
 */
import AiIcon from 'lucide-react-native/icons/bot';
import { memo } from 'react';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { Avatar } from '#/components/images/Avatar';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { ChatLoadingDots } from './ChatLoadingDots';
import type { SimulationMessage } from './messages';

/**
 * The entry is memoized, so a prop counts as new only by its identity. A message that is changed
 * in place isn't drawn again, and an `onRetry` made anew on each render would redraw every entry
 * that gets it.
 */
interface Props {
  item: SimulationMessage;
  /** Without it a failed turn can't be asked again. */
  onRetry?: (item: SimulationMessage) => void;
  /**
   * The page sets this whenever it isn't the staff member's turn. The button then stays in sight
   * but is faint and can't be pressed.
   */
  retryDisabled?: boolean;
}

/** One entry of the dialogue that runs over the camera's picture. */
export const LiveSimulationChatMessage = memo(({ item, onRetry, retryDisabled }: Props) => {
  const s = useStyles();
  // `retryPayload` holds the round that failed. On a retry the conversation removes this message
  // and puts that round at the front of its queue.
  const { role, variant, text, retryPayload } = item;
  // This side returns early, so the variant matters only for the AI's messages.
  if (role === 'employee') {
    return (
      <View style={[s.entry, s.own]}>
        <View style={[s.bubble, s.ownBubble]}>
          <Text style={[s.words, s.ownWords]}>{text}</Text>
        </View>
        <Avatar size={32} />
      </View>
    );
  }
  // An error changes the colours and gives the text the role of an alert. The button needs more
  // than that: a handler and a payload must be there too, or the message remains plain text.
  const isError = variant === 'chatError';
  return (
    <View style={s.entry}>
      <View style={s.ai}>
        <Picture source={AiIcon} size={20} color="#3A53D0" />
      </View>
      <View style={[s.bubble, isError && s.errorBubble]}>
        {variant === 'chatLoading' ? (
          <ChatLoadingDots style={s.dots} />
        ) : (
          <Text role={isError ? 'alert' : undefined} style={[s.words, isError && s.errorWords]}>
            {text}
          </Text>
        )}
        {isError && onRetry && retryPayload && (
          <KivButton
            title={t('doRetry')}
            disabled={retryDisabled}
            contentContainerStyle={[s.retry, retryDisabled && s.faint]}
            textStyle={s.retryWords}
            onPress={() => onRetry(item)}
          />
        )}
      </View>
    </View>
  );
});

// It lies on the camera's picture, which knows no dark theme.
const useStyles = makeStyles(() => ({
  entry: { flexDirection: 'row', gap: 8, marginTop: 16, paddingRight: 40 },
  own: { justifyContent: 'flex-end', paddingLeft: 40, paddingRight: 0 },
  ai: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  bubble: {
    flexShrink: 1,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: 'rgba(255, 255, 255, 0.92)',
  },
  ownBubble: { backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  errorBubble: { backgroundColor: '#FFE9E5' },
  words: { fontSize: 15, lineHeight: 24, color: '#262626' },
  ownWords: { color: 'white' },
  errorWords: { color: '#BF1D08' },
  dots: { minWidth: 20, fontSize: 15, lineHeight: 24, color: '#666666' },
  retry: {
    alignSelf: 'flex-start',
    height: 32,
    marginTop: 8,
    paddingHorizontal: 12,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: '#3A53D0',
    backgroundColor: 'transparent',
  },
  retryWords: { fontSize: 14, lineHeight: 20, color: '#3A53D0' },
  faint: { opacity: 0.6 },
}));
