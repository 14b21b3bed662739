/*
 * Draws one circle friend as a row of the contact list. The row takes its texts and its tag from
 * the friend record and hands that same record back through one of two callbacks, one to open the
 * friend and one to call them. It keeps no state: the parent says through isOpen whether the row
 * is marked. The two press areas stand side by side, not one within the other, so a press on the
 * phone does not open the friend as well.
 */
import Phone from 'lucide-react-native/icons/phone';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { RowTouchable } from '#/components/button/RowTouchable';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { FriendPicture } from './FriendPicture';
import type { Friend } from './friendRecords';

/** How high each row is. */
export const FRIEND_ROW = 68;
/** How wide the letters are that stand over the end of each row. */
export const LETTERS = 32;

/**
 * Keyed by text, because activityFlag is turned into a string for the lookup: -1 finds '-1' and
 * gives the plain tag. The style names must match entries of the styles below, as the row reads
 * s[activity.style].
 */
const activities = {
  '-1': { name: 'friendNotActivated', style: 'plain' },
  '0': { name: 'friendInactive', style: 'plain' },
  '1': { name: 'friendActive', style: 'active' },
} as const;

interface Props {
  friend: Friend;
  /** Shows beside the list. */
  isOpen: boolean;
  onOpen: (friend: Friend) => void;
  onCall: (friend: Friend) => void;
}

export function FriendRow({ friend, isOpen, onOpen, onCall }: Props) {
  const s = useStyles();
  const { qyName, mobile, industry, activityFlag } = friend;
  // A missing flag or one without an entry, such as 2, gives undefined here, and the row then
  // shows no tag.
  const activity = activities[String(activityFlag) as keyof typeof activities];
  return (
    <View style={[s.friend, isOpen && s.open]}>
      <RowTouchable style={s.person} onPress={() => onOpen(friend)}>
        <FriendPicture />
        <View style={s.words}>
          <View style={s.head}>
            <Text numberOfLines={1} style={s.name}>
              {qyName}
            </Text>
            {activity && <Text style={[s.tag, s[activity.style]]}>{t(activity.name)}</Text>}
          </View>
          <Text numberOfLines={1} style={s.fontSubtitle14}>
            {[mobile, industry].filter(Boolean).join(' ')}
          </Text>
        </View>
      </RowTouchable>
      <KivTouchableOpacity
        aria-label={`${t('callCustomer')} ${qyName ?? ''}`}
        style={s.call}
        onPress={() => onCall(friend)}
      >
        <Picture source={Phone} size={20} />
      </KivTouchableOpacity>
    </View>
  );
}

/**
 * The padding on the right keeps the phone button clear of the letters that lie over the row's
 * end. A closed row has a border in the card's own colour, so opening it changes colours without
 * moving the content.
 */
const useStyles = makeStyles((c) => ({
  friend: {
    height: FRIEND_ROW,
    flexDirection: 'row',
    paddingRight: LETTERS,
    borderWidth: 1,
    borderColor: c.card,
    backgroundColor: c.card,
  },
  open: { backgroundColor: c.tint, borderColor: c.action },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 12 },
  words: { flex: 1, gap: 2 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 24, color: c.text },
  tag: { paddingHorizontal: 4, borderRadius: 2, fontSize: 12, lineHeight: 18, fontWeight: '500' },
  plain: { color: c.text2, backgroundColor: c.field },
  active: { color: c.doneText, backgroundColor: c.doneTint },
  call: { width: 56, alignItems: 'center', justifyContent: 'center' },
}));
