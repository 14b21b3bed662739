import type { Message } from '../records';

/** Messages move from page to page while new ones come in: each keeps its first place. */
export function oneRowEach(messages: readonly Message[]): readonly Message[] {
  const rows = new Map<string, Message>();
  for (const message of messages) {
    const id = String(message.id);
    if (!rows.has(id)) rows.set(id, message);
  }
  return [...rows.values()];
}
