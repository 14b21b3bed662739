/*
 * Turns presses on the home's products into navigation. An order passes a chain of conditions: the
 * page must still be on top once the store's record arrives, the record must not be empty, and the
 * selling rights must allow it. Only then does the app's own detail page open. Sharing and star
 * products skip that chain and jump straight to the detail page of a mini app.
 */
import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { belongsToStore, maySell } from '#/features/permissions/maySell';
import { storeSwitchRights } from '#/features/permissions/permissions';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { cps_ma_uuid, virtual_shelf_ma_uuid } from '#/shell/miniApps';
import { dispatch, getStore } from '#/shell/store';
import { openPage } from '../../menuDispatch';
import type { StrategyProduct } from './productService';
import type { StarProduct } from './starList';

export const BUTTON_ACTION_TYPES = { ORDER: 'order', SHARE: 'share' } as const;
export type ButtonAction = (typeof BUTTON_ACTION_TYPES)[keyof typeof BUTTON_ACTION_TYPES];

/** Without a store nothing can be sold. Who may choose one is led there. */
function askForStore(): void {
  const { Common, PowerInfo } = getStore().getState();
  // The member has a store here, so its missing record means a failed query and not a lack of
  // permission.
  if (belongsToStore()) toast(t('queryFailed'));
  else if (storeSwitchRights(Common.userInfo, PowerInfo.powerInfoList).tenantStores) {
    KivDialog.showCommon({
      title: t('tips'),
      content: t('checkRecommendedProductsPleaseSwitchStore'),
      cancel: t('cancel'),
      confirm: t('switchStore'),
      onConfirm() {
        KivDialog.hide();
        Actions.push({ routeName: 'SwitchStore' });
      },
    });
  } else {
    KivDialog.showCommonOnlyConfirm({
      title: t('tips'),
      content: t('checkRecommendedProductsPleaseApplyStorePermission'),
      confirm: t('confirm'),
      onConfirm: KivDialog.hide,
    });
  }
}

/** Begins a sale of its own with a product. */
export async function sell({ skuId, skuName = '' }: StrategyProduct): Promise<void> {
  void dispatch({ type: 'Common/clearSmartComfortInfo' });
  const businessType = 'normal';
  // Taken before the wait for the store's record, so that a slow answer doesn't open a page or a
  // dialog over one the user has moved to meanwhile.
  const isStillOnTop = notePage();
  const shop = await dispatch({ type: 'Common/getShopInfoCache' });
  if (!isStillOnTop()) return;
  // An empty object counts as no store, just like a missing record.
  if (!shop || Object.keys(shop).length === 0) return askForStore();
  if (!maySell({ businessType })) return;
  // Awaited, so that forgetting the former customer is finished before the type of the new sale is
  // set and its page opens.
  await dispatch({ type: 'Common/forgetCustomer' });
  dispatch({ type: 'Common/setBusinessType', businessType });
  openPage('ProductDetail', skuName, { skuId });
}

const openDetail = (uuid: string, uriParams: object) =>
  jumpToMiniAppFunc({ uuid, path: '/productDetail', uriParams: { ...uriParams } }, null, false);

const share = ({ skuId }: StrategyProduct) =>
  openDetail(cps_ma_uuid, { channelCode: 'CT', channelToolCode: 'SELVO', skuId, pageSourceId: 'SELVO' });

/** What a press on a sale card does. */
export const handleProductButtonClick = (product: StrategyProduct, action: ButtonAction): void | Promise<void> =>
  action === BUTTON_ACTION_TYPES.ORDER ? sell(product) : share(product);

export const openStar = ({ skuCode, erpCode }: StarProduct): void =>
  openDetail(virtual_shelf_ma_uuid, { fromPage: 'SELVO_Home', skuCode, erpCode });
