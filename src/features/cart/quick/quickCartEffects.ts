/*
 * Holds the effects of the quick-sale cart, where goods and the services of a batch share one
 * list. Changes to lines of goods come from the shared cart model, while services have their own
 * path: a change is sent, then the whole cart is loaded and shows the result. Quantities are
 * gathered into bursts, so loading the cart, deleting and changing the address first set
 * `finishChanges` going. What arrives is stored together with its sorted lines by `SortCartInfos`.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { hasNoAnswer, type ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import type { Effects } from '#/shell/store';
import type { AddedGoods, CartAddition, CartInfo, CartOwner, CartProduct, CartSuit } from '../cartRecords';
import { refuseGoods, shopLocationOf } from '../model/addGoods';
import { quickCartService } from '../model/cartService';
import { type Emptying, lineOperations } from '../model/lineOperations';
import { type CartAnswer, type CartArrival, dealWithCart, loadCart } from '../model/loadCart';
import { operate } from '../model/operate';
import { lastOfBurst } from '../model/quantities';
import { cartRequest, ownerOf } from '../model/question';
import { ownCart } from '../model/sharedCart';
import { skuPanel } from '../model/skuPanel';
import { codeOf, sortQuickCart } from '../sortQuickCart';
import { QUICK_CART, type ServiceChange, updateServiceProduct as updateService } from './quickCartService';

export { getFullGiftList } from '../model/fullGifts';

const cart = 'ProductCartForQuick';

/**
 * `finishChanges` is taken out under another name because it covers just the lines of goods. The
 * one exported below also ends the bursts of services.
 */
const { finishChanges: finishLines, ...lines } = lineOperations(cart, quickCartService);
export const {
  changeCartSku,
  checkProduct,
  checkAllProduct,
  changeSkuNum,
  changePriceWithCart,
  changePromotion,
  addGift,
  changeSkuDelivery,
  changePriceFinish,
} = lines;

export const { getProductDetailInfo, getProductExtendedWarrantyInfo } = skuPanel(cart);

/**
 * Flattens the cart into single lines. An entry gives its product or its suit; a `manSuit` is
 * opened and its members are treated the same way. An entry with none of these adds nothing.
 */
const linesOf = (info?: Pick<Partial<CartInfo>, 'productInfos'>): Array<CartProduct | CartSuit> =>
  (info?.productInfos ?? []).flatMap(
    ({ product, suit, vsSuit, manSuit }) =>
      product ?? suit ?? vsSuit ?? linesOf({ productInfos: manSuit?.productInfoVOList }),
  );

type Added = AddedGoods | readonly AddedGoods[];

/** Puts goods into the cart, and gives back what came of it. */
export async function addCart({ params }: { params: CartAddition }, tools: Effects): Promise<ServiceResult<Added>> {
  const shopLocationId = shopLocationOf(tools.select((s) => s.Common.shopInfo));
  const request = cartRequest({ ...params, shopLocationId }, tools);
  const { cartType, userPin } = request;
  // Has to be read before the write: `isDone` can recognise the new goods just by comparing with
  // these lines.
  const known = linesOf(tools.select((s) => s[cart].cartInfos));
  const result = await writeOnce<Added, CartInfo>({
    place: `quick cart ${ownerOf(request)}`,
    content: request,
    write: () => ownCart(quickCartService.getAddCartItem, tools, quickCartService)(request),
    look: () => quickCartService.getCartInfo({ cartType, userPin }),
    isDone({ data }) {
      const added = linesOf(data).filter(({ id, num }) => !known.some((one) => one.id === id && one.num === num));
      // Gives false when nothing differs, otherwise the added lines themselves.
      return added.length > 0 && added;
    },
  });
  // Three outcomes are told apart: success, an unknown outcome, and a refusal. A refusal shows its
  // reason on a second line, and the filter drops that line when there is no reason.
  if (result.success) toast(t('addToCartSuccess'));
  else if (hasNoAnswer(result)) refuseGoods(result);
  else toast([t('addToCartFailed'), result.resCodeToMessage].filter(Boolean).join('\n'), 5000);
  return result;
}

interface Load {
  params: CartOwner;
  addressId?: string;
}

/**
 * `before` is work already under way when the call is made, handed on to `loadCart` together with
 * the request.
 */
function load({ params, addressId }: Load, before: Promise<unknown>, tools: Effects): Promise<CartInfo | false> {
  const call = ownCart(quickCartService.getCartInfo, tools, quickCartService);
  return loadCart({ cart, call, request: cartRequest(params, tools), addressId, before }, tools);
}

/** The cart, or false when it could not be had. `addressId` goes before the cart's own address. */
export const getCartInfo = (action: Load, tools: Effects): Promise<CartInfo | false> =>
  load(action, tools.put({ type: 'ProductCartForQuick/finishChanges' }), tools);

export async function dealCartInfo(arrival: CartArrival, tools: Effects): Promise<void> {
  const silentCode = await dealWithCart(cart, arrival, tools);
  // A code that comes back here is reported through `handleCatchError` and not shown as a toast.
  if (silentCode)
    handleCatchError('ProductCartForQuick的dealCartInfo方法', `特殊编码不展示错误信息code：${silentCode}`);
}

/** Takes lines out of the cart; without `cartDeleteRequestData`, all of them. */
export async function deleteCart(
  { params }: { params: CartOwner & Emptying },
  tools: Effects,
): Promise<CartAnswer | undefined> {
  const before = tools.put({ type: 'ProductCartForQuick/finishChanges' });
  return operate({ cart, call: quickCartService.deleteCart, params, tools, before });
}

interface AddressChange {
  params: CartOwner & { addressId?: string | number; locationId: string };
  callBack?: () => void;
}

export async function changeAddress(
  { params, callBack }: AddressChange,
  tools: Effects,
): Promise<CartAnswer | undefined> {
  const before = tools.put({ type: 'ProductCartForQuick/finishChanges' });
  const { cartType, userPin } = params;
  // Loads the cart of the same owner again, without an `addressId`, so the address that failed
  // isn't asked for once more.
  const fail = () => void tools.put({ type: 'ProductCartForQuick/getCartInfo', params: { cartType, userPin } });
  const answer = await operate({ cart, call: quickCartService.changeAddress, params, tools, before, fail });
  // Runs just when `operate` gives an answer back.
  if (answer) callBack?.();
  return answer;
}

interface Change {
  params: ServiceChange & Partial<CartOwner>;
}

/** Changes a service of the batch. The cart that then loads shows what came of it, also when no answer did. */
async function changeService({ params }: Change, tools: Effects, settle = () => {}): Promise<void> {
  const { put, select } = tools;
  await KivLoading.during(async () => {
    // Kept for the comparison at the end, which tells by identity whether the cart has changed
    // since.
    const { cartInfos } = select((s) => s[cart]);
    const answer = await updateService(params);
    // A refusal is told at once. A lost answer says nothing yet, because the cart may still show
    // that the change arrived.
    if (!answer.success && !hasNoAnswer(answer)) toast(answer.message || t('operationFailed'));
    // Comes after the answer and before the load, so a wished quantity is dropped in time for the
    // loaded one to show.
    settle();
    const owner = {
      cartType: cartInfos.cartType ?? params.cartType ?? QUICK_CART,
      userPin: select((s) => s.Common.currentCpin),
    };
    // Waits for `finishLines`, not for `finishChanges`: a quantity change runs inside
    // `quantities`, and finishing those here would make it wait for itself.
    const isLoaded = await load({ params: owner }, finishLines({}, tools), tools);
    const { cartInfos: shown } = select((s) => s[cart]);
    // If the load failed, the lines are built again from the cart in the store. If it worked but
    // the answer was lost and the cart is still the same object, the change had no visible effect,
    // and the user is told. A cart that did change speaks for itself.
    if (!isLoaded) void put({ type: 'ProductCartForQuick/SortCartInfos', cartInfos: shown });
    else if (hasNoAnswer(answer) && shown === cartInfos) toast(t('networkError'));
  });
}

interface QuantityChange {
  params: Pick<ServiceChange, 'batchCode' | 'category' | 'productCode'>;
  /** Of the line. */
  id: string;
  num: number;
}
interface Wish extends QuantityChange {
  tools: Effects;
}

/** What makes one quantity of another. */
const stepTo = (num: number, now: number): Pick<ServiceChange, 'operationType' | 'quantity'> => {
  // `quantity` means the full number for `set`, but the difference for the other two: from 3 to 5
  // is an increase of 2, from 3 to 2 a decrease of 1.
  if (num === now) return { operationType: 'set', quantity: num };
  return { operationType: num > now ? 'increase' : 'decrease', quantity: Math.abs(num - now) };
};

/**
 * Wishes with the same line id belong to one burst, and the last of them is sent.
 */
const quantities = lastOfBurst<Wish, void>(
  (a, b) => a.id === b.id,
  async ({ params, id, num, tools }) => {
    // Read when the burst is sent. The presses changed `wantedNum` but not `cartInfos`, so this is
    // still the service's own number: 4, 5, 6 from 3 gives one increase of 3.
    const { cartInfos } = tools.select((s) => s[cart]);
    // Both code and category must match, so the same service under another category isn't taken
    // for this one.
    const service = cartInfos.serviceProductInfos?.find(
      ({ productCode, category }) => productCode === params.productCode && codeOf(category) === params.category,
    );
    // A service that isn't in the cart counts as 0, so a wish for 2 becomes an increase of 2.
    const change = { ...params, updateSceneEnum: 'update' as const, ...stepTo(num, service?.quantity ?? 0) };
    await changeService({ params: change }, tools, () => {
      // Another line may have been pressed meanwhile.
      if (tools.select((s) => s[cart].wantedNum)?.skuId === id)
        tools.put({ type: 'ProductCartForQuick/setWantedNum', wantedNum: null });
    });
  },
);

/** Several presses make one change, from the quantity that the service knows. */
export async function changeServiceNum(change: QuantityChange, tools: Effects): Promise<void> {
  const { id: skuId, num } = change;
  // Set before the request so that the press shows at once. There is one `wantedNum` for the whole
  // cart, and its `skuId` holds the id of the line.
  tools.put({ type: 'ProductCartForQuick/setWantedNum', wantedNum: { skuId, num } });
  await quantities.change({ ...change, tools });
}

export async function updateServiceProduct(change: Change, tools: Effects): Promise<void> {
  // Quantities still waiting go out first; otherwise ticking or deleting a service could overtake
  // the number pressed before it.
  await quantities.finish();
  await changeService(change, tools);
}

export async function finishChanges(action: object, tools: Effects): Promise<void> {
  // Goods and services are finished side by side, and this ends when both have.
  await Promise.all([finishLines(action, tools), quantities.finish()]);
}

export async function SortCartInfos({ cartInfos }: { cartInfos: Partial<CartInfo> }, { put }: Effects): Promise<void> {
  put({
    type: 'ProductCartForQuick/setCartInfos',
    cartInfos,
    unusableSortProductList: sortQuickCart(cartInfos),
    merchantProductGroups: [],
  });
}
