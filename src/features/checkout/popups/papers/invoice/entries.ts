import { replaceEmoji } from '#/shell/utils';

/** What a field holds after a change: `typed` is what stands in it, `previous` what it held. */
type Entry = (typed: string, previous: string) => string;

/** Takes no more than so many characters. A text that came in too long can still be shortened. */
const upTo =
  (length: number): Entry =>
  (typed, previous) => {
    const text = replaceEmoji(typed);
    return text.length <= length || text.length < previous.length ? text : previous;
  };

export const anyText: Entry = (typed) => typed;
export const personalName = upTo(50);
export const contactName = upTo(25);
export const addressDetail = upTo(50);

/** Taxpayer codes have no letters that look like digits. */
export const taxpayerCode: Entry = (typed) =>
  typed
    .replace(/[^a-z\d]|[iozsv]/gi, '')
    .toUpperCase()
    .slice(0, 20);
