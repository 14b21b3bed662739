import type { aiSimulationSseTtsSegmentPolicy } from '../talk/chatSettings';

/** How a reply is cut into pieces that are spoken while it still arrives. */
export type SegmentPolicy = typeof aiSimulationSseTtsSegmentPolicy;

export interface CutMode {
  /** Nothing has been spoken yet: it takes a longer piece, or a weaker cut after a while. */
  isFirst?: boolean;
  /** In ms, since the first text came. */
  waited?: number;
  /** The stream is silent. */
  isIdle?: boolean;
  /** Takes everything. */
  takesAll?: boolean;
  /** Weaker marks do from the start. */
  takesSecondary?: boolean;
}

/** Shortest piece that a weak moment may leave. */
const WEAK = 4;
/** From this length on, an idle stream is cut. */
const IDLE = 6;

/** Where to cut the text, or nothing as long as it should wait for more. */
export function cutOf(text: string, policy: SegmentPolicy, mode: CutMode): number | undefined {
  const { punctuationRegExp: primary, secondaryPunctuationRegExp: secondary, maxSegmentChars } = policy;
  const { isFirst, waited = 0, isIdle, takesAll, takesSecondary } = mode;
  if (!text.trim()) return undefined;
  if (takesAll) return text.length;

  /** Behind the last mark that leaves so many characters, the first kind of marks before the second. */
  const behind = (minimum: number, kinds = [primary, secondary], end = text.length): number | undefined => {
    for (const kind of kinds) {
      for (let length = Math.min(text.length, end); length >= Math.max(1, minimum); length--) {
        if (kind.test(text.charAt(length - 1))) return length;
      }
    }
    return undefined;
  };
  const shortest = Math.max(policy.minPrimarySegmentChars, isFirst ? 8 : 0);
  const shortestWeak = Math.max(policy.minSecondarySegmentChars, isFirst ? 10 : 0);

  return (
    behind(shortest) ??
    (takesSecondary ? behind(shortestWeak, [secondary, primary]) : undefined) ??
    (isIdle && text.length >= IDLE ? behind(WEAK) : undefined) ??
    (text.length >= maxSegmentChars
      ? (behind(shortestWeak, undefined, maxSegmentChars) ?? maxSegmentChars)
      : undefined) ??
    (isFirst && waited >= policy.firstMaxWaitMs ? behind(WEAK) : undefined) ??
    (isFirst && waited >= 1.5 * policy.firstMaxWaitMs && text.length >= policy.firstMinChars ? text.length : undefined)
  );
}
