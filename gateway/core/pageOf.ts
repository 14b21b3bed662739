/** One page, counted from 1. */
export function pageOf<T>(list: readonly T[], pageNum: unknown, pageSize: unknown) {
  const size = Number(pageSize) || 10;
  // Page 3 of size 10 starts at 20; zero, negative or unreadable pages count as 1.
  const start = (Math.max(1, Number(pageNum) || 1) - 1) * size;
  return { rows: list.slice(start, start + size), totalPage: Math.ceil(list.length / size) };
}
