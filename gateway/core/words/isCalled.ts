import { inEnglish } from './english';
import { inBothWays } from './hongKong';

/** Whether a piece of text is in the name of something, be it Chinese or English. */
export const isCalled = (name: string, piece: string): boolean =>
  inBothWays(name).includes(piece) ||
  (/[a-z]/i.test(piece) && (inEnglish(name, true) ?? '').toLowerCase().includes(piece.toLowerCase()));
