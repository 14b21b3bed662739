import { useState } from 'react';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteName, notePage, ownPlaceOf } from '#/shell/Actions';
import { pageCloser } from '#/shell/closePage';
import { ListLoadingStateEnum } from '#/shell/enums';
import { dispatch, getStore } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useIsClosed } from '#/shell/useRouteClosed';
import { SkipScan } from './SkipScan';
import type { PickupItem } from './shipmentRecords';
import { type CheckedCode, shipmentRequest } from './shipmentRequest';
import { templateOf, useSkipScantempletTypes } from './templates';

const ROUTE = 'ShipmentConfirm';

/**
 * Shows the order anew on a screen of its own. From each of these screens the way back leads to the entry, so that
 * those it covers are never seen again: they go, and the last piece of an order costs no more than the first.
 */
function openAnew(orderIdOrGoodsCode: string): void {
  dispatch({ type: 'Shipment/setLoadingState', loadingState: ListLoadingStateEnum.loading });
  const covered = ownPlaceOf(ROUTE);
  Actions.push({ routeName: ROUTE, props: { orderIdOrGoodsCode } });
  if (covered >= 0) Actions.deleteRoutes(covered, Actions.getCurrentRoutes().length - 1 - covered);
}

/** Checks the items of an order one by one, and lets them out. */
export function useItemCheck(orderIdOrGoodsCode: string, loadOrder: () => void) {
  const [productItem, setProductItem] = useState<PickupItem & { imagePrefix?: string }>();
  const [showPopup, setShowPopup] = useState(false);
  const isClosed = useIsClosed();
  const alone = useAlone();

  function refuse(): void {
    openAnew(orderIdOrGoodsCode);
    dispatch({ type: 'Shipment/setShowAlertDialog', showAlertDialog: true, des: t('inconsistentSKU') });
  }

  async function scanCallBack(item: PickupItem, code: CheckedCode, opensAnew = true): Promise<void> {
    // A scanner may read twice before its page is gone.
    if (alone.isLocked() || isClosed.current) return;
    const { Common, Shipment } = getStore().getState();
    const { tenantId, pin } = Common.userInfo;
    const payload = shipmentRequest(item, code, { tenantId, pin, goodsCode: Shipment.orderInfo.goodsCode });
    if (!payload) return refuse();
    const isStillOnTop = notePage();
    const closeScanner = getCurrentRouteName().at(-1) === ROUTE ? undefined : pageCloser();
    await alone(() => dispatch({ type: 'Shipment/checkOutForCode', skuId: item.skuId, payload }));
    // Whoever has left meanwhile may be busy with another order.
    if (isClosed.current) return;
    if (opensAnew && isStillOnTop()) return openAnew(orderIdOrGoodsCode);
    closeScanner?.();
    loadOrder();
  }

  /** A code that holds nothing is no code of these goods. */
  function takeScanned(item: PickupItem, data: string, codeType?: string | null): void {
    const text = data.trim();
    if (text) void scanCallBack(item, { data: text, codeType });
    else if (!alone.isLocked() && !isClosed.current) refuse();
  }

  function scanProduct(item: PickupItem, imagePrefix?: string): void {
    setProductItem({ ...item, imagePrefix });
    if (item.skipScanFlag) {
      setShowPopup(true);
      return;
    }
    const { tipText = 'scanProductCode', placeholderText } = templateOf(item.templetType) ?? {};
    const mayBeSkipped = useSkipScantempletTypes.includes(item.templetType);
    void dispatch({
      type: 'Common/toScanPage',
      payload: {
        useScanPageV2: true,
        returnV1ScanResult: true,
        maxRetryTime: 3,
        needRecheckSingleResult: true,
        tipText: t(tipText),
        placeholderText: placeholderText && t(placeholderText),
        otherPageContainerAttribute: mayBeSkipped
          ? { rightCon: <SkipScan onPress={() => void scanCallBack(item, {})} /> }
          : undefined,
      },
      scanCallback: ({ data, codeType }) => takeScanned(item, data, codeType),
    });
  }

  return {
    productItem,
    showPopup,
    scanProduct,
    closePopup: () => setShowPopup(false),
    confirmPopup() {
      setShowPopup(false);
      if (productItem) void scanCallBack(productItem, { data: String(productItem.skuId) }, false);
    },
  };
}
