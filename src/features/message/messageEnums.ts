import MessageSquare from 'lucide-react-native/icons/message-square-text';

/** Larger unread counts show as this number with a plus sign. */
export const MaxUnReadMessageCount = 99;
/** Notices whose web pages the page container treats apart. */
export const selfService_bussinessType = 'service_form_notice';
/** Notices that open in the front-category mini-app. */
export const frontCategory_bussinessType = 'precategory_notify';

export const pushTargetEnum = { SELVO_APP: 0 } as const;
export const PUSH_TARGET = pushTargetEnum.SELVO_APP;

/** Picture of a message group without one of its own. */
export const defaultGroupIcon = MessageSquare;

/** Where a web page was opened from. */
export const h5_from_page_enum = { HomeView: 1, MessageList: 2, PushMessage: 3, MiniApp: 4 } as const;
