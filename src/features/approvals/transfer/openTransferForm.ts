import { isHKTenant, isQuorlaTenant } from '#/i18n/tenant';
import { Actions } from '#/shell/Actions';
import type { TransferProduct } from './transferRecords';

/** Whether the company moves goods on request. */
export const hasTransfers = (): boolean => isHKTenant() || isQuorlaTenant();

/** Asks how a product is to be moved. Its whole record goes along into the application. */
export const openTransferForm = (product: TransferProduct): void =>
  Actions.push({ routeName: 'AddTransferProduct', props: { product } });
