/*
 * Shows an application to move goods, either as the lines it holds or as the results of a product
 * search. The lines live in the store under `TransferApplication.cart`; the page itself keeps the
 * text in the box and the search in force. A search remembers the cart it began with, so adding or
 * removing a line brings the lines back without any further signal. Submitting files the lines
 * shown under one transfer type and then removes them from the sale that the page belongs to.
 */
import ScanLine from 'lucide-react-native/icons/scan-line';
import { useState } from 'react';
import { Text } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { toast } from '#/components/dialog/KivToast';
import type { SearchEvent } from '#/components/form/SearchBox';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { PageFoot } from '#/components/page/PageFoot';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { getStore, type Sale, useSelect } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useReturn } from '#/shell/useReturn';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import { fileGoods } from '../goods/fileGoods';
import { scanGoods } from '../goods/scanGoods';
import { withShop } from '../goods/withShop';
import { ApplyList } from './ApplyList';
import { applyLines } from './applyLines';
import { APPLICATION_PAGES, leaveApplication } from './openApplyList';
import { ProductResults } from './ProductResults';
import type { ApplyLine } from './transferRecords';
import { saveStkMove } from './transferService';

/** Files the lines, and takes just these out of the list. */
async function submit(lines: readonly ApplyLine[], sale: Sale): Promise<void> {
  const [first] = lines;
  if (!first) return;
  const { transferType } = first;
  // The request carries a single `transferType` for all its lines, so a mixed list is refused
  // before anything is sent.
  if (lines.some((line) => line.transferType !== transferType)) return toast(t('adjusTypeIncoPleaseResel'));
  const { tenantId } = getStore().getState().Common.userInfo;
  await fileGoods({
    send: () =>
      withShop(({ id: whid }) => saveStkMove({ tenantId, whid, transferType, stkMoveDetailInsDtsDTOList: lines })),
    routeKey: 'TransferApplication',
    pages: APPLICATION_PAGES,
    // Lines added while the request was under way stay. The sale is named because another one may
    // be current by the time the answer comes.
    onFiled: () => applyLines.remove(lines, sale),
  });
}

/** A new application to move goods: what it holds so far, or the products that are looked for. */
export default function AddTransferView() {
  const s = useStyles();
  const cart = useSelect((state) => state.TransferApplication.cart);
  const [searchValue, setSearchValue] = useState('');
  /** A search ends with the next change of the list. */
  const [search, setSearch] = useState<{ id: number; key: string; cart: readonly ApplyLine[] }>();
  // Compares references, so it counts on a change of the lines making a new array. Without a
  // search the left side is undefined and the lines are shown.
  const isShowApply = search?.cart !== cart;
  const sale = useSale();
  const alone = useAlone();
  // Each product brings another page like this one, above the last.
  useRouteClosed(() => leaveApplication(sale));
  // Another product was added meanwhile: what was looked for here is done.
  useReturn(() => {
    // A search whose cart is still the current one is kept, so who comes back without adding
    // anything finds the results again.
    if (!search || !isShowApply) return;
    setSearch(undefined);
    setSearchValue('');
  });

  const searchFor = (key: string) => {
    setSearchValue(key);
    // The id is the key of `ProductResults`, so looking for the same word again starts fresh
    // results. The cart is read now and not taken from the render, as a scan may call this after
    // the lines have changed.
    setSearch({ id: Date.now(), key: key.trim(), cart: applyLines.read() });
  };
  // After "A1 " is submitted the search key is "A1"; leaving the box then compares the trimmed
  // text and does not search twice. Emptying the box ends the search at once.
  function searchFunc({ type, context }: SearchEvent): void {
    if (type === 'input') setSearchValue(context);
    if (type === 'input' && !context) setSearch(undefined);
    if (type === 'onSubmitEditing') searchFor(context);
    // Who leaves the box as it was looks for nothing.
    if (type === 'onBlur' && context.trim() && context.trim() !== search?.key) searchFor(context);
  }
  // Lines and pieces are counted apart: two lines of 3 and 2 give a count of 2 and 5 pieces.
  const pieces = cart.reduce((sum, { applyQty }) => sum + applyQty, 0);
  return (
    <PageContainer
      searchFunc={searchFunc}
      searchValue={searchValue}
      searchPlaceholder={t('enterGoodsCodeOrName')}
      rightCon={<BarButton icon={ScanLine} label={t('scan')} onPress={() => scanGoods(searchFor)} />}
      hasBottomTabBar
      style={s.bgColorGray}
    >
      {isShowApply ? (
        <ApplyList cart={cart} onDelete={(line) => applyLines.remove([line])} />
      ) : (
        <ProductResults key={search.id} skuQueryKey={search.key} />
      )}
      {isShowApply && cart.length > 0 && (
        <PageFoot>
          <Text style={[s.fontTitle16, s.flex1]}>{t('chosenGoods', { count: cart.length, pieces })}</Text>
          <KivButton
            kind="main"
            title={t('submit')}
            contentContainerStyle={s.submit}
            onPress={() => void alone(() => submit(cart, sale))}
          />
        </PageFoot>
      )}
    </PageContainer>
  );
}

const useStyles = makeStyles(() => ({ submit: { width: 100, height: 40 } }));
