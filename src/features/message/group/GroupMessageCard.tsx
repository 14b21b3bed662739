/*
 * Draws one message in the list of a single group, inside the frame that opens it. The group code
 * picks the body: approvals get an avatar and a line with initiator and process, other groups the
 * message text. The unread dot depends on both the message and the list, which tells through
 * hasMarks whether marks make sense.
 */
import UserRound from 'lucide-react-native/icons/user-round';
import { memo } from 'react';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { MessageFrame, timeOf } from '../list/MessageCard';
import type { Message } from '../messageRecords';

/** Groups with cards of their own. */
const APPROVALS = '01';
/**
 * Two lines of content for this group instead of one.
 */
const LONG_TEXTS = '03';

interface Props {
  message: Message;
  groupCode: string;
  /** Marks what is unread, where read messages stand beside it. */
  hasMarks: boolean;
  /**
   * Receives the message itself, so one function can serve many cards.
   */
  onOpen: (message: Message) => void;
}

/** A message in the list of its group. */
export const GroupMessageCard = memo(function GroupMessageCard({ message, groupCode, hasMarks, onOpen }: Props) {
  const s = useStyles();
  const colors = useColors();
  const isApproval = groupCode === APPROVALS;
  // Compared strictly: a message that lacks beRead gets no dot.
  const isUnread = hasMarks && message.beRead === false;
  return (
    <MessageFrame message={message} onOpen={onOpen}>
      <View style={s.head}>
        {isApproval && (
          <View style={s.avatar}>
            <Picture source={UserRound} size={20} color={colors.text3} />
          </View>
        )}
        <View style={s.flex1}>
          <Text numberOfLines={1} style={s.title}>
            {message.title}
          </Text>
          <Text style={s.fontSubtitle12}>{timeOf(message)}</Text>
        </View>
      </View>
      <View style={s.divider} />
      {isApproval ? (
        <Approval {...message.extrasJson} />
      ) : (
        <Text numberOfLines={groupCode === LONG_TEXTS ? 2 : 1} style={s.fontSubtitle14}>
          {message.content}
        </Text>
      )}
      {isUnread && <View role="img" aria-label={t('unread')} style={s.dot} />}
    </MessageFrame>
  );
});

/**
 * Takes the fields of extrasJson as props. If that is missing, the spread passes nothing and the
 * fields are undefined: initiator and process then show as '-', the pin as nothing.
 */
function Approval({ startUserName, startVexaPin, instanceId }: NonNullable<Message['extrasJson']>) {
  const s = useStyles();
  return (
    <View style={s.approval}>
      <Text numberOfLines={1} style={[s.fontSubtitle14, s.flex1]}>
        {`${t('initiatorColon')}${startUserName || '-'} ${startVexaPin ?? ''}`}
      </Text>
      <Text numberOfLines={1} style={[s.fontSubtitle14, s.process]}>
        {t('processIDColon')}
        {instanceId || '-'}
      </Text>
    </View>
  );
}

/**
 * The dot lies over the card, 12 to 20 from its right edge. The frame's padding of 12 and the
 * head's 16 end the title at 28, so a long title stops short of the dot.
 */
const useStyles = makeStyles((c) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 16 },
  avatar: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: c.field,
  },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '500', color: c.text },
  divider: { height: 1, backgroundColor: c.line },
  approval: { flexDirection: 'row', gap: 12 },
  process: { maxWidth: '60%' },
  dot: { position: 'absolute', top: 12, right: 12, width: 8, height: 8, borderRadius: 4, backgroundColor: c.mark },
}));
