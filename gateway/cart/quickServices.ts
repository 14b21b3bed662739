import type { ChangedSettlement } from '#/features/checkout/settlementRecords';
import { salesSceneEnum } from '#/shell/enums';
import type { KeptSettlement } from '../checkout/data/settlements';
import { openBatchOf, shownServices } from '../comfort/data/serviceBatches';
import { kindNames } from '../comfort/serviceBatches';
import { cents } from '../core/amounts';

/** The services in a customer's quick cart, and where they go; `sum` is what those that are ticked come to. */
export function quickServicesOf(customer: Parameters<typeof openBatchOf>[0]) {
  const batch = openBatchOf(customer);
  const services = shownServices(batch?.services ?? []);
  const ticked = services.filter(({ selectedFlag }) => selectedFlag);
  const sum = ticked.reduce((total, { price, quantity }) => total + Number(price) * quantity, 0);
  return { services, ticked, sum, addressId: batch?.addressId };
}

/** A quick sale settles its services together with the goods. They are no part of the quotation that is made. */
export function withServices(kept: KeptSettlement, settlement: ChangedSettlement): ChangedSettlement {
  if (kept.settleType !== Number(salesSceneEnum.quickSales)) return settlement;
  const { ticked, sum } = quickServicesOf(kept);
  const { cartVO, totalPrice, totalPayPrice } = settlement;
  return {
    ...settlement,
    cartVO: { ...cartVO, productAttrsMap: kindNames },
    cartResDTO: {
      serviceProductInfos: ticked.map((service) => ({
        ...service,
        categoryName: kindNames[service.category],
      })),
    },
    totalPrice: cents(Number(totalPrice) + sum),
    totalPayPrice: cents(Number(totalPayPrice) + sum),
  };
}
