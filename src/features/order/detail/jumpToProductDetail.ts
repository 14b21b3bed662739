import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch } from '#/shell/store';
import { setOrderDetailToProductDetailClick } from '#/shell/tracks/orders';
import type { Amount } from '#/shell/utils/amounts';
import type { MasterOrderLine } from '../orderRecords';

/** The product's page learns from where it was opened. */
const sourceType = { ORDER: 'order' } as const;

interface ProductJump {
  skuId?: MasterOrderLine['skuId'];
  skuPrice?: Amount;
  orderType?: number;
  isMasterOrder?: boolean;
  /** The customer buys as usual, whatever was sold last. */
  resetBusinessType?: boolean;
  eventTrackParams: { spmB: string; spmC: string };
}

/** Opens the product of an order's line. */
export function jumpToProductDetail(jump: ProductJump): void {
  const { skuId, skuPrice, orderType, isMasterOrder = false, resetBusinessType = false, eventTrackParams } = jump;
  setOrderDetailToProductDetailClick(
    { skuId: skuId ?? '', skuPrice: skuPrice ?? '', orderType },
    eventTrackParams.spmB,
    eventTrackParams.spmC,
    isMasterOrder ? undefined : t('quoDetToProductClickTra'),
  );
  if (resetBusinessType) dispatch({ type: 'Common/setBusinessType', businessType: 'normal' });
  Actions.push({
    routeName: 'ProductDetail',
    props: { skuId: String(skuId ?? ''), skuPrice, source: sourceType.ORDER },
  });
}
