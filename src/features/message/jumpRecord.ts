import MessageSquare from 'lucide-react-native/icons/message-square-text';

/** What a message, a push notice or a launch opens. */
export const JumpTypeEnum = {
  default: 'default',
  h5: 'h5',
  app: 'app',
  ostra: 'ostra',
  ostraDialog: 'ostraDialog',
  smartComfortApp: 'smartComfortApp',
} as const;

export interface JumpRecord {
  /** A `JumpTypeEnum` value. */
  jumpType?: string;
  /** Address of a web page, URI-component encoded. */
  targetUrl?: string;
  /** The mini-app to open. */
  uuid?: string;
  /** The target needs no menu. */
  isSkipPermission?: boolean;
  /** The menu that grants the target. */
  selvoMenuRouter?: string;
  pageRoute?: string;
  /** Approval flow of a workflow notice. */
  flowKey?: string;
}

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
