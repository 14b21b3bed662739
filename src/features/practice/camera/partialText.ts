/** How much of the end of one text begins the other. */
function overlap(text: string, next: string): number {
  let length = Math.min(text.length, next.length);
  while (length && !text.endsWith(next.slice(0, length))) length -= 1;
  return length;
}

function commonStart(text: string, next: string): number {
  let length = 0;
  while (length < text.length && text[length] === next[length]) length += 1;
  return length;
}

/** Android begins its text anew in the middle of a sentence. */
export const shouldMergeAsrPartialSegmentReset = (text: string, next: string): boolean =>
  Boolean(text && next) && !text.startsWith(next) && !next.startsWith(text);

/** One sentence out of what was heard of it before and since. */
export function mergeAsrPartialText(text: string, next: string): string {
  if (next.startsWith(text) || next.endsWith(text)) return next;
  if (text.startsWith(next) || text.endsWith(next)) return text;
  const shared = overlap(text, next);
  if (shared) return text + next.slice(shared);
  const start = commonStart(text, next);
  // One character in common says nothing.
  const rest = start < 2 ? next : next.slice(start);
  return text + rest.slice(overlap(text, rest));
}
