import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import type { CommonState } from '#/features/session/commonState';
import { levelOfCustomer } from '#/features/session/customer';
import { getStore, type Sale } from '#/shell/store';
import { type Amount, computerPlus } from '#/shell/utils/amounts';
import { shopAddressOf } from '../model/shopAddress';
import type { Settlement, SettleRequest } from '../settlementRecords';
import type { PaidDeposit } from './terms';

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

/** What every request about the order says of customer and store. */
export function settleRequest(settleType: number, deposit?: PaidDeposit, sale: Sale = getStore()): SettleRequest {
  const state = sale.getState();
  const { currentCpin, userInfo, shopInfo } = state.Common;
  if (deposit) {
    const { trialOrderCode, userPin } = deposit;
    return { settleType, trialOrderCode, userPin, shopId: userInfo.shopId, shopName: shopInfo.name };
  }
  return {
    settleType,
    userPin: currentCpin ?? '',
    ...levelOfCustomer(state),
    shopId: userInfo.shopId,
    shopName: shopInfo.name,
    shopAddressVO: shopAddressOf(shopInfo),
  };
}

/** Whether the customer has the account that walk-in customers share. */
export const isOfPublic = ({ isPublicPin, publicPin }: CommonState, deposit?: PaidDeposit): boolean =>
  deposit ? (deposit.isCommonPin ?? deposit.userPin === publicPin) : isPublicPin;

/** What the customer pays now. */
export function amountToPay({ totalPayPrice, deliveryDepositTotalPayPrice: paid }: Settlement): Amount {
  return Number(paid) ? Math.max(0, computerPlus(totalPayPrice, -Number(paid))) : totalPayPrice;
}

export const sendTypes = { pickUp: 0, home: 1, both: 2 } as const;

/** How the goods reach the customer. */
export function sendTypeOf(settlement: Pick<Settlement, 'shipmentTypeSet'> | null): number {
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
