import type { ProblemEntry } from '../pointsRecords';

export interface ProblemNode {
  itemId: string;
  /** As a heading, and in the tree. */
  name: string;
  /** Only what has one can be chosen. */
  detailCode?: string;
  /** As what was chosen. */
  detailName: string;
  children: readonly ProblemNode[];
}

/** What can be chosen, by its code. */
interface ProblemItem {
  detailName: string;
  points: number | '';
}

const nameOf = ({ detailName, problemItemName = '' }: ProblemEntry) => detailName || problemItemName;

/**
 * The entries below their headings, in the order of the list. Whatever the list holds, each stands once: one whose
 * heading is missing, or which would stand below itself, is at the top.
 */
export function buildProblemItemTree(entries: readonly ProblemEntry[] = []): readonly ProblemNode[] {
  const byId = new Map(entries.map((entry) => [entry.itemId, entry]));
  const above = ({ pid }: ProblemEntry) => (pid === '0' ? undefined : byId.get(pid));

  function isBelowItself(entry: ProblemEntry): boolean {
    const seen = new Set<ProblemEntry>();
    for (let at = above(entry); at && !seen.has(at); at = above(at)) seen.add(at);
    return seen.has(entry);
  }
  const parents = new Map<ProblemEntry | undefined, ProblemEntry[]>();
  for (const entry of byId.values()) {
    const parent = isBelowItself(entry) ? undefined : above(entry);
    parents.set(parent, [...(parents.get(parent) ?? []), entry]);
  }
  const nodesBelow = (parent?: ProblemEntry): ProblemNode[] =>
    (parents.get(parent) ?? []).map((entry) => ({
      itemId: entry.itemId,
      name: entry.problemItemName ?? '',
      detailCode: entry.detailCode || undefined,
      detailName: nameOf(entry),
      children: nodesBelow(entry),
    }));
  return nodesBelow();
}

export const buildProblemItemLookup = (entries: readonly ProblemEntry[] = []): ReadonlyMap<string, ProblemItem> =>
  new Map(
    entries.flatMap((entry) =>
      entry.detailCode ? [[entry.detailCode, { detailName: nameOf(entry), points: entry.points ?? '' }]] : [],
    ),
  );

/** The headings above the first entry with a code, from the top. */
export function headingsOf(nodes: readonly ProblemNode[], detailCode: string): readonly string[] | undefined {
  for (const node of nodes) {
    if (node.detailCode === detailCode) return [];
    const below = headingsOf(node.children, detailCode);
    if (below) return [node.itemId, ...below];
  }
  return undefined;
}
