import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import { t } from '#/i18n/i18n';
import { type FullGifts, getFullGiftList as queryFullGifts } from './cartService';

interface GiftQuery {
  params: { newPromoId: string | number; needMoney?: string | number | null; needNum?: number };
  callBack?: (gifts: readonly FullGifts[]) => void;
}

/** The gifts that come with a promotion. */
export async function getFullGiftList({ params, callBack }: GiftQuery): Promise<void> {
  const { success, data, resCodeToMessage } = await KivLoading.during(() => queryFullGifts(params));
  if (success) callBack?.(data?.length ? data : [{ promotionId: params.newPromoId, manGifts: [] }]);
  else toast(resCodeToMessage || t('operationFailed'), 5000);
}
