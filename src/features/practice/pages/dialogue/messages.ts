import { currentTimestamp } from '#/shell/clock';

/** What the staff member has said, and where it stands in the recording ("00:01:05"). The opening has no text. */
export interface RoundItem {
  text: string;
  beginTime: string;
  endTime: string;
}

/** One entry of the dialogue. */
export interface SimulationMessage {
  id: string;
  role: 'ai' | 'employee';
  text: string;
  /** Nothing of the reply has come yet, or the turn failed. */
  variant?: 'chatLoading' | 'chatError';
  /** What a press on "try again" asks once more. */
  retryPayload?: RoundItem;
}

export type SetMessages = (change: (messages: readonly SimulationMessage[]) => readonly SimulationMessage[]) => void;

let last = 0;

/** Gives the id of the new entry. */
export function addMessage(
  setMessages: SetMessages,
  kind: 'employee' | 'ai_sse' | 'ai_opening' | 'ai_chat_error',
  message: Omit<SimulationMessage, 'id' | 'role'>,
): string {
  last = Math.max(currentTimestamp(), last + 1);
  const id = `${last}_${kind}`;
  const role = kind === 'employee' ? 'employee' : 'ai';
  setMessages((messages) => [...messages, { id, role, ...message }]);
  return id;
}

export const removeMessage = (setMessages: SetMessages, id: string): void =>
  setMessages((messages) => messages.filter((message) => message.id !== id));

/** What the AI says becomes another text. All other entries stay the same records, so that only this one is drawn. */
export const updateAiMessageText = (setMessages: SetMessages, id: string, change: (text: string) => string): void =>
  setMessages((messages) =>
    messages.map((message) => (message.id === id ? { id, role: 'ai', text: change(message.text) } : message)),
  );
