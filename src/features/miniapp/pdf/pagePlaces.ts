/** Where pages lie, one below the other. Most are as high as the `usual` one; `others` holds the rest. */
export function placesOf(count: number, usual: number, others: ReadonlyMap<number, number>) {
  const topOf = (page: number): number => {
    let top = (page - 1) * usual;
    for (const [other, height] of others) if (other < page) top += height - usual;
    return top;
  };
  const pageAt = (place: number): number => {
    let [first, last] = [1, count];
    while (first < last) {
      const middle = Math.ceil((first + last) / 2);
      if (topOf(middle) <= place) first = middle;
      else last = middle - 1;
    }
    return first;
  };
  return { topOf, pageAt };
}
