/*
 * Lists the goods bound to a warranty, each as a card, with one button that unbinds them all. The
 * caller is told through onUnbound and has to refresh the order itself, as nothing is kept here.
 */
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import type { MasterOrderDetail } from '../../orderRecords';
import { RelatedProductCard } from '../binding/RelatedProductCard';
import { UnbindAllButton } from '../binding/UnbindAllButton';
import { RelatedList } from '../RelatedList';

interface Props {
  order: MasterOrderDetail;
  /**
   * Added to the order that each card gets; the unbind button gets the order without it.
   */
  queryScene?: number;
  /** The warranty covers them no longer. */
  onUnbound: () => void;
}

/** Goods that the warranty covers. */
export function BoundMainOrders({ order, queryScene, onUnbound }: Props) {
  const relatedList = order.orderRelatedInfo?.relatedList ?? [];
  // Draws nothing at all on a POS device or without bound goods, so neither a bare title nor a
  // button without goods appears.
  if (Global.isPosDevice || !relatedList.length) return null;
  return (
    <RelatedList
      title={t('warrantyBindingBoundMainOrder')}
      list={relatedList}
      renderItem={(entry) => (
        <RelatedProductCard
          relatedInfo={entry}
          orderDetail={{ ...order, queryScene }}
          imagePrefix={order.imagePrefix}
        />
      )}
    >
      <UnbindAllButton orderDetail={order} relatedList={relatedList} onSuccess={onUnbound} />
    </RelatedList>
  );
}
