/** A list's record with what its details tell. What these leave empty stays as the list had it. */
export const withDetail = <R extends object, D extends object>(record: R, detail: D): R & D =>
  ({ ...record, ...Object.fromEntries(Object.entries(detail).filter(([, value]) => value != null)) }) as R & D;
