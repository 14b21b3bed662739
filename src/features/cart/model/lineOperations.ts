import { toast } from '#/components/dialog/KivToast';
import { CARTTYPEEnum } from '#/features/permissions/permissions';
import { t } from '#/i18n/i18n';
import { hasNoAnswer } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import type { Effects } from '#/shell/store';
import type {
  CartDeletion,
  CartInfo,
  CartItem,
  CartLine,
  CartOwner,
  CartProduct,
  CartSkuItem,
  CartSuit,
} from '../cartRecords';
import { getQueryHangingOrder } from '../parked/handingOrderService';
import type { CartService } from './cartService';
import type { CartState } from './cartState';
import type { CartAnswer } from './loadCart';
import { operate } from './operate';
import { lastOfBurst } from './quantities';
import { ask, type CartName, cartRequest, ownerOf } from './question';

/** Gives the answer after a success, and nothing after a failure. */
type Operation<P, More = object> = (
  action: { params: CartOwner & P } & More,
  tools: Effects,
) => Promise<CartAnswer | undefined>;

interface SkuNumChange {
  /** Id of the line. */
  skuId: string;
  productType: number;
  num: number;
}

export interface PromotionChange {
  /** None to drop the promotion. */
  promotionId: string | number | null;
  cartChangePromotionProductRequestData: ReadonlyArray<{ id: string; [field: string]: unknown }>;
}

export interface LineOperations {
  changeCartSku: Operation<{ oldSkuId: string; skuItem: CartSkuItem }>;
  checkProduct: Operation<{ checkType: 0 | 1; productIdList: readonly string[]; suitIdList: readonly string[] }>;
  checkAllProduct: Operation<{ checkType: 0 | 1 }>;
  /** The quantity shows at once; of a burst of changes only the last goes out. */
  changeSkuNum: Operation<SkuNumChange>;
  /** `callBack` hears whether the price is taken; of a deposit also the code when it is out of range. */
  changePriceWithCart: Operation<
    { skuPrimaryId: string; changedPromotionId?: string | number; price: string | number },
    { callBack?: (isChanged: boolean, code?: string) => void }
  >;
  changePromotion: Operation<PromotionChange, { callBackRefreshProduct?: (line: CartProduct | CartSuit) => void }>;
  addGift: Operation<{
    cartSkuId?: string;
    promotionId?: string | number;
    newManPromotionId?: string | number | null;
    baseSkuItem: readonly CartItem[];
  }>;
  changeSkuDelivery: (action: DeliveryChange, tools: Effects) => Promise<void>;
  /** Tells the customer's prices to the store. */
  changePriceFinish: (
    action: { params: { cartId?: string }; callBack?: (data: unknown) => void; finishCallback?: () => void },
    tools: Effects,
  ) => Promise<void>;
  /** Ends when the service knows every change that shows. What needs the cart as it looks waits for it. */
  finishChanges: (action: object, tools: Effects) => Promise<void>;
}

interface SkuDelivery {
  skuUuid?: string;
  deliveryType: number | null;
  skuId: string;
}

interface DeliveryChange {
  params: CartOwner & { skuDeliveryList: SkuDelivery };
}

export type Emptying = { cartDeleteRequestData?: CartDeletion };

/** The line with this id after a change, wherever it stands. */
function changedLine(lines: CartInfo['productInfos'], id: unknown): CartProduct | CartSuit | undefined {
  const isIt = (goods?: { id?: unknown } | null) => goods?.id === id;
  const inLine = (line: CartLine): CartProduct | CartSuit | null | undefined => {
    if (line.productType === 1 && isIt(line.product)) return line.product;
    if (line.productType === 2 && isIt(line.suit)) return line.suit;
    if (line.productType === 4 && isIt(line.vsSuit)) return line.vsSuit;
    if (line.productType !== 3) return undefined;
    return line.manSuit?.productInfoVOList?.findLast((member) => isIt(member.product))?.product;
  };
  if (!Array.isArray(lines)) return undefined;
  return lines.map(inLine).findLast(Boolean) ?? undefined;
}

/** The price of a deposit isn't within its bounds. */
const OUT_OF_RANGE = ['9007', '2010244'];

interface Wish {
  params: CartOwner & SkuNumChange;
  tools: Effects;
  /** The number that shows meanwhile. */
  wantedNum: CartState['wantedNum'];
}

/** What changes the lines of a cart. The other of the two carts has the same. */
export function lineOperations(cart: CartName, service: CartService): LineOperations {
  const isSameLine = (a: Wish, b: Wish) => a.params.skuId === b.params.skuId && ownerOf(a.params) === ownerOf(b.params);
  /** The last change of how goods are delivered. */
  let delivery: Promise<unknown> = Promise.resolve();
  const quantities = lastOfBurst(isSameLine, ({ params, tools, wantedNum }: Wish) => {
    const settle = () => {
      // Another press may have come meanwhile.
      if (tools.select((s) => s[cart].wantedNum) === wantedNum)
        tools.put({ type: `${cart}/setWantedNum` as const, wantedNum: null });
    };
    return operate({
      cart,
      call: service.changeSkuNum,
      params,
      tools,
      before: delivery,
      succeed: settle,
      fail() {
        settle();
        const { cartInfos } = tools.select((s) => s[cart]);
        void tools.put({ type: `${cart}/SortCartInfos` as const, cartInfos });
      },
    });
  });
  const finish = () => Promise.all([quantities.finish(), delivery]);
  const saidByPage = cart === 'DeliveryProductCart' ? OUT_OF_RANGE : [];
  const change = <P extends CartOwner>(
    call: (request: P) => Promise<CartAnswer>,
    params: P,
    tools: Effects,
    then?: Pick<Parameters<typeof operate>[0], 'succeed' | 'fail' | 'saidByPage'>,
  ) => operate({ cart, call, params, tools, before: finish(), ...then });

  async function deliver({ params }: DeliveryChange, tools: Effects): Promise<void> {
    const request = cartRequest(params, tools);
    const before = finish();
    const question = ask(cart, request, tools);
    await before;
    const result = await service.changeSkuDelivery(request);
    if (!question.isCurrent()) return;
    const isLost = hasNoAnswer(result);
    if (!isLost && (!result.success || question.take()))
      void tools.put({ type: `${cart}/dealCartInfo` as const, result, pin: params.userPin });
    if (result.success) return;
    const shown = tools.select((s) => s[cart].cartInfos);
    tools.put({ type: `${cart}/setUnclear` as const });
    // Without an answer the cart itself tells what has become of it.
    void tools.put({ type: `${cart}/getCartInfo` as const, params }).then((isLoaded) => {
      if (isLost && isLoaded && tools.select((s) => s[cart].cartInfos) === shown) toast(t('networkError'), 5000);
    });
  }

  return {
    changeCartSku: ({ params }, tools) => change(service.changeCartSku, params, tools),
    checkProduct: ({ params }, tools) => change(service.checkProduct, params, tools),
    checkAllProduct: ({ params }, tools) => change(service.checkAllProduct, params, tools),
    addGift: ({ params }, tools) => change(service.addGift, params, tools),

    changeSkuNum({ params }, tools) {
      const wantedNum = { skuId: params.skuId, num: params.num };
      tools.put({ type: `${cart}/setWantedNum` as const, wantedNum });
      return quantities.change({ params, tools, wantedNum });
    },

    changePriceWithCart: ({ params, callBack }, tools) =>
      change(service.changeCartPrice, params, tools, {
        succeed: () => callBack?.(true),
        fail({ code }) {
          const refusal = String(code);
          if (saidByPage.includes(refusal)) callBack?.(false, refusal);
          else callBack?.(false);
        },
        saidByPage,
      }),

    changePromotion: ({ params, callBackRefreshProduct }, tools) =>
      change(service.changePromotion, params, tools, {
        succeed({ data }) {
          const line = changedLine(data?.productInfos, params.cartChangePromotionProductRequestData[0]?.id);
          if (line) callBackRefreshProduct?.(line);
        },
      }),

    changeSkuDelivery(action, tools) {
      const change = deliver(action, tools);
      delivery = change.catch(() => {});
      return change;
    },

    async changePriceFinish({ params, callBack, finishCallback }, tools) {
      await finish();
      const { cartId } = params;
      const customerPin = tools.select((s) => s.Common.currentCpin) ?? undefined;
      const { success, data } = await writeOnce({
        place: `negotiated cart ${cartId}`,
        // Other prices are sent anew.
        content: tools.select((s) => s[cart].cartInfos.totalPrice),
        write: () => service.changePriceFinish(params),
        look: () => getQueryHangingOrder(cartRequest({ cartType: CARTTYPEEnum.synergy, customerPin }, tools)),
        // The customer waits for prices no longer.
        isDone: ({ success, data }) => success && !data?.some((one) => String(one.cartId) === String(cartId)),
      });
      if (success) callBack?.(data);
      finishCallback?.();
    },

    async finishChanges() {
      await finish();
    },
  };
}
