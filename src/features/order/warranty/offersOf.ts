import type { MasterOrderDetail, ServiceOffers } from '../orderRecords';

/** The goods of an order that services can be added to; an offer that names none can't be taken up. */
export const offersOf = (
  order?: Pick<MasterOrderDetail, 'orderSubExtendedWarrantyDTOList'>,
): readonly ServiceOffers[] => (order?.orderSubExtendedWarrantyDTOList ?? []).filter((offer) => offer.orderSubDTO);
