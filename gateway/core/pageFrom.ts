/** One page of a list, counted from 1. */
export function pageFrom1<T>(list: readonly T[], page: unknown, size: unknown) {
  const count = Number(size) || 10;
  const end = Math.max(1, Number(page) || 1) * count;
  return {
    content: list.slice(end - count, end),
    totalPages: Math.ceil(list.length / count),
    last: end >= list.length,
  };
}

/** One page of a list, counted from 0. */
export const pageFrom0 = <T>(list: readonly T[], page: unknown, size: unknown) =>
  pageFrom1(list, (Number(page) || 0) + 1, size);
