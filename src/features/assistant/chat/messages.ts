/** What a staff member thinks of an answer; empty while they have said nothing. */
export type AnswerOpinion = 'thumbsUp' | 'thumbsDown' | '';

/** A question of the chat, or its answer. */
export interface ChatMessage {
  /** The time of its creation in milliseconds. */
  id: string;
  type: 'user' | 'ai';
  /** The question, or the whole answer so far: Markdown with commands. */
  content: string;
  /** An answer of which nothing has come yet. */
  isThinking: boolean;
  traceId?: string;
  reqId?: string;
  /** The answer is complete. */
  finished?: boolean;
  state?: AnswerOpinion;
  /** Kept on the device. */
  isHistory?: boolean;
}
