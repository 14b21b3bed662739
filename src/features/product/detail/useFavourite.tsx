/*
 * Toggles the collection state of the product held in the store and tells the user how it went.
 * The current `collectStatus` decides between adding and cancelling, and only a confirmed change
 * leads to a notice and a reload. Cancelling shows a toast, while adding opens a timed popup, or a
 * toast if the page was opened from the collection.
 */
import Star from 'lucide-react-native/icons/star';
import { useEffect, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { KivToast } from '#/components/dialog/KivToast';
import { Picture } from '#/components/images/Picture';
import { useCommonStyles } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import { dispatch, getStore } from '#/shell/store';
import type { Alone } from '#/shell/useAlone';
import type { Product, ProductDetailProps } from './useProduct';

const NOTICE = 5000;

function News({ text }: { text: MessageKey }) {
  const s = useCommonStyles();
  return (
    <View style={s.columnJustifyCenter}>
      <Picture source={Star} color="white" />
      <Text style={[s.fontWhite14, s.mt4]}>{t(text)}</Text>
    </View>
  );
}
const tell = (text: MessageKey) => KivToast.showElement({ position: 'center', element: <News text={text} /> });

/** Puts the product into the staff member's favourites, or takes it out. */
export function useFavourite({ refresh }: Product, pageFrom: ProductDetailProps['pageFrom'], alone: Alone) {
  const [collectSuccessPopup, setPopup] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this, the timer could still fire after the page has gone.
  useEffect(() => () => clearTimeout(timer.current), []);
  const show = (isShown: boolean) => {
    // A popup shown again gets its full 5 seconds, not the rest of the earlier timer.
    clearTimeout(timer.current);
    setPopup(isShown);
    if (isShown) timer.current = setTimeout(() => setPopup(false), NOTICE);
  };

  const updateProductCollect = () =>
    alone(async () => {
      const { skuId, skuName, itemType, collectStatus } = getStore().getState().productDetail.productDetail;
      if (!skuId) return;
      // Set only by the callback: the dispatch may end without it, and then nothing is announced
      // or reloaded.
      let isDone = false;
      const callBack = () => {
        isDone = true;
      };
      if (collectStatus) {
        await dispatch({ type: 'ProductCollection/cancelCollectProduct', params: { skuIdList: [skuId] }, callBack });
        if (!isDone) return;
        show(false);
        tell('cancelCollectionSuccess');
      } else {
        await dispatch({ type: 'ProductCollection/productCollect', params: { skuId, skuName, itemType }, callBack });
        if (!isDone) return;
        if (pageFrom === 'ProductCollection') tell('collectionSuccess');
        else show(true);
      }
      // The reload brings the new `collectStatus`, which the next tap relies on.
      void refresh();
    });
  return { collectSuccessPopup, updateProductCollect };
}
