export interface RowPlaces {
  /** Distance of a row from the start of the list; that of the row after the last is the list's height. */
  top(index: number): number;
  /** The row that covers a distance from the start. */
  at(distance: number): number;
  /** Takes in measured heights; whether anything moved. */
  measure(heights: ReadonlyMap<number, number>): boolean;
}

const GUESS = 100;

const mean = (heights: readonly number[]) => heights.reduce((sum, height) => sum + height, 0) / heights.length;

/**
 * Where the rows of a long list stand. Known heights come by the row's key; a row that was never drawn
 * counts as high as the known ones are on average.
 */
export function placeRows(
  count: number,
  known: ReadonlyMap<string, number>,
  keyOf: (index: number) => string,
): RowPlaces {
  let usualHeight = known.size > 0 ? mean([...known.values()]) : 0;
  const heights = new Float64Array(count);
  if (usualHeight) for (let index = 0; index < count; index++) heights[index] = known.get(keyOf(index)) ?? 0;
  const tops = new Float64Array(count + 1);
  const placeFrom = (start: number) => {
    for (let index = start; index < count; index++) {
      tops[index + 1] = (tops[index] ?? 0) + (heights[index] || usualHeight || GUESS);
    }
  };
  placeFrom(0);

  return {
    top: (index) => tops[Math.min(index, count)] ?? 0,
    at(distance) {
      let low = 0;
      let high = count - 1;
      while (low < high) {
        const middle = (low + high + 1) >> 1;
        if ((tops[middle] ?? 0) <= distance) low = middle;
        else high = middle - 1;
      }
      return low;
    },
    measure(measured) {
      let first = count;
      for (const [index, height] of measured) {
        if (index >= count || heights[index] === height) continue;
        heights[index] = height;
        first = Math.min(first, index);
      }
      if (!usualHeight && first < count) {
        usualHeight = mean([...measured.values()]);
        first = 0;
      }
      placeFrom(first);
      return first < count;
    },
  };
}
