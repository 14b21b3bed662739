import { isRecord, parseRecord } from '#/shell/utils/records';
import type { RelatedOrderInfo } from '../orderRecords';

interface Details {
  /** Inside a JSON text it may be a text itself. */
  type?: number | string;
  /** Local date and time. */
  bindTime?: string;
}

/** What is noted with a bound order; nothing where it can't be read. */
export function extInfoOf({ extInfo }: Pick<RelatedOrderInfo, 'extInfo'>): Details {
  const read = typeof extInfo === 'string' ? parseRecord<Details>(extInfo) : extInfo;
  return isRecord(read) ? read : {};
}

const HELD_OUTSIDE = 1;
/** An order of another channel: it has a number of its own, and can't be opened here. */
export const isHeldOutside = (related: Pick<RelatedOrderInfo, 'extInfo'>): boolean =>
  Number(extInfoOf(related).type) === HELD_OUTSIDE;

export const numberOfRelated = (related: RelatedOrderInfo): string =>
  (isHeldOutside(related) ? related.outOrderCode : related.relatedOrderCode) ?? '';

export function pictureOfRelated(related: RelatedOrderInfo, imagePrefix?: string): string | undefined {
  const { relatedSkuImgUrl } = related;
  if (!relatedSkuImgUrl || isHeldOutside(related)) return relatedSkuImgUrl || undefined;
  return imagePrefix ? imagePrefix + relatedSkuImgUrl : undefined;
}
