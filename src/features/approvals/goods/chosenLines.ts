import { keptWithWorkplace } from '#/features/home/shared/workplace';

interface Kept<L> {
  read: () => readonly L[];
  put: (lines: readonly L[]) => void;
  keyOf: (line: L) => string;
}

/** The goods of an application that is being filled in. The next colleague, or another store, begins with none. */
export function chosenLines<L>({ read, put, keyOf }: Kept<L>) {
  const clear = () => put([]);
  const keepOwn = keptWithWorkplace(clear);
  return {
    read,
    clear,
    /** Puts goods at the end, in place of what was chosen of them. */
    add(line: L): void {
      keepOwn();
      put([...read().filter((other) => keyOf(other) !== keyOf(line)), line]);
    },
    remove: (lines: readonly L[]): void => put(read().filter((line) => !lines.includes(line))),
  };
}
