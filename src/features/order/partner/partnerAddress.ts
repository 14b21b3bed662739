import type { UserInfo } from '#/features/session/sessionRecords';
import { configFunction } from '#/i18n/tenant';
import { EXTENDED_WARRANTY_DES_KEY, EXTENDED_WARRANTY_PAGE_URL, env } from '#/shell/config';
import type { MasterOrderDetail } from '../orderRecords';
import { encryptByDES } from './des';

/** A service, and the goods that it is to cover. */
export interface ChosenWarranty {
  checkedServiceSkuId?: string;
  checkedMainSkuId?: string;
  checkedCategoryCode?: string;
  /** Price of the goods. */
  yanBaoPrice?: number;
}

/** The number under which the partner knows the tenant. */
const extendeWarrantySourceByTenant = (): number => configFunction({ F0: 36, T4: 55, default: 36 });

const hidden = (text: unknown) => encryptByDES(String(text ?? ''), EXTENDED_WARRANTY_DES_KEY);

/** The partner's page for a service. The partner reads the values as they are, in this order. */
export function partnerAddress(chosen: ChosenWarranty, order: Partial<MasterOrderDetail>, staff: UserInfo): string {
  const { yanBaoPrice } = chosen;
  const pairs: ReadonlyArray<readonly [name: string, value: unknown]> = [
    ['skuId', chosen.checkedServiceSkuId],
    ['mainSkuId', chosen.checkedMainSkuId],
    ['submitTime', order.orderPayTime],
    ...(order.orderEndTime ? [['completeTime', order.orderEndTime] as const] : []),
    ['orderId', order.orderId],
    ['typeId', chosen.checkedCategoryCode],
    ['shopId', staff.shopId],
    ['guidePin', hidden(staff.pin)],
    ['guideName', hidden(staff.userName)],
    ['userPin', hidden(order.pin)],
    ['mainSkuPrice', yanBaoPrice ? hidden(yanBaoPrice) : ''],
    ['source', extendeWarrantySourceByTenant()],
  ];
  return `${EXTENDED_WARRANTY_PAGE_URL[env]}?${pairs.map(([name, value]) => `${name}=${value ?? ''}`).join('&')}`;
}
