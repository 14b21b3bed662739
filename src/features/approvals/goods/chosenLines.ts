import { keptWithWorkplace } from '#/features/home/workplace';
import { getStore, type RootState, type Sale } from '#/shell/store';

interface Kept<L> {
  read: (state: RootState) => readonly L[];
  put: (lines: readonly L[], sale: Sale) => void;
  keyOf: (line: L) => string;
}

/** The goods of an application that is being filled in. The next colleague, or another store, begins with none. */
export function chosenLines<L>({ read, put, keyOf }: Kept<L>) {
  const linesOf = ({ getState }: Sale) => read(getState());
  const clear = (sale: Sale = getStore()) => put([], sale);
  const keepOwn = keptWithWorkplace(clear);
  return {
    read: () => linesOf(getStore()),
    clear,
    /** Puts goods at the end, in place of what was chosen of them. */
    add(line: L): void {
      keepOwn();
      put([...linesOf(getStore()).filter((other) => keyOf(other) !== keyOf(line)), line], getStore());
    },
    /** An answer may come when another application is under way above: it names the sale in which it was asked for. */
    remove: (lines: readonly L[], sale: Sale = getStore()): void =>
      put(
        linesOf(sale).filter((line) => !lines.includes(line)),
        sale,
      ),
  };
}
