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

type Way = ((...told: never[]) => void) | undefined;
type Ways<W extends readonly Way[]> = { [I in keyof W]: (...told: Parameters<NonNullable<W[I]>>) => void };

/** The ways in which something can end, of which the first one counts: a host may tell it twice, or in two ways. */
export function firstOnly<W extends readonly Way[]>(...ways: W): Ways<W> {
  let isOver = false;
  const once =
    (way: Way) =>
    (...told: never[]) => {
      if (isOver) return;
      isOver = true;
      way?.(...told);
    };
  return ways.map(once) as Ways<W>;
}
