/*
 * Shows the category tree in a drawer of its own and lets one leaf be chosen. Top-level leaves
 * come first in a single grid; each other top-level category becomes a block that folds, filled by
 * the recursive `Branch`. The choice and the open blocks both live in the store, so they outlast
 * the drawer. Choosing stores the category and calls `onClose`; this panel starts no search
 * itself.
 */
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { BarButton } from '#/components/page/NavigationBar';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';
import { useSaleKind } from '../../saleKind';
import type { Category } from '../../search/searchRecords';
import { ChipGrid } from './ChipGrid';
import { FilterBlock } from './FilterBlock';

interface Props {
  drawerWidth: number;
  onClose: () => void;
}

/** The category of a product list: one out of a tree, whose leaves are what can be chosen. */
export function DrawerPanel2({ drawerWidth, onClose }: Props) {
  const s = useStyles();
  const { list } = useSaleKind();
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  // The fallback stands outside the selector, which so returns the stored value and not a new
  // array on each run.
  const cateList = useSelect((state) => state[list].filtrateInfo?.cateList) ?? [];
  const chosen = useSelect((state) => state[list].selectedCateItem.selectedCateItem);
  // The default holds only until a block is toggled for the first time: the first category is then
  // open. Once all are closed the stored list is empty but not undefined, so they stay closed.
  const { openCateIds = cateList.slice(0, 1).map(({ cateId }) => cateId) } = useSelect(
    (state) => state[list].selectedCateObj,
  );

  // Tapping the chosen category again clears it, as an empty object means no choice. The drawer
  // closes in both cases.
  const choose = (category?: Category) => {
    const selectedCateItem = category && category.cateId !== chosen?.cateId ? { selectedCateItem: category } : {};
    dispatch({ type: `${list}/setSelectedCateItem` as const, selectedCateItem });
    onClose();
  };
  // With A open, toggling B stores A and B; toggling A next leaves B. The first toggle also stores
  // the default, so the first category doesn't fold by itself.
  const toggle = (cateId: string) => {
    const others = openCateIds.filter((id) => id !== cateId);
    const selectedCateObj = { openCateIds: openCateIds.includes(cateId) ? others : [...others, cateId] };
    dispatch({ type: `${list}/setSelectedCateObj` as const, selectedCateObj });
  };
  // Handed down to `Branch`, so a leaf is marked and chosen in the same way at each depth.
  const chips = (categories: readonly Category[]) => (
    <ChipGrid
      drawerWidth={drawerWidth}
      chips={categories.map((category) => ({
        id: category.cateId,
        name: category.cateName,
        isChosen: category.cateId === chosen?.cateId,
        onPress: () => choose(category),
      }))}
    />
  );

  const leaves = cateList.filter(isLeaf);
  return (
    <View style={s.panel}>
      <View style={[s.bar, { marginTop: statusBarHeight }]}>
        <BarButton icon={ChevronLeft} label={t('back')} onPress={onClose} />
        <Text role="heading" style={s.title}>
          {t('category')}
        </Text>
      </View>
      <ScrollView style={s.flex1} contentContainerStyle={s.content}>
        {leaves.length > 0 && chips(leaves)}
        {cateList.map((category) =>
          isLeaf(category) ? null : (
            <FilterBlock
              key={category.cateId}
              title={category.cateName}
              chosen={hasWithin(category, chosen?.cateId) ? chosen?.cateName : undefined}
              isOpen={openCateIds.includes(category.cateId)}
              onToggle={() => toggle(category.cateId)}
            >
              <Branch category={category} chips={chips} />
            </FilterBlock>
          ),
        )}
      </ScrollView>
    </View>
  );
}

/**
 * A missing list of children and an empty one both make a leaf.
 */
const isLeaf = ({ cateList }: Category) => !cateList?.length;

/**
 * Searches the category itself, then its children, to any depth. If the chosen leaf lies in B and
 * B in A, the block of A shows the leaf's name even when folded.
 */
const hasWithin = ({ cateId, cateList }: Category, wanted?: string): boolean =>
  cateId === wanted || Boolean(cateList?.some((child) => hasWithin(child, wanted)));

/** The leaves of a category, then each of its branches under its name. */
function Branch({ category, chips }: { category: Category; chips: (leaves: readonly Category[]) => ReactNode }) {
  const s = useStyles();
  const children = category.cateList ?? [];
  // Each call draws one level, and the recursion ends where no child has children. Deeper branches
  // get a plain heading and don't fold, so `openCateIds` needs only top-level ids.
  const leaves = children.filter(isLeaf);
  return (
    <>
      {leaves.length > 0 && chips(leaves)}
      {children.map((child) =>
        isLeaf(child) ? null : (
          <View key={child.cateId}>
            <Text style={s.branch}>{child.cateName}</Text>
            <Branch category={child} chips={chips} />
          </View>
        ),
      )}
    </>
  );
}

const useStyles = makeStyles((c) => ({
  panel: { flex: 1, backgroundColor: c.card },
  bar: { height: 44, flexDirection: 'row', alignItems: 'center' },
  title: { fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text },
  content: { paddingHorizontal: 20, paddingBottom: 24 },
  branch: { paddingTop: 8, fontSize: 14, lineHeight: 20, color: c.text2 },
}));
