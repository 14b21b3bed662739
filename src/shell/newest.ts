/** Requests about one thing, of which only the newest counts. */
export interface Newest {
  /** Begins a request. What it gives tells whether its answer still counts. */
  begin: () => () => boolean;
  /** From now on nothing counts that has begun, as when the page has closed. */
  drop: () => void;
}

/** Lets an answer that arrives after a newer question change nothing. */
export function newestOnly(): Newest {
  let newest: object | undefined;
  return {
    begin() {
      const request = {};
      newest = request;
      return () => newest === request;
    },
    drop() {
      newest = undefined;
    },
  };
}
