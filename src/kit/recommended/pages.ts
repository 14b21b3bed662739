import { type HeadRow, isHead, isPair, type PairRow, type RecommendedRow, type Ware } from './records';

export interface Answer {
  /** So many appearances are kept until they are reported. */
  exposeNum?: number | string | null;
  wareInfoList?: ReadonlyArray<Ware | null> | null;
  title?: string | null;
}

export interface Loaded {
  rows: readonly RecommendedRow[];
  /** Waits for the next product, to stand beside it. */
  held?: Ware;
}

/** The rows with those of a further answer, and whether another page is worth asking for. */
export function withAnswer({ rows, held }: Loaded, answer: Answer): Loaded & { hasNext: boolean } {
  const wares = (answer.wareInfoList ?? []).filter((ware) => ware !== null);
  // The last page is asked for again, and brings what is there.
  const known = new Set([...rows.filter(isPair).flat(), ...(held ? [held] : [])].map(({ wareId }) => wareId));
  const fresh = wares.filter(({ wareId }) => !wareId || !known.has(wareId));
  const products = held && wares.length > 0 ? [held, ...fresh] : fresh;

  const next: RecommendedRow[] = [...rows];
  if (products.length > 0 && !rows.some(isHead))
    next.push({ uniType: 'uniRecommendHead', title: answer.title } satisfies HeadRow);
  for (let at = 0; at + 1 < products.length; at += 2) {
    next.push(Object.assign(products.slice(at, at + 2), { uniType: 'uniRecommendContent' as const }) satisfies PairRow);
  }
  return { rows: next, held: products.length % 2 ? products.at(-1) : undefined, hasNext: products.length > 1 };
}
