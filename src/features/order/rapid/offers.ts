import type { MessageKey } from '#/i18n/i18n';
import { ClaimFlagEnum, OrderStatusEnumOld as STATE, shouldShowPickupCodeByStatus } from './rapidEnums';
import type { ChannelOrder, InnerOrder } from './rapidRecords';

export type ChannelOffer = 'pickupCode' | 'claim';

export const channelOfferTexts: Readonly<Record<ChannelOffer, MessageKey>> = {
  pickupCode: 'rapidViewPickupCode',
  claim: 'rapidClaimPerformance',
};

const offersOf = (hasCode: boolean, canClaim: boolean): readonly ChannelOffer[] => [
  ...(hasCode ? (['pickupCode'] as const) : []),
  ...(canClaim ? (['claim'] as const) : []),
];

/** What can be done with an order of the channel now. Where its flags are missing, the service decides. */
export function channelOffers({ orderStatus, pickupCodeFlag, claimFlag }: ChannelOrder): readonly ChannelOffer[] {
  const isOpen = shouldShowPickupCodeByStatus(orderStatus);
  return offersOf(isOpen && pickupCodeFlag !== false, claimFlag ? claimFlag === ClaimFlagEnum.CAN_CLAIM : isOpen);
}

const claimable: readonly unknown[] = [STATE.OUTGOING, STATE.TO_BE_SELF_PICKED];
const over: readonly unknown[] = [STATE.CANCELED, STATE.COMPLETED];

/** The same for the store's own order behind it. */
export function innerOffers({ orderState, shopPin, goodsCode }: Partial<InnerOrder>): readonly ChannelOffer[] {
  if (!orderState) return [];
  const isFree = shopPin === null || shopPin === undefined;
  return offersOf(Boolean(goodsCode) && !over.includes(orderState), isFree && claimable.includes(orderState));
}
