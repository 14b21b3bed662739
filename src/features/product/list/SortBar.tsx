/*
 * Draws three cells of equal width: two that sort and one that opens the filter. Nothing is
 * remembered here: the lit cell and the price arrow follow from the props, so a tap shows no
 * effect until the parent passes new values. The sorting cells go quiet while the list loads,
 * whereas the filter opens at any time.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import ChevronsUpDown from 'lucide-react-native/icons/chevrons-up-down';
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import { Text, View } from 'react-native';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { ListLoadingStateEnum } from '#/shell/enums';
import { SORT_TYPE } from '../search/searchRecords';

/**
 * A price order without an entry here gets the arrow down, by the fallback where the cells are
 * made.
 */
const arrows: Partial<Record<number, PictureSource>> = {
  0: ChevronsUpDown,
  [SORT_TYPE.priceUp]: ChevronUp,
};

export interface SortBarProps {
  /** The entry that is on: 1 comprehensive, 2 price, 3 filter. */
  changeTabNum: number;
  /** How prices are sorted; 0: not at all. */
  priceNum: number;
  loadingState: number;
  onChangeTab: (entry: number) => void;
  onShowFilter: () => void;
}

/** Sorts a product list, and opens its filter. */
export function SortBar({ changeTabNum, priceNum, loadingState, onChangeTab, onShowFilter }: SortBarProps) {
  const s = useStyles();
  const colors = useColors();
  // The loading state is checked at the press. A tap during loading is dropped, not kept for
  // later.
  const sortBy = (entry: number) => () => {
    if (loadingState !== ListLoadingStateEnum.loading) onChangeTab(entry);
  };
  // The order is part of the contract: a cell's place plus one has to equal the number given to
  // `sortBy` and the one expected in `changeTabNum`.
  const cells: ReadonlyArray<{ word: string; icon?: PictureSource; onPress: () => void }> = [
    { word: t('comprehensiveRecommendation'), onPress: sortBy(1) },
    { word: t('price'), icon: arrows[priceNum] ?? ChevronDown, onPress: sortBy(2) },
    { word: t('filter'), icon: SlidersHorizontal, onPress: onShowFilter },
  ];
  return (
    <View style={s.bar}>
      {cells.map(({ word, icon, onPress }, i) => {
        // Places count from 0, entries from 1: with `changeTabNum` 2, the price cell at place 1 is
        // on. A number outside 1 to 3 lights none.
        const isOn = i + 1 === changeTabNum;
        return (
          <VexaTouchable key={word} aria-pressed={isOn} style={s.cell} onPress={onPress}>
            <Text numberOfLines={1} style={[s.word, isOn && s.on]}>
              {word}
            </Text>
            {icon && <Picture source={icon} size={16} color={isOn ? colors.actionText : colors.text2} />}
          </VexaTouchable>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { height: 44, flexDirection: 'row', backgroundColor: c.card, borderBottomWidth: 1, borderBottomColor: c.line },
  cell: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  word: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: c.text },
  on: { color: c.actionText, fontWeight: '600' },
}));
