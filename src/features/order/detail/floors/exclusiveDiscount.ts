/*
 * Holds the tenant's rules for discounts that a store grants by itself: which labels are used,
 * when the checkout floor appears, which activities are listed and which amount an order shows.
 * Everything goes through one table of configurations, where T3 differs from all other tenants.
 * The exported functions look the tenant up at each call, so none of the answers is fixed when the
 * module loads.
 */
import type { MessageKey } from '#/i18n/i18n';
import { configFunction, type TenantTable } from '#/i18n/tenant';
import type { Amount } from '#/shell/utils/amounts';
import type { MasterOrderDetail } from '../../orderRecords';

/** `discountTypeCode` of a discount activity. */
export const ActDiscountTypeEnum = { variousMatesDiscount: '0', shopExclusive: '1', bundleDeal: '2' } as const;
/** How the subsidy for old goods is given. */
export const discountTypeEnum = { InstantDiscount: '0', CashBack: '1' } as const;

interface ShopExclusiveDiscountConfig {
  /** The store grants no other discounts than its own. */
  onlyExclusiveDiscountTab: boolean;
  /**
   * The three labels are separate because they can differ within a tenant: T3 uses one text for
   * the floor and the dialog and another for the order detail.
   */
  floorLabelKey: MessageKey;
  dialogTitleKey: MessageKey;
  orderDetailLabelKey: MessageKey;
  showFloorOnlyWhenHasExclusiveActivity: boolean;
}

const configs: TenantTable<ShopExclusiveDiscountConfig> = {
  T3: {
    onlyExclusiveDiscountTab: true,
    floorLabelKey: 'storeSpecialDiscount',
    dialogTitleKey: 'storeSpecialDiscount',
    orderDetailLabelKey: 'premiumExclusiveDiscount',
    showFloorOnlyWhenHasExclusiveActivity: true,
  },
  default: {
    onlyExclusiveDiscountTab: false,
    floorLabelKey: 'storeExclusiveDiscount',
    dialogTitleKey: 'storeExclusiveDiscount',
    orderDetailLabelKey: 'storeExclusiveDiscount',
    showFloorOnlyWhenHasExclusiveActivity: false,
  },
};

/**
 * A function and not a constant, so a change of tenant takes effect at the next call.
 */
const getShopExclusiveDiscountConfigByTenant = (): ShopExclusiveDiscountConfig => configFunction(configs);
export const isOnlyExclusiveDiscountTabByTenant = (): boolean =>
  getShopExclusiveDiscountConfigByTenant().onlyExclusiveDiscountTab;
export const getShopExclusiveFloorLabelKeyByTenant = (): MessageKey =>
  getShopExclusiveDiscountConfigByTenant().floorLabelKey;
export const getShopExclusiveDialogTitleKeyByTenant = (): MessageKey =>
  getShopExclusiveDiscountConfigByTenant().dialogTitleKey;
export const getOrderDetailExclusiveDiscountLabelKeyByTenant = (): MessageKey =>
  getShopExclusiveDiscountConfigByTenant().orderDetailLabelKey;

interface Activity {
  discountTypeCode?: string;
}

const isExclusive = ({ discountTypeCode }: Activity) => discountTypeCode === ActDiscountTypeEnum.shopExclusive;

/** Whether the checkout has anything to say about the store's own discounts. */
export function shouldShowShopExclusiveFloor(
  discounts?: { actInfoList?: readonly Activity[] | null; unavailableReason?: string | null } | null,
): boolean {
  // Without any data the floor stays hidden; an object with an empty list can still show it
  // through its reason.
  if (!discounts) return false;
  const activities = discounts.actInfoList ?? [];
  // With a single activity of code '0' this is false for T3, which wants a store-exclusive one,
  // and true elsewhere, where any activity will do.
  const isOnOffer = getShopExclusiveDiscountConfigByTenant().showFloorOnlyWhenHasExclusiveActivity
    ? activities.some(isExclusive)
    : activities.length > 0;
  // A reason why discounts are unavailable is worth showing even when no activity is on offer.
  return isOnOffer || Boolean(discounts.unavailableReason);
}

/** @public */
export function filterShopExclusiveActInfoList<A extends Activity>(
  activities?: readonly A[] | null,
): readonly A[] | null | undefined {
  // For T3 a missing list becomes an empty one. For other tenants the argument is returned as it
  // came, null included, so callers must handle that.
  return isOnlyExclusiveDiscountTabByTenant() ? (activities ?? []).filter(isExclusive) : activities;
}

export type DiscountedOrder = Pick<
  Partial<MasterOrderDetail>,
  'totalStoreExclusiveDiscount' | 'variousMatesDiscount'
> & { totalVariousMatesDiscount?: Amount };

/** Quotations carry the discount under another name. */
export type DiscountedOrderType = 'master' | 'provisional';

export function getOrderDetailExclusiveDiscountAmount(
  order: DiscountedOrder,
  orderType: DiscountedOrderType = 'master',
): Amount {
  const { totalStoreExclusiveDiscount, variousMatesDiscount, totalVariousMatesDiscount } = order;
  if (isOnlyExclusiveDiscountTabByTenant()) {
    // The order of this list is the priority: the first amount that isn't zero wins. With '0.00',
    // nothing and '8' the result is '8', since Number('0.00') is 0.
    const amounts = [totalStoreExclusiveDiscount, variousMatesDiscount, totalVariousMatesDiscount];
    return amounts.find((amount) => Number(amount ?? 0) !== 0) ?? 0;
  }
  // Here the store-exclusive total plays no part: an order with just that field set to 9 gives 0,
  // and its row is hidden.
  return (orderType === 'provisional' ? totalVariousMatesDiscount : variousMatesDiscount) ?? 0;
}
