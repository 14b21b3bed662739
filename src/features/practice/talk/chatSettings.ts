/** "sse" streams the reply; any other channel brings it in one answer. */
export const aiSimulationChatChannel: string = 'sse';

/** Whether a failed turn offers to try again. */
export const aiSimulationChatRetryEnabled: boolean = false;

/** Limits of a streamed turn. */
export const aiSimulationSseChatTimeout = { firstChunkMs: 10000, idleMs: 15000, totalMs: 90000 } as const;

/** How a reply is cut into pieces that are spoken while it still arrives. */
export const aiSimulationSseTtsSegmentPolicy = {
  /** From this length on, a first piece without punctuation is cut as a whole. */
  firstMinChars: 10,
  /** After this time the first piece takes weaker cuts. */
  firstMaxWaitMs: 1200,
  minPrimarySegmentChars: 6,
  minSecondarySegmentChars: 8,
  /** A shorter piece waits for more. */
  minPlayableSegmentChars: 2,
  /** Before a piece whose playback failed is tried again. */
  segmentPlayRetryDelayMs: 150,
  maxSegmentChars: 80,
  /** Between new text and the try to cut it. */
  flushDebounceMs: 80,
  /** After this silence of the stream, what has come is cut at weaker points. */
  streamIdleMs: 600,
  punctuationRegExp: /[。！？；\n]/,
  secondaryPunctuationRegExp: /[，、：:]/,
} as const;
