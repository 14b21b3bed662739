/*
 * Holds the state of the page on which staff complete a quick sale, submit it or leave it. The
 * batch comes from the store, while typed sizes, the choice of virtual assets and the news live
 * here. A house type or a day is written at once and the batch loaded again; sizes wait for save,
 * which both leaving and submitting call first. After a submission has gone through, isSubmitted
 * keeps a resumed sale from loading, lets staff leave without saving, and turns another submit
 * into a way to the orders.
 */
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { type MessageKey, t } from '#/i18n/i18n';
import { getCurrentRouteName, notePage } from '#/shell/Actions';
import { useSelect } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useSale, useSaleResumed } from '#/shell/useSale';
import { useSystemBack } from '#/shell/useSystemBack';
import { formatInputNumber } from '#/shell/utils/amounts';
import {
  type BatchChange,
  type BatchDetail,
  type HouseType,
  InformationFillSceneTypes,
  type SubmitOutcome,
} from '../serviceBatchRecords';
import { PAGE, toCart, toHome, toOrders } from './afterBatch';
import { classNamesIn, withGroups } from './quotationRows';
import { type BatchNews, goOnWith, hindranceOf } from './submitBatch';

type Size = 'floorHeight' | 'totalArea';

/**
 * Makes values comparable: the number 90 of a batch equals a typed '90', and null equals an
 * emptied field.
 */
const textOf = (value: number | string | null | undefined): string => String(value ?? '').trim();

/**
 * Picks the four counts, so that nothing else of a batch gets into the update that save sends.
 */
const houseTypeOf = ({ roomNum, hallNum, kitchenNum, toiletNum }: HouseType): HouseType => ({
  roomNum,
  hallNum,
  kitchenNum,
  toiletNum,
});

/** What a quick sale still lacks, and its way to orders or a contract. */
export function useInformationFill() {
  const { dispatch } = useSale();
  const sale = useSelect((state) => state.SmartComfortHome.smartQuickPayInfo);
  // Kept from the first render, so the page stays with its batch even if the sale in the store
  // moves on to another.
  const [batchCode] = useState(sale.batchCode);
  const { informationFillDetail } = useSelect((state) => state.SmartComfortInformationFill);
  // The store may hold the detail of another batch or, after endSale, an empty one; both count as
  // not loaded.
  const isLoaded = batchCode !== '' && informationFillDetail.batchCode === batchCode;
  const detail = isLoaded ? (informationFillDetail as BatchDetail) : undefined;
  const quotations = useMemo(() => (detail?.provisionalOrderResDTOList ?? []).map(withGroups), [detail]);
  const cartNames = useSelect((state) => state.ProductCartForQuick.cartInfos.productAttrsMap);
  const [hasFailed, setFailed] = useState(false);
  const [isLoading, setLoading] = useState(true);
  /** Loading the batch again takes nothing of it away. */
  const [typed, setTyped] = useState<Partial<Record<Size, string>>>({});
  const [isUseVirtualAsset, setUseVirtualAsset] = useState(false);
  const [news, setNews] = useState<BatchNews>();
  const submitting = useAlone();
  const leaving = useAlone();
  // A ref, so that functions already under way see the change without a new render.
  const isSubmitted = useRef(false);
  /** The sizes that were saved since the batch was loaded. */
  const saved = useRef<Partial<Record<Size, string | null>> & { since?: BatchDetail }>({});

  async function load(): Promise<void> {
    setFailed(false);
    setLoading(true);
    const type = 'SmartComfortInformationFill/getInvoiceQualification';
    // Without a batch code nothing is asked for, and that counts as a failure too.
    setFailed(!batchCode || !(await dispatch({ type, params: { batchCode } })));
    setLoading(false);
  }
  const begin = useEffectEvent(() => void load());
  useEffect(() => begin(), []);
  useSaleResumed(() => {
    if (!isSubmitted.current) void load();
  });

  // A field that staff have emptied holds '', which must not fall back on the size in the batch;
  // hence ?? and not ||.
  const sizes = {
    floorHeight: typed.floorHeight ?? textOf(detail?.floorHeight),
    totalArea: typed.totalArea ?? textOf(detail?.totalArea),
  };

  const update = async (params: BatchChange): Promise<boolean> =>
    Boolean(await dispatch({ type: 'SmartComfortInformationFill/updateInteractionBatch', params }));

  /** Only what was typed here and isn't saved yet: a batch that was submitted unseen takes nothing more. */
  async function save(): Promise<boolean> {
    // Saving doesn't load the batch again, so detail keeps the old sizes. As long as it is the
    // same object, the sizes saved last are the measure: with 80 in the batch and 90 typed and
    // saved, the next call compares 90 with 90 and sends nothing. After another load the batch
    // itself is the measure again.
    const known = saved.current.since === detail ? saved.current : detail;
    const isSame = sizes.floorHeight === textOf(known?.floorHeight) && sizes.totalArea === textOf(known?.totalArea);
    // True means that nothing is left to save, also where the batch never loaded, so that leaving
    // isn't held up.
    if (!detail || isSame) return true;
    const size = { floorHeight: sizes.floorHeight || null, totalArea: sizes.totalArea || null };
    const isSaved = await update({ batchCode, sceneType: 'opportunity', ...size, ...houseTypeOf(detail) });
    if (isSaved) saved.current = { ...size, since: detail };
    return isSaved;
  }

  /** Goes on elsewhere, and without what can't be saved only if staff want it so. */
  const leaveFor = (go: () => void): Promise<void> =>
    leaving(async () => {
      // Noted before the save, which takes time: if staff have moved on meanwhile, go must not
      // change the pages under them.
      const isStillOnTop = notePage();
      const isSaved = isSubmitted.current || (await save());
      if (!isStillOnTop()) return;
      if (isSaved) return go();
      KivDialog.showCommon({
        title: t('tips'),
        content: t('leaveWithoutSavingTips'),
        confirm: t('leaveWithoutSaving'),
        onConfirm() {
          KivDialog.hide();
          go();
        },
      });
    });

  function leave(): boolean {
    // With another page on top, the press is not handled here.
    if (getCurrentRouteName().at(-1) !== PAGE) return false;
    // During a submission the press is used up, but nobody leaves.
    if (!submitting.isLocked()) void leaveFor(toHome);
    return true;
  }
  useSystemBack(leave);

  // Gives undefined when nothing was sent and null when the submission failed; submit stops at
  // both.
  async function send(): Promise<SubmitOutcome | null | undefined> {
    if (!detail || !(await save())) return undefined;
    const hindrance = hindranceOf(detail);
    if (hindrance) {
      toast(t(hindrance));
      return undefined;
    }
    const params = { batchCode, virtualAssetsFlag: isUseVirtualAsset };
    return dispatch({ type: 'SmartComfortInformationFill/submitInteractionBatch', params });
  }

  const submit = (): Promise<void> =>
    submitting(async () => {
      // A cashier that never answers leaves staff here.
      if (isSubmitted.current) return toOrders();
      const isStillOnTop = notePage();
      const outcome = await KivLoading.during(send);
      if (!outcome || !detail) return undefined;
      // isSubmitted stays false here, so staff can submit again once the batch is reloaded.
      if (outcome.sceneType === InformationFillSceneTypes.fail) return load();
      // Set even if staff are on another page by now, since the batch is submitted all the same.
      // goOnWith has to wait for the page to be on top, as it may start a payment or open the
      // list.
      isSubmitted.current = true;
      if (isStillOnTop()) setNews(goOnWith(detail, outcome, isUseVirtualAsset));
      return undefined;
    });

  // No address may be null or an empty object, so the id decides.
  const address = sale.quickSaleAddressVo?.addressId ? sale.quickSaleAddressVo : null;
  /** The batch has one, which isn't here yet or could not be had. */
  const lacksAddress = Boolean(detail?.addressId) && !address && !sale.isCanChangeAddress;
  // A missing address is either still loading or can be tapped for another try; addressPress
  // exists only in the second case.
  const addressHint: MessageKey = !lacksAddress ? 'noShippingAddress' : isLoading ? 'loadingEllipsis' : 'tapToReload';
  return {
    detail,
    quotations,
    /** The cart from which the goods came names their classes, too. */
    productAttrsMap: { ...classNamesIn(quotations), ...cartNames },
    address,
    addressHint,
    addressPress: lacksAddress && !isLoading ? () => void load() : undefined,
    hasFailed,
    reload: () => void load(),
    sizes,
    type: (name: Size, text: string) => setTyped({ ...typed, [name]: formatInputNumber(text) }),
    isUseVirtualAsset,
    switchAssets: () => setUseVirtualAsset(!isUseVirtualAsset),
    async chooseHouseType(houseType: HouseType): Promise<void> {
      // The load follows even a failed update, so the page shows what the batch really has.
      await update({ batchCode, sceneType: 'opportunity', ...houseType });
      await load();
    },
    async chooseDay(plannedCommenceDate: string): Promise<void> {
      await update({ batchCode, sceneType: 'construction', plannedCommenceDate });
      await load();
    },
    leave,
    // The batch names its address even when that could not be fetched, so its id comes before the
    // sale's.
    addMore: () => void leaveFor(() => toCart(detail?.addressId ?? address?.addressId)),
    submit: () => void submit(),
    news,
    /** What there was to tell is told. */
    end: toHome,
  };
}

export type InformationFill = ReturnType<typeof useInformationFill>;
