/*
 * Edits a filter of brands and one category as a draft and hands it over on confirmation. The
 * panel holds the draft; a second drawer on top of it shows the categories and reports a choice
 * back, which closes that drawer but confirms nothing yet. Closing the panel calls onClose without
 * the draft. The brands and categories on offer come from the parent, and lists that are missing
 * count as empty.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { FilterPanel, useDrawerWidth } from '#/components/filter/FilterPanel';
import { FilterOptions } from '#/components/filter/FilterSection';
import { Picture } from '#/components/images/Picture';
import { BarButton } from '#/components/page/NavigationBar';
import { KivDrawerLayout } from '#/components/sheet/KivDrawerLayout';
import { makeStyles, useColors } from '#/components/styles';
import { FilterBlock } from '#/features/product/list/filter/FilterBlock';
import type { Category, FilterConditions } from '#/features/product/search/searchRecords';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { useSelect } from '#/shell/store';

/** What the list of stock is narrowed to. */
export interface StockFilter {
  /**
   * Undefined stands for all categories, and the entry in the panel then says so.
   */
  category?: Category;
  brandIds: readonly string[];
}

/**
 * Resetting puts this one object into the state, so it must not be changed in place.
 */
export const noFilter: StockFilter = { brandIds: [] };

interface Props {
  options: FilterConditions;
  chosen: StockFilter;
  onConfirm: (filter: StockFilter) => void;
  onClose: () => void;
}

/** Narrows the list of stock: to brands, and to one category. What is chosen counts once it is confirmed. */
export function SaleableFilterPanel({ options, chosen, onConfirm, onClose }: Props) {
  const s = useStyles();
  const { text3 } = useColors();
  const brands = options.brandList ?? [];
  // The chosen filter is only the starting value: if the prop changes while the panel is mounted,
  // the draft stays as it is.
  const [{ category, brandIds }, setFilter] = useState(chosen);
  const [showBrands, setShowBrands] = useState(true);
  const [showCategories, setShowCategories] = useState(false);
  // The names follow the order of the offered brands, not the order of choosing. A chosen id that
  // isn't on offer has no name here, yet it stays in brandIds and is confirmed with the rest.
  const namesOfChosen = brands.filter(({ brandId }) => brandIds.includes(brandId)).map(({ brandName }) => brandName);
  // With a and b chosen, pressing a leaves b, and pressing c gives a, b, c. The category is passed
  // along because the setter replaces the whole filter.
  const toggleBrand = (id: string) =>
    setFilter({
      category,
      brandIds: brandIds.includes(id) ? brandIds.filter((other) => other !== id) : [...brandIds, id],
    });
  return (
    <FilterPanel
      visible
      onClose={onClose}
      onReset={() => setFilter(noFilter)}
      onConfirm={() => onConfirm({ category, brandIds })}
    >
      <FilterBlock
        title={t('brand')}
        chosen={namesOfChosen.join(' / ')}
        isOpen={showBrands}
        onToggle={() => setShowBrands(!showBrands)}
      >
        <FilterOptions
          options={brands.map(({ brandId, brandName }) => ({ value: brandId, name: brandName }))}
          isChosen={(id) => brandIds.includes(id)}
          onChoose={toggleBrand}
        />
      </FilterBlock>
      <VexaTouchable style={s.entry} onPress={() => setShowCategories(true)}>
        <Text style={s.title}>{t('category')}</Text>
        <Text numberOfLines={1} style={[s.value, category && s.chosen]}>
          {category?.cateName ?? t('all')}
        </Text>
        <Picture source={ChevronRight} size={16} color={text3} />
      </VexaTouchable>
      <CategoryDrawer
        visible={showCategories}
        categories={options.cateList ?? []}
        chosen={category}
        onClose={() => setShowCategories(false)}
        onChoose={(next) => {
          // Choosing the category that is chosen already takes it away, which is the way back to
          // all categories without resetting the brands.
          setFilter({ category: next.cateId === category?.cateId ? undefined : next, brandIds });
          setShowCategories(false);
        }}
      />
    </FilterPanel>
  );
}

interface DrawerProps {
  visible: boolean;
  categories: readonly Category[];
  chosen: Category | undefined;
  onClose: () => void;
  onChoose: (category: Category) => void;
}

/** The categories with their own below them, of which one can be chosen. */
function CategoryDrawer({ visible, categories, chosen, onClose, onChoose }: DrawerProps) {
  const s = useStyles();
  const { text3 } = useColors();
  // The drawer's content keeps clear of the system bars by itself: the title bar starts below the
  // status bar, and the end of the list can scroll above the bottom bar.
  const { statusBarHeight, bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  // Several categories can be open at once. The drawer component stays mounted while it is hidden,
  // so they are still open when it is shown again, until the panel itself goes.
  const [openIds, setOpenIds] = useState<readonly string[]>([]);
  const toggle = (id: string) =>
    setOpenIds(openIds.includes(id) ? openIds.filter((other) => other !== id) : [...openIds, id]);
  // Compares ids, not objects, so the mark survives when the categories arrive as new objects.
  const isChosen = ({ cateId }: Category) => cateId === chosen?.cateId;
  return (
    <KivDrawerLayout
      visible={visible}
      drawerWidth={useDrawerWidth()}
      // The drawer below has dimmed the screen already.
      overlayStyle={s.clear}
      onDrawerClose={onClose}
    >
      <View style={[s.bar, { marginTop: statusBarHeight }]}>
        <BarButton icon={ChevronLeft} label={t('back')} onPress={onClose} />
        <Text role="heading" style={s.barTitle}>
          {t('allCategories')}
        </Text>
      </View>
      <ScrollView style={s.flex1} contentContainerStyle={{ paddingBottom: bottomBarHeight }}>
        {categories.map((category) => {
          // A category with others below it only opens and closes; it can't be chosen itself. One
          // without them is chosen at once. The aria attributes follow the same split: expanded
          // for the first sort, pressed for the second.
          const children = category.cateList ?? [];
          const isOpen = openIds.includes(category.cateId);
          return (
            <View key={category.cateId} style={s.group}>
              <VexaTouchable
                aria-expanded={children.length ? isOpen : undefined}
                aria-pressed={children.length ? undefined : isChosen(category)}
                style={s.row}
                onPress={() => (children.length ? toggle(category.cateId) : onChoose(category))}
              >
                <Text numberOfLines={1} style={[s.name, isChosen(category) && s.chosen]}>
                  {category.cateName}
                </Text>
                {children.length > 0 && <Picture source={isOpen ? ChevronUp : ChevronDown} size={16} color={text3} />}
              </VexaTouchable>
              {isOpen &&
                children.map((child) => (
                  <VexaTouchable
                    key={child.cateId}
                    aria-pressed={isChosen(child)}
                    style={s.child}
                    onPress={() => onChoose(child)}
                  >
                    <Text numberOfLines={1} style={[s.fontTitle14, isChosen(child) && s.chosen]}>
                      {child.cateName}
                    </Text>
                  </VexaTouchable>
                ))}
            </View>
          );
        })}
      </ScrollView>
    </KivDrawerLayout>
  );
}

/**
 * The group sets its rows in by 16 and a child adds 12, so child names begin at 28 and read as
 * lying under their category.
 */
const useStyles = makeStyles((c) => ({
  entry: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  value: { flex: 1, fontSize: 14, lineHeight: 20, textAlign: 'right', color: c.text2 },
  chosen: { color: c.actionText },
  clear: { backgroundColor: 'transparent' },
  bar: { height: 44, flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderBottomColor: c.line },
  barTitle: { fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text },
  group: { marginLeft: 16, paddingRight: 16, borderBottomWidth: 1, borderBottomColor: c.line },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  child: { minHeight: 44, justifyContent: 'center', paddingLeft: 12 },
}));
