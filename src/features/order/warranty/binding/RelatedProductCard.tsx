/*
 * Renders one covered product as a row that leads to the detail page of its order. Whether the row
 * can be pressed is decided by isHeldOutside, and the arrow follows the same answer.
 */
import { Actions } from '#/shell/Actions';
import type { MasterOrderDetail, RelatedOrderInfo } from '../../orderRecords';
import { RelatedRow } from '../RelatedRow';
import { isHeldOutside } from '../relation';

interface Props {
  relatedInfo: RelatedOrderInfo;
  /** The warranty's order. */
  orderDetail: Partial<MasterOrderDetail> & { queryScene?: number };
  imagePrefix?: string;
}

/** Goods that a warranty covers. */
export function RelatedProductCard({ relatedInfo, orderDetail, imagePrefix }: Props) {
  const { relatedOrderCode } = relatedInfo;
  const { pin, queryScene } = orderDetail;
  const open = () => {
    // A row can be openable and still lack an order code; pressing it then does nothing.
    if (!relatedOrderCode) return;
    const props = { masterOrderId: relatedOrderCode, userPin: pin, queryScene };
    Actions.push({ routeName: 'MasterOrderDetail', props });
  };
  // One flag drives both the arrow and the handler, so a row without an arrow has no press action
  // either.
  const isOpenable = !isHeldOutside(relatedInfo);
  return (
    <RelatedRow
      relatedInfo={relatedInfo}
      imagePrefix={imagePrefix}
      hasArrow={isOpenable}
      onPress={isOpenable ? open : undefined}
    />
  );
}
