import { toast } from '#/components/common/KivToast';
import { sayFailure } from '#/components/common/sayFailure';
import { CARTTYPEEnum } from '#/features/permissions/permissions';
import { handleParmasByIdentity } from '#/features/session/identity/identityRules';
import { t } from '#/i18n/i18n';
import { writeOnce } from '#/net/writeOnce';
import { Global } from '#/shell/Global';
import type { Effects } from '#/shell/store';
import { handleCartBySmartComfort } from '../settle/smartComfort';
import { delHangOrder, getQueryHangingOrder, getUserInfo, type ParkedSearch } from './handingOrderService';

const { commonSale, synergy } = CARTTYPEEnum;

/** The parked carts, then their customers. The newest question wins. */
export async function getHangingOrderData(
  { payload = { cartType: commonSale } }: { payload?: ParkedSearch },
  { put, select }: Effects,
): Promise<void> {
  put({ type: 'handingOrder/beginLoad', shownSearch: payload });
  const number = select((s) => s.handingOrder.load);
  const isNewest = () => select((s) => s.handingOrder.load) === number;
  const { userInfo, salesScene } = select((s) => s.Common);
  const showNothing = () => {
    put({ type: 'handingOrder/setHangOrderData', handingOrderData: null });
    put({ type: 'handingOrder/setUserInfo', userInfo: null });
  };

  const query = handleCartBySmartComfort(payload, salesScene);
  // Nobody negotiates with a shopkeeper.
  if (Global.identityInfo.isShopKeeper && query.cartType === synergy) return showNothing();
  const { success, data } = await getQueryHangingOrder(
    query.cartType === commonSale ? handleParmasByIdentity(query) : query,
  );
  if (!isNewest()) return;
  if (!success) return showNothing();
  const carts = data ?? [];
  put({ type: 'handingOrder/setHangOrderData', handingOrderData: carts.filter(({ skuList }) => skuList?.length) });
  if (!carts.length) return;

  const customerPinSet = carts.map(({ customerPin }) => customerPin).filter(Boolean);
  const customers = await getUserInfo({
    customerPinSet,
    shopId: userInfo.shopId,
    interfaceVersion: 1,
    size: customerPinSet.length,
  });
  if (customers.success && isNewest())
    put({ type: 'handingOrder/setUserInfo', userInfo: customers.data?.list ?? null });
}

interface Deletion {
  params: { id: string };
  /** Runs in every case. */
  finishCallback?: () => void;
}

export async function delHangingOrderData(
  { params, finishCallback }: Deletion,
  { put, select }: Effects,
): Promise<void> {
  try {
    const { success, resCodeToMessage } = await writeOnce({
      place: `parked cart ${params.id}`,
      write: () => delHangOrder(params),
      look: () => getQueryHangingOrder(select((s) => s.handingOrder.shownSearch)),
      isDone: ({ success, data }) => success && !data?.some(({ id }) => id === params.id),
    });
    if (!success) return sayFailure({ resCodeToMessage }, 'operationFailed', 5000);
    await put({ type: 'handingOrder/getHangingOrderData', payload: select((s) => s.handingOrder.shownSearch) });
    toast(t('alreadyDeleted'));
  } finally {
    finishCallback?.();
  }
}
