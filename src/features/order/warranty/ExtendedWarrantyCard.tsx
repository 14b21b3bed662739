/*
 * Shows one bound warranty as a row and decides whether a press opens its detail page. RelatedRow
 * does the drawing and takes a missing onPress to mean that the row can't be pressed.
 */
import { Actions } from '#/shell/Actions';
import { OrderDetailQuerySceneEnum } from '#/shell/enums';
import type { MasterOrderDetail, RelatedOrderInfo } from '../orderRecords';
import { RelatedRow } from './RelatedRow';
import { isHeldOutside } from './relation';

interface Props {
  relatedInfo: RelatedOrderInfo;
  orderDetail: Partial<MasterOrderDetail>;
  imagePrefix?: string;
}

/** A warranty that protects goods of an order. */
export function ExtendedWarrantyCard({ relatedInfo, orderDetail, imagePrefix }: Props) {
  const { relatedOrderCode } = relatedInfo;
  // A missing or empty code leaves no page to open, so both tests must pass before the row gets
  // its handler. The empty fallback in open therefore never reaches the route.
  const canOpen = Boolean(relatedOrderCode) && !isHeldOutside(relatedInfo);
  const open = () =>
    Actions.push({
      routeName: 'ExtendeWarrantyOrderDetail',
      props: {
        masterOrderId: relatedOrderCode ?? '',
        userPin: orderDetail.pin,
        queryScene: OrderDetailQuerySceneEnum.COMMON,
      },
    });
  return (
    <RelatedRow isWarranty relatedInfo={relatedInfo} imagePrefix={imagePrefix} onPress={canOpen ? open : undefined} />
  );
}
