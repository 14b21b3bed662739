import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { handleSettleParmasBySmartComfort } from '#/features/cart/settle/smartComfort';
import { levelOfCustomer } from '#/features/session/common/customer';
import { handleSettleParmasByIdentity } from '#/features/session/identity/identityRules';
import { getStore } from '#/shell/store';
import { shopAddressOf } from '../model/shopAddress';
import type { Settlement, SettleRequest } from '../records';

const EDUCATION = 'AppleEduDiscountsProductDetail';

const typesOfBusiness: Readonly<Record<string, number>> = {
  normal: orderTypeEnum.normal,
  publicSales: orderTypeEnum.Corporate,
  'normal-sellOnCredit': orderTypeEnum.CreditSaleNormal,
  'publicSales-sellOnCredit': orderTypeEnum.CreditSaleCorporate,
};

/** What a settlement is for, by the kind of sale and the page that opens it. */
export const settleTypeOf = (businessType: string, from?: string): number =>
  from === EDUCATION ? orderTypeEnum.AppleEducation : (typesOfBusiness[businessType] ?? orderTypeEnum.normal);

/** The type that goes out, which decides what the order may have. The kind of sale and the chosen identity have a say in it. */
export function sentTypeOf(settleType: number): number {
  const { salesScene } = getStore().getState().Common;
  return Number(handleSettleParmasByIdentity(handleSettleParmasBySmartComfort({ settleType }, salesScene)).settleType);
}

/** What every request about the order says of customer and store. */
export function settleRequest(settleType: number): SettleRequest {
  const state = getStore().getState();
  const { currentCpin, userInfo, shopInfo } = state.Common;
  return {
    settleType,
    userPin: currentCpin ?? '',
    ...levelOfCustomer(state),
    shopId: userInfo.shopId,
    shopName: shopInfo.name,
    shopAddressVO: shopAddressOf(shopInfo),
  };
}

export const sendTypes = { pickUp: 0, home: 1, both: 2 } as const;

/** How the goods reach the customer. */
export function sendTypeOf(settlement: Settlement | null): number {
  const types = settlement?.shipmentTypeSet;
  if (!types) return sendTypes.home;
  if (types.length > 1) return sendTypes.both;
  return Number(types[0]) ? sendTypes.home : sendTypes.pickUp;
}

/** For address pages: 0 when everything is picked up in the store. */
export const shipmentTypeOf = (settlement: Settlement | null): number => {
  const types = settlement?.shipmentTypeSet ?? [];
  return types.length > 1 ? 1 : Number(types[0] ?? 0);
};
