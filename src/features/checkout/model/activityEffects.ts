/*
 * Checks and saves discounts, trade-ins and ways to pay that were chosen at checkout, and keeps
 * the store in step with what the gateway answers. A save goes out without the address; when it
 * succeeds, the settlement is marked as outdated and loaded again with the full params, and
 * callBack waits for that. Some refusals first correct the list in the store that the choice came
 * from, and then the failure is told.
 */
import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure, whyFailed } from '#/components/dialog/sayFailure';
import { type Id, normalizeSkuId } from '#/features/cart/merchant/ids';
import { t } from '#/i18n/i18n';
import type { Effects } from '#/shell/store';
import type { DiscountActivity, TradeInInfo, TradeInSku } from '../benefitRecords';
import type { SettleRequest } from '../settlementRecords';
import type { ThirdPayAnswer } from '../thirdPayRecords';
import * as service from './checkoutService';
import { operate, sameCheckout, sayTip, settleParams } from './operate';
import { refreshOrderCheck } from './settlementEffects';
import {
  checkThirdPay as check,
  submitThirdPay as submit,
  type ThirdPayCheck,
  type ThirdPayChoice,
} from './thirdPayService';

/** The gateway has saved a choice: the settlement with it has to be loaded before anything is ordered. */
export function reload(params: SettleRequest, callBack: (() => void) | undefined, tools: Effects): Promise<void> {
  // Marked before the request goes out, so the old sums don't pass for current while the new ones
  // are on their way.
  tools.put({ type: 'orderCheck/setOutdated', isOutdated: true });
  return refreshOrderCheck({ params, callBack }, tools);
}

/** These choices are saved without the address; only the reload needs it. */
function saveParams<P extends SettleRequest>({ addressVO: _, ...params }: P, tools: Effects) {
  // The rest is a copy: the caller's params keep their address for the reload that follows.
  return settleParams(params, tools);
}

interface Save<P> {
  params: SettleRequest & P;
  /** Runs once the new settlement is there. */
  callBack?: () => void;
  /** Runs in every case. */
  finishCallback?: () => void;
}

interface DiscountChoice {
  /** None takes the earlier choice back. */
  selectedActInfoList?: readonly DiscountActivity[] | null;
  /** One of `submitDiscountType`. */
  type: number;
}

const INVALID_DISCOUNT = '2010482';
const BUNDLE_DEAL = 1;

/** Takes activities that turned out to be invalid off the list that they were chosen from. */
function dropActivities({ selectedActInfoList, type }: DiscountChoice, { put, select }: Effects): void {
  // The whole selection is dropped, not just one culprit. Without a selection the set is empty and
  // the list keeps all its activities.
  const refused = new Set(selectedActInfoList?.map(({ activityId }) => activityId));
  const without = <A extends DiscountActivity>(list: readonly A[]) =>
    list.filter((one) => !refused.has(one.activityId));
  const { taoGouDiscountVo, variousMatesDiscount } = select((s) => s.orderCheck);
  // The type tells which list the choice came from; whatever isn't a bundle deal belongs to
  // variousMatesDiscount.
  if (type === BUNDLE_DEAL) {
    const actInfoList = without(taoGouDiscountVo?.actInfoList ?? []);
    put({ type: 'orderCheck/setTaoGouDiscount', taoGouDiscountVo: { ...taoGouDiscountVo, actInfoList } });
  } else {
    put({ type: 'orderCheck/setVariousMatesDiscount', variousMatesDiscount: without(variousMatesDiscount) });
  }
}

export const submitVariousMatesDiscount = (
  { params, callBack, finishCallback }: Save<DiscountChoice>,
  tools: Effects,
): Promise<void> =>
  operate({
    tools,
    finishCallback,
    isSave: true,
    noData: {},
    call: () => service.submitVariousMatesDiscount(saveParams(params, tools)),
    succeed: ({ tipsMsg }) => {
      sayTip(tipsMsg);
      return reload(params, callBack, tools);
    },
    fail: (answer) => {
      // Only this code changes the list; after other failures the activities stay and can be
      // chosen again.
      if (String(answer.code) === INVALID_DISCOUNT) dropActivities(params, tools);
      sayFailure(answer, 'systemErrorPleaseTryAgainLater');
    },
  });

const GOODS_UNAVAILABLE = '2010499';
const TOO_MANY_TRADE_INS = '2010450';

/** Without the choices for goods that can't take part any more. */
function withoutGoods(info: TradeInInfo, skuUuids: readonly Id[]): TradeInInfo {
  // Ids are normalized here and in the comparison below, so that two spellings of one id still
  // match.
  const gone = new Set(skuUuids.map(normalizeSkuId));
  return {
    ...info,
    tradeInActivitySkuVoList: info.tradeInActivitySkuVoList
      ?.map((sku) => {
        if (!gone.has(normalizeSkuId(sku.skuUuid))) return sku;
        // Only the chosen activities go. A refused sku with A chosen and B not keeps B; with A
        // alone its list is empty and the filter below removes the sku.
        return { ...sku, tradeInActivityVoList: sku.tradeInActivityVoList?.filter(({ selected }) => !selected) };
      })
      .filter((sku) => sku.tradeInActivityVoList?.length),
  };
}

/**
 * Clears the choice on both levels, activities and their ladders, for all goods, and takes over
 * the number that came with the refusal. The copies leave the objects in the store untouched.
 */
const withoutChoice = (info: TradeInInfo, availableTradeInNum: TradeInInfo['availableTradeInNum']): TradeInInfo => ({
  ...info,
  availableTradeInNum,
  tradeInActivitySkuVoList: info.tradeInActivitySkuVoList?.map((sku) => ({
    ...sku,
    tradeInActivityVoList: sku.tradeInActivityVoList?.map((activity) => ({
      ...activity,
      selected: false,
      ladderList: activity.ladderList?.map((ladder) => ({ ...ladder, selected: false })),
    })),
  })),
});

export const submitTradeIn = (
  { params, callBack, finishCallback }: Save<{ selectedTradeInInfoVo?: readonly TradeInSku[] | null }>,
  tools: Effects,
): Promise<void> =>
  operate({
    tools,
    finishCallback,
    isSave: true,
    noData: {},
    call: () => service.submitTradeIn(saveParams(params, tools)),
    succeed: () => reload(params, callBack, tools),
    fail: (answer) => {
      const info = tools.select((s) => s.orderCheck.tradeInInfoVo) ?? {};
      const told = answer.data?.tradeInInfoVo;
      const change = (tradeInInfoVo: TradeInInfo) => tools.put({ type: 'orderCheck/setTradeInInfoVo', tradeInInfoVo });
      const code = String(answer.code);
      if (code === GOODS_UNAVAILABLE) {
        // The list is corrected even if staff have left the page; only the dialog depends on that.
        change(withoutGoods(info, told?.unAvailableSkuIdList ?? []));
        // When another page is on top, no dialog opens and the code runs on to sayFailure below.
        if (tools.isStillOnTop()) {
          KivDialog.showCommonOnlyConfirm({
            title: t('invalidPrompt'),
            content: answer.resCodeToMessage,
            confirm: t('confirm'),
            showCloseIcon: true,
            onConfirm: KivDialog.hide,
          });
          return;
        }
      }
      // Here the goods stay on the list and only their choices are cleared, so staff can choose
      // fewer.
      if (code === TOO_MANY_TRADE_INS) change(withoutChoice(info, told?.availableTradeInNum));
      sayFailure(answer, 'systemErrorPleaseTryAgainLater');
    },
  });

/** What would come of a choice; the popup shows it. */
export const checkThirdPay = (
  { params, finishCallback }: { params: ThirdPayCheck; finishCallback?: () => void },
  tools: Effects,
): Promise<void> =>
  operate({
    tools,
    finishCallback,
    // Nothing is saved, so the params keep their address and no reload follows; the answer just
    // goes to the store.
    call: () => check(settleParams(params, tools)),
    succeed: (thirdPayInfoVo) => tools.put({ type: 'orderCheck/setThirdPayInfoVo', thirdPayInfoVo }),
  });

const ONLY_ADULTS = 'SX071C';

interface ThirdPaySave {
  params: ThirdPayChoice;
  /** Runs as soon as it is saved, whatever becomes of the settlement. */
  savedCallBack?: (answer: ThirdPayAnswer) => void;
  /** Runs once the new settlement is there. */
  callBack?: (answer: ThirdPayAnswer) => void;
}

/** Saves the activity of a way to pay. */
export const submitThirdPay = ({ params, savedCallBack, callBack }: ThirdPaySave, tools: Effects): Promise<void> =>
  operate({
    tools,
    noData: {},
    call: () => submit(saveParams(params, tools)),
    succeed: (answer) => {
      sayTip(answer.tipsMsg);
      // Comes before the reload, so it runs even if the settlement then fails to load; callBack
      // below has to wait for it.
      savedCallBack?.(answer);
      return reload(params, () => callBack?.(answer), tools);
    },
    fail: async (answer) => {
      // A refusal reloads the settlement as well. It isn't awaited, so the message doesn't wait
      // for it, and it gets no callBack, since nothing was saved.
      void reload(params, undefined, tools);
      const content = whyFailed(answer, 'systemErrorPleaseTryAgainLater');
      // A dialog would cover a page that has nothing to do with this, so a toast has to do.
      if (!tools.isStillOnTop()) {
        toast(content);
        return;
      }
      if (answer.resCode !== ONLY_ADULTS) {
        KivDialog.showCommonOnlyConfirm({
          title: t('tips'),
          content,
          confirm: t('confirm'),
          showCloseIcon: true,
          onConfirm: KivDialog.hide,
        });
        return;
      }
      // Taken before the question is shown, so that the press on confirm is measured against the
      // checkout that asked.
      const isOpen = sameCheckout(tools);
      KivDialog.show({
        titleText: t('tips'),
        contentText: t('policyRequireAdultForThirdPay'),
        confirmText: t('confirm'),
        showCloseIcon: true,
        onClose: KivDialog.hide,
        onConfirm: async () => {
          // The second attempt is the same choice with this flag added; it gets both callbacks, as
          // the first one ran neither.
          const again = { ...params, skipVertification: true };
          // If the checkout is another one by now, nothing is sent and the question just closes.
          // Otherwise it stays open until the attempt is through.
          if (isOpen()) await tools.put({ type: 'orderCheck/submitThirdPay', params: again, savedCallBack, callBack });
          // What the second attempt has to say stays.
          if (KivDialog.viewKey === question) KivDialog.hide();
        },
      });
      // Can be read only after show, when the key is that of this dialog. The handler above uses
      // it at the press, by which time it is set; a call during show itself would throw.
      const question = KivDialog.viewKey;
    },
  });
