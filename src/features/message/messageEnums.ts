import MessageSquare from 'lucide-react-native/icons/message-square-text';

/** Larger unread counts show as this number with a plus sign. */
export const MaxUnReadMessageCount = 99;

const pushTargetEnum = { SELVO_APP: 0 } as const;
export const PUSH_TARGET = pushTargetEnum.SELVO_APP;

/** Picture of a message group without one of its own. */
export const defaultGroupIcon = MessageSquare;
