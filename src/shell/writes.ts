const underWay = new Set<Promise<unknown>>();

/** Notes work that changes something at the gateway, as long as it goes on. */
export async function noteWrite<T>(work: Promise<T>): Promise<T> {
  underWay.add(work);
  try {
    return await work;
  } finally {
    underWay.delete(work);
  }
}

/** Ends with all such work that is under way; nothing when there is none. */
export const endOfWrites = (): Promise<unknown> | undefined =>
  underWay.size ? Promise.allSettled(underWay) : undefined;
