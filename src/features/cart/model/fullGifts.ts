import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { type FullGifts, getFullGiftList as queryFullGifts } from './cartService';

interface GiftQuery {
  params: { newPromoId: string | number; needMoney?: string | number | null; needNum?: number };
  callBack?: (gifts: readonly FullGifts[]) => void;
}

/** The gifts that come with a promotion. */
export async function getFullGiftList({ params, callBack }: GiftQuery): Promise<void> {
  const { success, data, resCodeToMessage } = await KivLoading.during(() => queryFullGifts(params));
  if (success) callBack?.(data?.length ? data : [{ promotionId: params.newPromoId, manGifts: [] }]);
  else sayFailure({ resCodeToMessage }, 'operationFailed', 5000);
}
