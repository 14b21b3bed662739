/*
 * Holds the parts that message lists share: the time text, the pressable frame, and a card that
 * shows the group's name above the message. The frame hands its message to onOpen, and the content
 * comes from whoever uses it. GroupMessageCard builds a different card on the same frame and time
 * text.
 */
import { memo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { timeFormat } from '#/shell/time';
import type { Message } from '../messageRecords';

/**
 * A missing or zero createTime gives an empty text rather than a formatted date.
 */
export const timeOf = ({ createTime }: Pick<Message, 'createTime'>): string =>
  createTime ? timeFormat(createTime, 'YYYY.MM.DD HH:mm:ss') : '';

interface FrameProps {
  message: Message;
  onOpen: (message: Message) => void;
  children: ReactNode;
}

/** What opens a message. */
export function MessageFrame({ message, onOpen, children }: FrameProps) {
  const s = useStyles();
  return (
    <RowTouchable style={s.card} onPress={() => onOpen(message)}>
      {children}
    </RowTouchable>
  );
}

/** A message among those of its group, whose name stands above it. */
export const MessageCard = memo(function MessageCard({
  message,
  onOpen,
}: {
  message: Message;
  /**
   * Gets the message as its argument, so a list can pass the same function to its cards; a new one
   * at each render would make memo useless.
   */
  onOpen: (message: Message) => void;
}) {
  const s = useStyles();
  // Title and content are left out when empty, so no blank lines remain. The dot needs beRead to
  // be exactly false.
  const { groupName, title, content, beRead } = message;
  return (
    <MessageFrame message={message} onOpen={onOpen}>
      <View style={s.head}>
        <Text numberOfLines={1} style={[s.fontSubtitle14, s.flex1]}>
          {groupName}
        </Text>
        <Text style={s.fontSubtitle12}>{timeOf(message)}</Text>
      </View>
      <View style={s.divider} />
      {Boolean(title) && (
        <View style={s.titleRow}>
          <Text numberOfLines={1} style={s.title}>
            {title}
          </Text>
          {beRead === false && <View role="img" aria-label={t('unread')} style={s.dot} />}
        </View>
      )}
      {Boolean(content) && (
        <Text numberOfLines={1} style={s.fontSubtitle14}>
          {content}
        </Text>
      )}
    </MessageFrame>
  );
});

/**
 * The title may shrink but doesn't grow: the dot follows directly after a short title, and a long
 * one is cut before it pushes the dot out of the row.
 */
const useStyles = makeStyles((c) => ({
  card: { flexGrow: 1, padding: 12, gap: 8, borderRadius: 8, backgroundColor: c.card },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  divider: { height: 1, backgroundColor: c.line },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { flexShrink: 1, fontSize: 16, lineHeight: 24, fontWeight: '500', color: c.text },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: c.mark },
}));
