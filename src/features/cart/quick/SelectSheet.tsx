/*
 * Shows a sheet with a searchable, paged list of products and hands the chosen ones, with their
 * quantities, to the caller. `Selection` creates one choice store and gives it to both sides:
 * `Frame` reads the count and confirms, and the rows inside `Found` tick and set quantities. The
 * caller brings `load` for the records and `onConfirm` for what happens next, so goods and
 * services can share the sheet. Nothing here closes the sheet after confirming; that is left to
 * `onConfirm`.
 */
import { type ReactNode, useCallback, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { SearchBar } from '#/components/form/SearchBar';
import { KivList } from '#/components/list/KivList';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import type { PageAnswer } from '#/components/list/recordPages';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { Sheet, SheetPanel } from '#/components/sheet/Sheet';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { type ChoiceStore, type Choosable, newChoice, useChoice } from './choice';
import { ProductSelectItem } from './ProductSelectItem';

interface Props<P extends Choosable> {
  title: string;
  isService?: boolean;
  /** Pages count from 0. */
  load: (query: { word: string }, page: number) => Promise<PageAnswer<P>>;
  onClose: () => void;
  /** Ends once they are in the cart, or not. */
  onConfirm: (chosen: ReadonlyArray<P & { num: number }>) => Promise<unknown>;
}

/**
 * The key is the `skuId`, as in the maps of the choice store, so a row, its tick and its quantity
 * belong together.
 */
const keyOf = ({ skuId }: Choosable) => skuId;

/** Looks up products for a quick sale, and puts several at once into its cart. */
export function SelectSheet<P extends Choosable>({ visible, ...props }: Props<P> & { visible: boolean }) {
  return (
    <SheetPanel visible={visible} title={props.title} onClose={props.onClose}>
      <Selection {...props} />
    </SheetPanel>
  );
}

function Selection<P extends Choosable>({ load, isService = false, ...frame }: Props<P>) {
  // React calls `newChoice` once, for the first render. The store therefore stays the same object
  // while this component is mounted, and a new mount starts with nothing chosen.
  const [store] = useState(newChoice<P>);
  // `Found` is created here, where nothing subscribes to the store. When the count makes `Frame`
  // draw again, its `children` are still the same element, so React can skip the list.
  return (
    <Frame {...frame} isService={isService} store={store}>
      <Found load={load} isService={isService} store={store} />
    </Frame>
  );
}

interface FrameProps<P extends Choosable> extends Omit<Props<P>, 'load'> {
  store: ChoiceStore<P>;
  children: ReactNode;
}

/** Counts what is chosen. The list in it doesn't draw again for that. */
function Frame<P extends Choosable>({ title, isService, store, onClose, onConfirm, children }: FrameProps<P>) {
  const height = useSelect((state) => state.commonModelStyles.height);
  const count = useChoice(store, ({ chosen }) => chosen.size);

  async function confirm(): Promise<void> {
    // Reads the store at the press, so the products and quantities are those of that moment.
    const { chosen, nums } = store.get();
    // Matters for goods, whose button stays enabled with nothing chosen; for services the button
    // is already disabled at a count of 0.
    if (!chosen.size) return toast(t('productSelectSelectAtLeastOne'));
    // Follows the order of choosing, since a Map keeps insertion order; a product unticked and
    // ticked again moves to the end. With S1 and S2 chosen and just S2 set to 3, the result has
    // `num` 1 and 3. Quantities of unchosen products are left out.
    await onConfirm([...chosen.values()].map((product) => ({ ...product, num: nums.get(product.skuId) ?? 1 })));
  }

  return (
    <Sheet
      title={title}
      onClose={onClose}
      isTall
      height={height * 0.8}
      button={count ? `${t('productSelectConfirmButton')} ${count}` : t('productSelectConfirmButton')}
      disabled={isService && !count}
      onPress={confirm}
    >
      {children}
    </Sheet>
  );
}

interface FoundProps<P extends Choosable> extends Pick<Props<P>, 'load'> {
  isService: boolean;
  store: ChoiceStore<P>;
}

function Found<P extends Choosable>({ load, isService, store }: FoundProps<P>) {
  const list = useRecords({ load, first: { word: '' }, keyOf });
  const search = useListSearch(list, (word) => ({ word }), { waitsEmptied: true });
  // Keeps the same function between renders, because the store and `isService` don't change with a
  // tick. It needs no dependency on the choice: rows subscribe to the store themselves.
  const renderProduct = useCallback(
    (product: P) => <ProductSelectItem product={product} store={store} isService={isService} />,
    [store, isService],
  );
  return (
    <>
      <SearchBar placeholder={t('productSelectSearchPlaceholder')} onType={search.type} onSearch={search.submit} />
      <KivList
        data={list.records}
        keyExtractor={keyOf}
        renderItem={renderProduct}
        loadingState={list.loadingState}
        onLoadMore={list.onLoadMore}
        onRefresh={list.onRefresh}
        refreshing={list.refreshing}
        empty={<ListEmptyImage text={t('productSelectNoProducts')} />}
        endText={isService ? undefined : `${t('productListAllShowDes')}~`}
      />
    </>
  );
}
