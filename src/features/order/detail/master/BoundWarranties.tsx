/*
 * Picks the bound warranties out of the order's related entries and lists a card for each, or
 * draws nothing on a POS device or when none are bound.
 */
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import type { MasterOrderDetail } from '../../orderRecords';
import { ExtendedWarrantyCard } from '../../warranty/ExtendedWarrantyCard';
import { RelatedList } from '../../warranty/RelatedList';

const warrantyTypes: readonly unknown[] = [0, 3];

/** Warranties that protect the goods of an order. */
export function BoundWarranties({ order }: { order: MasterOrderDetail }) {
  // The comparison is strict: a relatedType of 3 passes, the text '3' does not. An order without
  // related entries counts as one without warranties.
  const bound = order.orderRelatedInfo?.relatedList?.filter((entry) => warrantyTypes.includes(entry.relatedType)) ?? [];
  if (Global.isPosDevice || !bound.length) return null;
  return (
    <RelatedList
      title={t('warrantyBindingBoundWarrantyOrder')}
      list={bound}
      renderItem={(entry) => (
        <ExtendedWarrantyCard relatedInfo={entry} orderDetail={order} imagePrefix={order.imagePrefix} />
      )}
    />
  );
}
