import { isDeepStrictEqual } from 'node:util';
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { cartOf, changeCart, nextId, type Owner } from '../../cart/data/carts';
import { NONE } from '../../cart/data/cartsOffers';
import type { KeptCart, KeptLine } from '../../cart/data/keptCart';
import { addressesOf } from '../../customer/data/customerAddresses';
import type { Contract } from './contractRecords';
import { contractByCode, isPlaceKnown, standingOf } from './contracts';

const none = String(NONE);

const isOfContract = ({ cartType }: Owner) => Number(cartType) === orderTypeEnum.SmartComfortContract;

/** Where the work is done, as far as that place is still known. */
function destinationOf(contract: Contract): Pick<KeptCart, 'addressId' | 'locationId'> {
  const { userPin, address } = contract;
  const { provinceId, cityId, countyId, townId, addressDetail } = address;
  const known = addressesOf(userPin).find((one) => one.townId === townId && one.addressDetail === addressDetail);
  return {
    addressId: known?.addressId,
    locationId: isPlaceKnown(contract) ? [provinceId, cityId, countyId, townId].join('-') : '',
  };
}

/**
 * Puts what can still be ordered from a contract into its customer's cart. What staff take out or lower stays so until
 * something else is open, or the cart is empty.
 */
export function fillFromContract(owner: Owner & { externalOrderCode?: string }, shopId: number): void {
  const contract = isOfContract(owner) ? contractByCode(owner.externalOrderCode) : undefined;
  if (!contract || contract.userPin !== owner.userPin) return;
  const { goods } = standingOf(contract);
  const filled = { code: contract.code, open: Object.fromEntries(goods.map(({ skuId, num }) => [skuId, num])) };
  const known = cartOf(owner);
  if (known?.lines.length && isDeepStrictEqual(known.contract, filled)) return;
  changeCart(owner, shopId, (cart) => {
    cart.contract = filled;
    if (!cart.locationId) Object.assign(cart, destinationOf(contract));
    cart.lines = goods.map(
      ({ skuId, num, intentPrice: price }): KeptLine => ({
        id: nextId(),
        itemType: 1,
        skuId,
        num,
        isTicked: true,
        services: [],
        // Nothing more comes off what the customer has agreed to.
        ...(price !== undefined && { price, promotionId: none, singleId: none, hasNoCashGift: true }),
      }),
    );
  });
}
