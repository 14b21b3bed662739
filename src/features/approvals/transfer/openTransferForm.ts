import { isHKTenant, isQuorlaTenant } from '#/i18n/tenant';
import { Actions } from '#/shell/Actions';
import type { TransferProduct } from './records';

/** Whether the company moves goods on request. */
export const hasTransfers = (): boolean => isHKTenant() || isQuorlaTenant();

/** Asks how a product is to be moved. */
export const openTransferForm = ({ outSkuId, skuName, addrPrefix, mainPic }: TransferProduct): void =>
  Actions.push({ routeName: 'AddTransferProduct', props: { product: { outSkuId, skuName, addrPrefix, mainPic } } });
