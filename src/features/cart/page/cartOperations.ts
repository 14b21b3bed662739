/*
 * Builds the operations that the cart's rows call, for the cart that the sale kind selects. Most
 * of them add the owner to their parameters and dispatch to that cart's model; in edit mode ticks
 * change only the page's own selection. Since the operations outlive single renders, they read
 * mode, owner and address at the moment of the press. Ticks, promotions and gift offers run under
 * alone, so a second press meanwhile is left out, whereas number changes and deletions are sent
 * directly.
 */
import type { Dispatch, SetStateAction } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { openPage } from '#/features/product/detail/openPage';
import type { SaleKind } from '#/features/product/saleKind';
import { getProductCarToDeatilByTenantConfig } from '#/features/product/tenant/detailTenant';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { salesSceneTypes } from '#/shell/enums';
import { dispatch, getStore } from '#/shell/store';
import type { Alone } from '#/shell/useAlone';
import type { Amount } from '#/shell/utils/amounts';
import { parseRecord } from '#/shell/utils/records';
import type { CartDeletion, CartLine, CartManSuit, CartOwner, CartProduct, CartPromotion } from '../cartRecords';
import type { PromotionChange } from '../model/lineOperations';
import { numberOf } from './bargain';
import { regionOfAddress } from './cartRegion';
import {
  type CheckIds,
  changeSelection,
  collectMerchantGroupCheckIds,
  isMerchantGroupChecked,
  type Selection,
} from './selection';
import { cartOf } from './useCart';

/** Whatever isn't a number of pieces counts as one. */
export const piecesTyped = (typed: number | string): number => (/^[1-9]\d*$/.test(String(typed)) ? Number(typed) : 1);

/** What opens above the page for one line. */
export type SheetName = 'delivery' | 'promotion' | 'singleDiscount' | 'cashGift' | 'sku' | 'bargain';
export interface OpenSheet {
  name: SheetName;
  /** Id of the line. */
  id: string;
}

export interface OperatedPage {
  kind: SaleKind;
  /**
   * A function, so that each request names the owner of that moment and not the one at opening.
   */
  owner: () => CartOwner;
  /** Leaves out what is pressed while a change is under way. */
  alone: Alone;
  /**
   * Used here only as the way back from the product page, to refresh the cart.
   */
  load: () => Promise<void>;
  /**
   * Takes an updater, so that quick ticks in edit mode build on one another and not on an old
   * selection.
   */
  select: Dispatch<SetStateAction<Selection>>;
  openSheet: (sheet: OpenSheet) => void;
}

const state = () => getStore().getState();

/** The most that a contract allows of a line; no number where it sets no limit. */
function contractLimit(extInfo: CartProduct['extInfo']): number {
  if (!extInfo) return 0;
  // extInfo comes either as a record or as its text; text is parsed first, and a result of nothing
  // is read as no limit.
  const record = typeof extInfo === 'string' ? parseRecord<{ contractMaxNum?: Amount }>(extInfo) : extInfo;
  return numberOf(record?.contractMaxNum);
}

/** What the rows of the cart can start. They stay the same for as long as the page is open. */
export function cartOperations({ kind, owner, alone, load, select, openSheet }: OperatedPage) {
  const { prefix, pageFrom } = kind;
  const cart = cartOf(kind);
  // A function because the mode can change after the operations were made; a stored value would go
  // on sending ticks the old way.
  const isEdit = () => state()[cart].isEdit;

  const checkProduct = (change: Partial<CheckIds> & { checkType: boolean }): Promise<void> =>
    alone(async () => {
      // Callers name only the kind they tick; the other list goes out empty.
      const { checkProductIdList: productIdList = [], checkSuitIdList: suitIdList = [], checkType } = change;
      // In edit mode nothing is sent: the ticks mark lines for editing and leave the cart's own
      // ticks alone.
      if (isEdit()) return select((selection) => changeSelection(selection, change, checkType));
      const params = { ...owner(), checkType: checkType ? 1 : 0, productIdList, suitIdList } as const;
      await dispatch({ type: `${cart}/checkProduct` as const, params });
    });

  function openGifts(currentManSuit: CartManSuit): void {
    // Has to come before the page opens, because the page is handed only the cart's name and
    // pageFrom; the offer itself waits in the store.
    dispatch({ type: `${cart}/setCurrentManSuit` as const, currentManSuit });
    openPage(`${prefix}CartAddGift`, { cart, ...(pageFrom && { pageFrom }) });
  }

  return {
    openSheet,
    checkProduct,
    openGifts,

    toggleMerchantGroupCheck(lines: readonly CartLine[]): void {
      const ids = collectMerchantGroupCheckIds(lines);
      // A group in which nothing can be ticked sends no request.
      if (!ids.checkProductIdList.length && !ids.checkSuitIdList.length) return;
      // In edit mode the group's state is judged inside the updater, against the latest selection;
      // otherwise by the lines' own ticks. Either way the group is set to the opposite.
      if (isEdit()) select((selection) => changeSelection(selection, ids, !isMerchantGroupChecked(lines, selection)));
      else void checkProduct({ ...ids, checkType: !isMerchantGroupChecked(lines) });
    },

    changeSkuNum(typed: number | string, productType: number, id: string, extInfo?: CartProduct['extInfo']): void {
      // "12" gives 12, while "", "0", "1.5" and "012" give 1.
      let num = piecesTyped(typed);
      const isOfContract = state().Common.salesScene === salesSceneTypes.contractSales;
      // NaN turns the limit off, since no comparison with it is true: 8 > NaN is false, and 8 is
      // sent. With a contract limit of 5, a wish for 8 shows the message with 5 and sends 5.
      const limit = isOfContract ? contractLimit(extInfo) : Number.NaN;
      if (num > limit) {
        toast(t('maxAllowOrderItems', [limit]));
        num = limit;
      }
      void dispatch({ type: `${cart}/changeSkuNum` as const, params: { ...owner(), productType, skuId: id, num } });
    },

    changePromotion: (change: PromotionChange): Promise<void> =>
      alone(() => dispatch({ type: `${cart}/changePromotion` as const, params: { ...owner(), ...change } })),

    deleteCart(wanted: Partial<CartDeletion>): void {
      // The request has all four lists, and the caller's replace the empty ones. A list passed as
      // undefined would replace its empty one too, so leave the key out instead.
      const cartDeleteRequestData = {
        suitIdList: [],
        productIdList: [],
        serveIdList: [],
        promotionRequestData: [],
        ...wanted,
      };
      void dispatch({ type: `${cart}/deleteCart` as const, params: { ...owner(), cartDeleteRequestData } });
    },

    /** The gifts that a line's own promotion offers. */
    openFullGifts: ({ id, selectedNewManGiftList }: CartProduct, promotion: CartPromotion): Promise<void> =>
      alone(() => {
        const { promotionId, needMoney, needNum, kivPromotionMessage } = promotion;
        // Noted before the request starts. If another page is on top when the answer comes, the
        // gift page doesn't open over it.
        const isStillOnTop = notePage();
        return dispatch({
          type: `${cart}/getFullGiftList` as const,
          params: { newPromoId: promotionId, needMoney, needNum },
          callBack([offer]) {
            if (!isStillOnTop()) return;
            // Choices already made, by skuId. They win over the state in the offer, so reopening
            // the page keeps them; gifts not among them take the offer's state, and without
            // earlier choices the map is empty.
            const chosen = new Map(selectedNewManGiftList?.map((gift) => [gift.skuId, gift.giftSelectState]));
            openGifts({
              manGifts: (offer?.manGifts ?? []).map((gift) => ({
                ...gift,
                giftSelectState: chosen.get(gift.skuId) ?? gift.giftSelectState,
              })),
              cartSkuId: id,
              newManPromotionId: offer?.promotionId,
              giftNum: offer?.optionalGiftNum,
              kivPromotionMessage,
            });
          },
        });
      }),

    /** Not every tenant's cart leads to the products. */
    openDetail:
      cart === 'ProductCart' && !pageFrom && getProductCarToDeatilByTenantConfig().enableProductCarToDetail
        ? ({ skuId, vexaPrice, showPrice }: CartProduct): void => {
            // Read at the press, so an address changed since the cart opened is the one that goes
            // along.
            const { checkAddress } = state()[cart];
            const props = { skuId, skuPrice: vexaPrice || showPrice, pageFrom: 'ProductCart' } as const;
            // Without an addressId the page gets null, not a region of empty ids.
            const productCartAddress = checkAddress?.addressId ? regionOfAddress(checkAddress) : null;
            // The customer may have been let go there.
            const reload = () => void (state().Common.currentCpin && load());
            Actions.push({
              routeName: 'ProductDetail',
              props: { ...props, productCartAddress, ProductCartCallBack: reload },
            });
          }
        : undefined,
  };
}

/**
 * addServices isn't made by cartOperations but has to be added to its result, so callers must
 * expect it to be absent.
 */
export interface CartOperations extends ReturnType<typeof cartOperations> {
  /** In quick sales: looks up services for the goods of a category. */
  addServices?: (category: string) => void;
}
