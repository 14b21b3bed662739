import type { ChannelOrder } from './rapidRecords';

/** How many pieces it has. A line that doesn't say is one. */
export const countOf = ({ totalItemCount, skuItem }: Pick<ChannelOrder, 'totalItemCount' | 'skuItem'>): number =>
  totalItemCount ?? (skuItem ?? []).reduce((sum, { num }) => sum + (Number(num) || 1), 0);
