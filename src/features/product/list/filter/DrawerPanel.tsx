/*
 * Draws the filter of a product list: a price range, the way to the category drawer, the brands
 * and the attribute groups on offer. Brands, categories and attributes go to the store as they are
 * tapped and come back through `useSelect`, while the prices stay in local state until a button
 * hands them to `onSubmitBtn`. Confirming passes them on with `close` set; resetting empties them
 * and searches again with the drawer left open. `useSaleKind` names the part of the store that is
 * both read and written, so all pieces here have to use the same `list`.
 */
import { useState } from 'react';
import { ScrollView, Text, TextInput, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { Picture } from '#/components/images/Picture';
import { more_black } from '#/components/images/productDetail';
import { KivDrawerLayout } from '#/components/sheet/KivDrawerLayout';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { dispatch, useSelect } from '#/shell/store';
import { useSaleKind } from '../../saleKind';
import type { AttributeGroup, Brand } from '../../search/searchRecords';
import { ChipGrid } from './ChipGrid';
import { chosenValues, isBound, toggleBrand, toggleGroup, toggleValue } from './choices';
import { DrawerPanel2 } from './DrawerPanel2';
import { FilterBlock } from './FilterBlock';
import type { Prices } from './filterRequest';

/** Between the names of what is chosen, in any language. */
const SIGN = ' / ';

interface DrawerPanelProps {
  /** Of the search that is shown. */
  minPrice?: string;
  maxPrice?: string;
  drawerWidth: number;
  /** Runs the search with the chosen conditions; `close`: the filter is done. */
  onSubmitBtn?: (prices: Prices, close: boolean) => void;
  /**
   * The four focus callbacks go to the price fields unchanged; nothing in the panel depends on
   * them.
   */
  onMinFocus?: () => void;
  onMinBlur?: () => void;
  onMaxFocus?: () => void;
  onMaxBlur?: () => void;
}

/** Narrows a product list. What is chosen stays chosen when the drawer closes; a price range counts once confirmed. */
export function DrawerPanel(props: DrawerPanelProps) {
  const { drawerWidth, onSubmitBtn } = props;
  const s = useStyles();
  const { list } = useSaleKind();
  const { filtrateInfo, selectedCateItem } = useSelect((state) => state[list]);
  const { statusBarHeight, bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  // The props only give the first values: a later change of `minPrice` or `maxPrice` doesn't reach
  // the fields while the panel stays mounted. A missing bound becomes an empty text, which keeps
  // the inputs controlled from the start.
  const [prices, setPrices] = useState<Prices>({ minPrice: props.minPrice ?? '', maxPrice: props.maxPrice ?? '' });
  const [isShowFilterPop2, setIsShowFilterPop2] = useState(false);
  // Without `filtrateInfo` the three lists are undefined, and just the price range and the buttons
  // are left.
  const { brandList, cateList, extAttrList } = filtrateInfo ?? {};

  // `none` is handed on directly because `setPrices` takes effect with the next render; `prices`
  // would still hold the old range here, and the search would run with it.
  const reset = () => {
    dispatch({ type: `${list}/setSearchFilter` as const });
    const none = { minPrice: '', maxPrice: '' };
    setPrices(none);
    onSubmitBtn?.(none, false);
  };
  // Ties one field to its own key in `prices`, so both fields share one state object and one
  // check.
  const bound = (name: keyof Prices) => ({
    value: prices[name],
    // Text that `isBound` turns down isn't stored, and the field keeps the last accepted one. The
    // spread carries the other bound over: with a lowest price of 10, typing 50 as the highest
    // gives 10 and 50.
    onChangeText: (text: string) => {
      if (isBound(text)) setPrices({ ...prices, [name]: text });
    },
  });

  // The sections end in `: null` instead of using `&&`, since a length of 0 would be rendered
  // itself, and React Native accepts no bare number outside a `Text`. `keyboardShouldPersistTaps`
  // lets a chip react to the first tap while the number pad is up. The second drawer comes last,
  // so it lies over the rest.
  return (
    <View style={[s.panel, { paddingTop: statusBarHeight }]}>
      <ScrollView style={s.flex1} contentContainerStyle={s.content} keyboardShouldPersistTaps="handled">
        <Text role="heading" style={s.title}>
          {t('priceRange', [getCurrencySymbolByTenant()])}
        </Text>
        <View style={s.prices}>
          <PriceField
            {...bound('minPrice')}
            label={t('lowestPrice')}
            onFocus={props.onMinFocus}
            onBlur={props.onMinBlur}
          />
          <View style={s.dash} />
          <PriceField
            {...bound('maxPrice')}
            label={t('highestPrice')}
            onFocus={props.onMaxFocus}
            onBlur={props.onMaxBlur}
          />
        </View>
        {cateList?.length ? (
          <CategoryEntry name={selectedCateItem.selectedCateItem?.cateName} onPress={() => setIsShowFilterPop2(true)} />
        ) : null}
        {brandList?.length ? <Brands brandList={brandList} drawerWidth={drawerWidth} /> : null}
        {extAttrList?.map((group) => (
          <Attributes key={group.attrId} group={group} drawerWidth={drawerWidth} />
        ))}
      </ScrollView>
      <View style={s.foot}>
        <KivButton kind="second" title={t('reset')} timeOut={500} style={s.flex1} onPress={reset} />
        <KivButton title={t('confirm')} kind="main" style={s.flex1} onPress={() => onSubmitBtn?.(prices, true)} />
      </View>
      <View style={{ height: bottomBarHeight }} />
      <KivDrawerLayout
        visible={isShowFilterPop2}
        drawerWidth={drawerWidth}
        // The drawer below has dimmed the screen already.
        overlayStyle={s.clear}
        onDrawerClose={() => setIsShowFilterPop2(false)}
      >
        <DrawerPanel2 drawerWidth={drawerWidth} onClose={() => setIsShowFilterPop2(false)} />
      </KivDrawerLayout>
    </View>
  );
}

interface PriceFieldProps {
  /**
   * Both placeholder and accessible name: the field is still announced by it once a value hides
   * the placeholder.
   */
  label: string;
  value: string;
  onChangeText: (text: string) => void;
  onFocus?: () => void;
  onBlur?: () => void;
}

/**
 * The number pad is no guarantee of digits, as text can also be pasted; what gets into `prices` is
 * decided by the check in `onChangeText`.
 */
function PriceField({ label, ...field }: PriceFieldProps) {
  const s = useStyles();
  const colors = useColors();
  return (
    <TextInput
      aria-label={label}
      placeholder={label}
      placeholderTextColor={colors.text2}
      keyboardType="number-pad"
      maxLength={9}
      style={s.price}
      {...field}
    />
  );
}

/**
 * Without a name no category is chosen, and the entry says that all of them count.
 */
function CategoryEntry({ name, onPress }: { name?: string; onPress: () => void }) {
  const s = useStyles();
  const colors = useColors();
  return (
    <VexaTouchable style={s.entry} onPress={onPress}>
      <Text style={s.title}>{t('category')}</Text>
      <Text numberOfLines={1} style={[s.value, name ? s.chosen : undefined]}>
        {name ?? t('all')}
      </Text>
      <Picture source={more_black} size={16} color={colors.text3} />
    </VexaTouchable>
  );
}

function Brands({ brandList, drawerWidth }: { brandList: readonly Brand[]; drawerWidth: number }) {
  const { list } = useSaleKind();
  const selectedBrandObj = useSelect((state) => state[list].selectedBrandObj);
  const chosen = selectedBrandObj.brandList ?? [];
  // Open at first if a brand is chosen already. After that only `onToggle` changes it, so taking
  // the last brand away doesn't fold the block.
  const [isShowBrandList, setIsShowBrandList] = useState(chosen.length > 0);
  // `toggleBrand` works out the next choice from the current one, and the store then holds the
  // result; the chips follow from there.
  const choose = (brand: Brand) =>
    dispatch({ type: `${list}/setSelectedBrandObj` as const, selectedBrandObj: toggleBrand(selectedBrandObj, brand) });
  return (
    <FilterBlock
      title={t('brand')}
      chosen={chosen.map(({ brandName }) => brandName).join(SIGN)}
      isOpen={isShowBrandList}
      onToggle={() => setIsShowBrandList(!isShowBrandList)}
    >
      <ChipGrid
        drawerWidth={drawerWidth}
        chips={brandList.map((brand) => ({
          id: brand.brandId,
          name: brand.brandName,
          isChosen: chosen.some(({ brandId }) => brandId === brand.brandId),
          onPress: () => choose(brand),
        }))}
      />
    </FilterBlock>
  );
}

/**
 * Unlike the brands, a group keeps no local state for being open: it is open while the stored
 * choice has an entry with its id. That way it is still open when the drawer is mounted again.
 */
function Attributes({ group, drawerWidth }: { group: AttributeGroup; drawerWidth: number }) {
  const { list } = useSaleKind();
  // One object holds the choices of all groups. Each change replaces it whole, so it has to start
  // from the current `choice` or the other groups would lose theirs.
  const choice = useSelect((state) => state[list].selectedExtAttrObj);
  const store = (selectedExtAttrObj: typeof choice) =>
    dispatch({ type: `${list}/setSelectedExtAttrObj` as const, selectedExtAttrObj });
  // These are names, not ids. They are joined for the block's heading, where Red and Blue read
  // "Red / Blue", and compared with `attrName` to mark the chips.
  const chosen = chosenValues(choice, group.attrId);
  return (
    <FilterBlock
      title={group.attrName}
      chosen={chosen.join(SIGN)}
      isOpen={Boolean(choice.extAttrList?.some(({ attrId }) => attrId === group.attrId))}
      onToggle={() => store(toggleGroup(choice, group))}
    >
      {group.extAttrList?.length ? (
        <ChipGrid
          drawerWidth={drawerWidth}
          chips={group.extAttrList.map((value) => ({
            id: value.attrId,
            name: value.attrName,
            isChosen: chosen.includes(value.attrName),
            // A value's `attrId` is its own, so the group's id goes along to say where the value
            // belongs.
            onPress: () => store(toggleValue(choice, value, group.attrId)),
          }))}
        />
      ) : null}
    </FilterBlock>
  );
}

/**
 * The price fields share what is left of the row: in a drawer 300 wide, the padding takes 40, the
 * dash 12 and the two gaps 16, which leaves 116 for each field. `minWidth: 0` lets them shrink
 * that far. In `foot`, the horizontal padding of 12 overrides the general 8 at the sides.
 */
const useStyles = makeStyles((c) => ({
  panel: { flex: 1, backgroundColor: c.card },
  content: { paddingHorizontal: 20, paddingTop: 16, paddingBottom: 16 },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  prices: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: 12, paddingBottom: 12 },
  price: {
    flex: 1,
    minWidth: 0,
    height: 44,
    borderRadius: 4,
    backgroundColor: c.field,
    fontSize: 16,
    textAlign: 'center',
    color: c.text,
  },
  dash: { width: 12, height: 1, backgroundColor: c.text3 },
  entry: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  value: { flex: 1, fontSize: 14, lineHeight: 20, textAlign: 'right', color: c.text2 },
  chosen: { color: c.deep },
  clear: { backgroundColor: 'transparent' },
  foot: { flexDirection: 'row', gap: 12, padding: 8, paddingHorizontal: 12, borderTopWidth: 1, borderTopColor: c.line },
}));
