import { parseRecord } from '#/shell/utils/records';

interface SseEvent {
  type: 'data';
  payloadText: string;
}

/**
 * Takes the `data:` lines out of a piece of a stream. `buffer` is the unfinished last line, to be handed in
 * with the next piece.
 */
export function parseSseDataLines({ chunk, buffer }: { chunk: string; buffer: string }) {
  const lines = (buffer + chunk).split(/\r?\n/);
  const rest = lines.pop() ?? '';
  const events: SseEvent[] = [];
  for (const line of lines) {
    const text = line.trim();
    const payloadText = text.startsWith('data:') ? text.slice('data:'.length).trim() : '';
    if (payloadText) events.push({ type: 'data', payloadText });
  }
  return { buffer: rest, events };
}

/** The record that a text is, or null for any other text. */
export const tryParseJsonBody = (text: string): Record<string, unknown> | null => parseRecord(text) ?? null;

const HALF_CHARACTER = 0xfffd;

/** Reads a growing answer text piece by piece. */
export function pieceReader() {
  let seen = 0;
  return {
    any: () => seen > 0,
    /** What is new since the last time. A character of which only some bytes have come waits for the others. */
    next(text: string): string {
      let end = text.length;
      while (end > seen && text.charCodeAt(end - 1) === HALF_CHARACTER) end -= 1;
      const piece = text.slice(seen, end);
      seen = end;
      return piece;
    },
  };
}
