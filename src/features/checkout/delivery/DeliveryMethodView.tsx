/*
 * Lets staff choose how and on which days the goods of an order arrive, and saves that choice.
 * Goods live in the checkout state of the model that useSaleKind gives: keepDates writes them by
 * dispatch, useCheckout reads them back, and DeliveryPage gets them as props. On opening, the
 * goods are passed down only after allDone and showGoodsOf have settled. Saving checks the goods
 * of each kind, merges the choice with the order and dispatches submitSendTime with close as its
 * callback. The isClosed ref is shared by the asynchronous steps, which must not act as if the
 * page were still open.
 */
import { useEffect, useRef, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { handleLocationId } from '#/features/cart/settle/locationId';
import { useSaleKind } from '#/features/product/saleKind';
import { t } from '#/i18n/i18n';
import { useClosePage } from '#/shell/closePage';
import type { Dispatch } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import type { DeliveryGoods } from '../deliveryRecords';
import { allDeliveryKinds, type DeliveryKind, deliveryKinds } from '../model/deliveryKinds';
import { mergeConfirmDeliveryListsByStores } from '../model/merchantDelivery';
import { allDone, covered } from '../model/operate';
import { settleRequest } from '../page/sale';
import { type CheckoutModel, checkoutOf, useCheckout } from '../page/useCheckout';
import type { SettleRequest } from '../settlementRecords';
import { chosenFor, isMakerAllowed } from './chosenDelivery';
import { DeliveryPage } from './DeliveryPage';
import { questionFor } from './deliveryQuestion';
import type { ShipmentOption } from './ExpressSku';
import { daysInOrder, keepCalendars, type StoreId, showGoodsOf, showOwnGoods } from './goodsOfSeller';
import { useInstallChoice } from './useInstallChoice';

interface Props {
  settleType: number;
  /** More for every question. */
  appendParams?: Partial<SettleRequest>;
  /** The merchant whose goods it is about; none for the store's own. */
  popShopId?: StoreId;
  /** The choice is saved. */
  onSureExpress?: () => void;
}

/**
 * The toast is shown here, so a caller only has to stop on false. It runs twice on the way to a
 * saved order: when DeliveryPage confirms days, and again for each kind in save, since a kind may
 * never have been edited.
 */
function checkMaker(kind: DeliveryKind, goods: DeliveryGoods): boolean {
  const isAllowed = isMakerAllowed(kind, goods);
  if (!isAllowed) toast(t('unableToSelectBriskoDeliveryPleaseModify'), 3000);
  return isAllowed;
}

/**
 * Each kind has its own action and its own payload key, so both must change together. The last
 * branch takes whatever is not S, L or KivL; a kind added to DeliveryKind would land there without
 * a type error.
 */
function keepDates(model: CheckoutModel, dispatch: Dispatch, kind: DeliveryKind, goods: DeliveryGoods): void {
  if (kind === 'S') dispatch({ type: `${model}/setSelectSmall` as const, selectSmallVo: goods });
  else if (kind === 'L') dispatch({ type: `${model}/setSelectLag` as const, selectLagVo: goods });
  else if (kind === 'KivL') dispatch({ type: `${model}/setSelectKivLag` as const, selectKivLagVo: goods });
  else dispatch({ type: `${model}/setSelectKivFactoryDirect` as const, selectKivFactoryDirectVo: goods });
}

/** How and when the goods of an order reach the customer. */
export default function DeliveryMethodView({ settleType, appendParams, popShopId, onSureExpress }: Props) {
  const { orderCheck: settlement, ...choices } = useCheckout((checkout) => checkout);
  const { settlement: model } = useSaleKind();
  const sale = useSale();
  const { dispatch } = sale;
  const alone = useAlone();
  const install = useInstallChoice();
  const closePage = useClosePage();
  // A ref and not state: work begun before the route closed must read the present value, while a
  // state variable caught in its closure would still say false.
  const isClosed = useRef(false);
  // Until this is true DeliveryPage gets no goods at all, so goods left in the state from another
  // view don't appear first. It is set in finally, so a failed load still lets the page show what
  // there is.
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    // The days may still be on their way.
    void allDone()
      .then(() => (isClosed.current ? undefined : showGoodsOf(model, sale, popShopId)))
      .finally(() => setReady(true));
  }, [model, sale, popShopId]);
  // The flag is set before the store's own goods are put back. A wait still running in the effect
  // then skips showGoodsOf and can't replace them with a merchant's goods.
  useRouteClosed(() => {
    isClosed.current = true;
    void showOwnGoods(model, sale);
  });

  const changeShipment = (option: ShipmentOption) =>
    alone(async () => {
      // settleType is spread after appendParams and so wins over a settleType in it. In askAgain
      // and save the order is the other way round, and appendParams has the last word. Without
      // params nothing is asked.
      const params = questionFor(model, option, { ...appendParams, settleType }, popShopId);
      if (!params) return;
      await dispatch({ type: `${model}/getQueryDeliveryInfo` as const, params, skuType: option.type });
      // The answer can arrive after the route has closed, later than the showOwnGoods call made on
      // closing, so that call is repeated.
      if (isClosed.current) await showOwnGoods(model, sale);
    });

  // An address in the checkout state goes before the one of the settlement. With neither,
  // locationId stays undefined and the requests below carry it so.
  const address = choices.checkAddress ?? settlement?.addressVO;
  const locationId = address ? handleLocationId(address) : undefined;

  /** The order can be made without them, but then nobody has chosen when the goods come. */
  const askAgain = () =>
    alone(async () => {
      const settleData = { ...settleRequest(settleType), ...appendParams };
      await covered(() => dispatch({ type: `${model}/queryAllDeliveryInfo` as const, settleData, locationId }));
    });

  // Runs as the callback of submitSendTime. Calendars are kept only for the store's own goods; a
  // merchant's days travel in the request as popWritebackCalendars. onSureExpress is called last,
  // whether or not the page was still open.
  function close(): void {
    if (!popShopId) keepCalendars(model, sale);
    // Whoever went back while it was saved is on another page.
    if (isClosed.current) void showOwnGoods(model, sale);
    else closePage();
    onSureExpress?.();
  }

  const save = () =>
    alone(() => {
      // The state is read when saving begins, not taken from the choices of the last render.
      const state = checkoutOf(model, sale);
      // every stops at the first refusal, so at most one toast appears, and nothing is sent.
      if (!allDeliveryKinds.every((kind) => checkMaker(kind, state[deliveryKinds[kind].choice]))) return undefined;
      const chosen = chosenFor(state, daysInOrder(model, sale, popShopId));
      // The days pass through the installation choice once, and the result serves both the merged
      // lists and popWritebackCalendars, so the two agree.
      const days = install.wanted(chosen.days);
      const lists = mergeConfirmDeliveryListsByStores({
        currentStoreId: popShopId,
        currentCalendars: days,
        currentSkuShipments: chosen.skus,
        orderCheck: state.orderCheck,
      });
      // appendParams comes last in settleRequestDTO and can replace locationId or addressVO. The
      // conditional spreads add no keys when their condition is falsy: without popShopId and
      // without an installation offer, only settleRequestDTO and the merged lists are sent.
      const params = {
        settleRequestDTO: { ...settleRequest(settleType), locationId, addressVO: address, ...appendParams },
        ...lists,
        ...(popShopId && { storeId: popShopId, popWritebackCalendars: days }),
        ...(install.isOffered && { skuBasicSpecialMap: install.choice() }),
      };
      return dispatch({ type: `${model}/submitSendTime` as const, params, callBack: close });
    });

  return (
    <DeliveryPage
      {...(isReady && {
        selectSmallVo: choices.selectSmallVo,
        selectLagVo: choices.selectLagVo,
        selectKivLagVo: choices.selectKivLagVo,
        selectKivFactoryDirectVo: choices.selectKivFactoryDirectVo,
      })}
      imgPrefix={settlement?.cartVO?.imgPrefix}
      skuInfoMap={settlement?.skuInfoMap}
      enableInstallService={install.isOffered}
      largeInstallSelectedSkuIds={install.installed.L}
      kivLargeInstallSelectedSkuIds={install.installed.KivL}
      onInstallServiceToggle={install.toggle}
      getQueryDeliveryInfo={(option) => void changeShipment(option)}
      onDatesChange={(kind, goods) => keepDates(model, dispatch, kind, goods)}
      onReload={choices.hasNoDays && !popShopId ? () => void askAgain() : undefined}
      check={checkMaker}
      onSureExpress={() => void save()}
    />
  );
}
