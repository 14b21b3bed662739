import type { MessageJump } from '#/features/message/push/jump';
import type { MessageKind } from './messageGroups';

/** A message as somebody gets it. */
export interface KeptMessage {
  id: string;
  kind: MessageKind;
  title: string;
  content: string;
  /** "YYYY-MM-DD HH:mm:ss". */
  createTime: string;
  jump?: MessageJump & { startUserName?: string; startVexaPin?: string };
}
