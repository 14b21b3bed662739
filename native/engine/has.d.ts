/**
 * What the devices' script engine knows beside the libraries that tsconfig.json names, which it has whole.
 * The application is checked against both, as nothing else here would show what it lacks.
 */
interface ReadonlyArray<T> {
  findLast<S extends T>(test: (value: T, index: number, array: readonly T[]) => value is S): S | undefined;
  findLast(test: (value: T, index: number, array: readonly T[]) => unknown): T | undefined;
  findLastIndex(test: (value: T, index: number, array: readonly T[]) => unknown): number;
  toReversed(): T[];
  with(index: number, value: T): T[];
}
interface Array<T> extends ReadonlyArray<T> {}

interface String {
  matchAll(pattern: RegExp): IterableIterator<RegExpExecArray>;
}

/** Few forms of dates are known: "2026/12/24" is none of them. */
interface DateConstructor {
  new (text: string): 'read texts with dayjs';
  parse(text: string): 'read texts with dayjs';
}
