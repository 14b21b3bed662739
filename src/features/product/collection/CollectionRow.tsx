/*
 * Draws one collected product as a row that can be swiped for three actions, and in edit or share
 * mode puts a checkbox in front of it. What the page shares, such as the mode, the chosen ids and
 * the handlers, arrives through `CollectionContext`, while the product comes as a prop. The row
 * keeps no state of its own: presses and swipes call the page, and the new context value draws the
 * row again.
 */
import { createContext, useContext } from 'react';
import { View } from 'react-native';
import { CheckMark } from '#/components/form/CheckMark';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { ProductBaseComponent } from '../floor/ProductBaseComponent';
import { isProductOffline } from './choice';
import type { CollectedProduct } from './productCollectService';
import { SwipeRow } from './SwipeRow';

interface Page {
  /**
   * Absent while the list is only being looked at; then the dots show and the checkbox doesn't.
   */
  mode?: 'edit' | 'share';
  chosen: ReadonlySet<string>;
  /**
   * A single id for the whole list, so opening one row closes the one open before; null when none
   * is.
   */
  openSwipeoutId: string | null;
  setOpenSwipeoutId: (skuId: string | null) => void;
  open: (product: CollectedProduct) => void;
  tick: (product: CollectedProduct) => void;
  putOnTop: (skuId: string) => void;
  addToGroup: (skuId: string) => void;
  unfavorite: (skuId: string) => void;
}

/** Rows read it themselves: a tick draws those near the window again, however many there are. */
export const CollectionContext = createContext<Page>({} as Page);

/**
 * The context starts as an empty object, so a row needs the provider around it: without one,
 * `chosen` and the handlers are undefined.
 */
export function CollectionRow({ product }: { product: CollectedProduct }) {
  const s = useStyles();
  const page = useContext(CollectionContext);
  const { mode, chosen, openSwipeoutId, setOpenSwipeoutId } = page;
  const { skuId, skuName, imagePrefix, mainPic, priceResult } = product;
  const isOffline = isProductOffline(product);
  // Outside both modes a row counts as unselected, even if its id is in `chosen`.
  const isSelected = mode !== undefined && chosen.has(skuId);
  // Only share mode fades the mark of an offline product and reports it as disabled; in edit mode
  // it looks like the others.
  const isFaint = isOffline && mode === 'share';
  return (
    <SwipeRow
      isOpen={openSwipeoutId === skuId}
      hasDots={!mode}
      actions={[
        { label: t('topItem'), onPress: () => page.putOnTop(skuId) },
        { label: t('addToGroup'), onPress: () => page.addToGroup(skuId) },
        { label: t('unfavorite'), isGrave: true, onPress: () => page.unfavorite(skuId) },
      ]}
      onOpen={() => setOpenSwipeoutId(skuId)}
      onClose={() => setOpenSwipeoutId(null)}
    >
      <View style={s.row}>
        {mode && (
          <VexaTouchable
            role="checkbox"
            aria-label={skuName}
            aria-checked={isSelected}
            aria-disabled={isFaint}
            style={s.edge}
            onPress={() => page.tick(product)}
          >
            <CheckMark isTicked={isSelected} style={isFaint && s.faint} />
          </VexaTouchable>
        )}
        <ProductBaseComponent
          item={{
            name: skuName,
            url: mainPic ? (imagePrefix ?? '') + mainPic : undefined,
            price: priceResult?.skuPrice,
            isSelected,
          }}
          code={skuId}
          isOffline={isOffline}
          onlyShow={isOffline}
          hidden
          noPriceText
          componentStyle={s.floor}
          style={[s.grow, mode && s.besideMark]}
          contentViewStyle={s.texts}
          onClick={() => page.open(product)}
        />
      </View>
    </SwipeRow>
  );
}

const useStyles = makeStyles((c) => ({
  grow: { flexGrow: 1 },
  row: { flexGrow: 1, flexDirection: 'row' },
  edge: { width: 44, paddingLeft: 12, justifyContent: 'center' },
  faint: { opacity: 0.3 },
  floor: { flex: 1, width: 'auto' },
  besideMark: { paddingLeft: 0 },
  texts: { borderBottomWidth: 1, borderBottomColor: c.line },
}));
