import type { Area, ChosenArea } from './areaRecords';

/** One level of the choice, with the areas that it offers. The marks are kept here, not in the lists. */
export interface Level {
  areas: readonly Area[];
  chosen?: Area;
}

const NONE = '0';
const isId = (id: unknown) => id !== undefined && id !== null && id !== '' && String(id) !== NONE;
const find = (areas: readonly Area[], id: unknown) =>
  isId(id) ? areas.find(({ areaId }) => String(areaId) === String(id)) : undefined;

/**
 * The levels of an earlier choice, as far as its lists are there. The last level stands open; it is the one below the
 * last choice, except that a choice without a town opens the counties again.
 */
export function levelsOf(lists: ReadonlyArray<readonly Area[]>, ids: readonly unknown[], cols: number): Level[] {
  const levels: Level[] = [];
  for (const [index, areas] of lists.slice(0, cols).entries()) {
    const isTown = index === 3;
    const chosen = find(areas, ids[index]);
    // A list without the chosen area lies elsewhere: other pages load theirs into the same place.
    const isOther = !areas.length || (!chosen && (isTown || isId(ids[index])));
    if (index > 0 && (!levels[index - 1]?.chosen || isOther)) break;
    levels.push({ areas, chosen });
  }
  return levels;
}

/** What the caller gets: an entry for each level that is wanted. */
export const choiceOf = (levels: readonly Level[], cols: number): ChosenArea[] =>
  Array.from({ length: cols }, (_, index) => {
    const chosen = levels[index]?.chosen;
    return { name: chosen?.name ?? '', value: chosen ? String(chosen.areaId) : NONE };
  });
