/*
 * Fetches the pick-up codes of an order and shows them in a panel with one tab for each code.
 * `showPickupCodes` draws the first bar code before the panel opens; the others are drawn when
 * `onSwitchTab` first reaches them. A failed request and an order without codes both end in the
 * same toast, and the panel isn't opened.
 */
import { useEffect, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { copyToClipboard } from '#/components/text/copyToClipboard';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { useSelect } from '#/shell/store';
import { useIsClosed } from '#/shell/useRouteClosed';
import { PickupSceneEnum } from './rapidEnums';
import type { ChannelOrder, PickupEntry } from './rapidRecords';
import { getOrderExtraInfo } from './rapidService';

/** A bar code as a data address. */
export async function drawBarCode(content: string, width: number): Promise<string> {
  const image = await KivNativeUtil.createBarCodeImage({ content, width, height: 112 });
  // An empty picture becomes an error, so callers have one kind of failure to handle.
  if (!image) throw new Error('no bar code');
  return `data:image/jpeg;base64,${image}`;
}

/** Empty when it can't be drawn: the code itself still shows. */
const pictureOf = (goodsCode: string): Promise<string> =>
  drawBarCode(goodsCode, 300).catch((error: unknown) => {
    handleCatchError('速送订单列表的提货码条形码', error);
    return '';
  });

/** The panel with the pick-up codes of an order. */
export function usePickupCodes() {
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  const [pickupList, setPickupList] = useState<readonly PickupEntry[]>([]);
  const [activeIndex, setActiveIndex] = useState(0);
  const [visible, setVisible] = useState(false);
  // Gets a new object for every opening, so the effect runs again even when the same order is
  // asked for twice.
  const [asked, setAsked] = useState<object>();
  const isClosed = useIsClosed();
  // The panel opens only when its codes are there already.
  useEffect(() => {
    if (asked) setVisible(true);
  }, [asked]);

  async function load({ innerOrderId, noSplitFlag }: ChannelOrder): Promise<PickupEntry[]> {
    const { success, data } = await getOrderExtraInfo({
      orderId: innerOrderId,
      sceneType: PickupSceneEnum.SPLIT_CODE,
      noSplitFlag,
    });
    // An unsuccessful answer or one that is no list counts as no codes, and entries with an empty
    // code are dropped.
    const codes = success && Array.isArray(data) ? data.filter(({ goodsCode }) => goodsCode) : [];
    const entries = codes.map(({ orderId, goodsCode }) => ({ orderId, goodsCode, barImage: '' }));
    const [first, ...others] = entries;
    return first ? [{ ...first, barImage: await pictureOf(first.goodsCode) }, ...others] : [];
  }

  async function showPickupCodes(order: ChannelOrder): Promise<void> {
    const entries = await KivLoading.during(() => load(order)).catch(() => []);
    // The page may have been closed while the codes were loading.
    if (isClosed.current) return;
    if (!entries.length) return toast(t('rapidNoPickupCodeRetry'));
    setPickupList(entries);
    setActiveIndex(0);
    setAsked({});
  }

  async function onSwitchTab(index: number): Promise<void> {
    setActiveIndex(index);
    const entry = pickupList[index];
    // A picture that failed is still empty, so choosing its tab again makes another attempt.
    if (!entry || entry.barImage) return;
    const barImage = await pictureOf(entry.goodsCode);
    // Compares by identity: if another order's list took its place during the drawing, nothing
    // matches and the late picture is dropped.
    setPickupList((list) => list.map((one) => (one === entry ? { ...one, barImage } : one)));
  }

  const onClose = () => setVisible(false);
  return {
    showPickupCodes,
    panel: { visible, pickupList, activeIndex, commonModelStyles, onSwitchTab, onClose, onCopy: copyToClipboard },
  };
}
