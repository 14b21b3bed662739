/*
 * Keeps the end of a talk on the device as JSON, under a key for its account. Reading gives an
 * empty list when nothing is kept or it can't be read, so callers need no error path. Writing
 * replaces what was there, so it takes the whole talk and not just the new part.
 */
import { KivLog } from '#/shell/log';
import { recall, remember, StorageUtil } from '#/shell/storage';
import { isRecord } from '#/shell/utils/records';
import type { ChatMessage } from './messages';

const LIMIT = 20;

/** The talk holds customers' names: each account has its own. */
const keyOf = (pin: string) => `mirekChatHistory_${pin}`;

/**
 * Checks only the id and the content; the other fields are taken as they were kept.
 */
const isMessage = (value: unknown): value is ChatMessage =>
  isRecord(value) && typeof value.id === 'string' && typeof value.content === 'string';

export async function readHistory(pin: string): Promise<readonly ChatMessage[]> {
  try {
    const kept: unknown = JSON.parse((await recall(keyOf(pin))) ?? '[]');
    return Array.isArray(kept) ? kept.filter(isMessage) : [];
  } catch {
    return [];
  }
}

export function writeHistory(pin: string, messages: readonly ChatMessage[]): void {
  // An empty talk leaves what is kept untouched.
  if (!messages.length) return;
  try {
    // An answer saved while awaited must not come back as one still on its way.
    const kept = messages.slice(-LIMIT).map((message) => ({ ...message, isHistory: true, isThinking: false }));
    void remember(keyOf(pin), JSON.stringify(kept));
  } catch (error) {
    KivLog.e('Failed to save history:', error);
  }
}

export const forgetHistory = (pin: string): Promise<void> => StorageUtil.delete(keyOf(pin));
