/*
 * Draws the controls above an order list: the tabs, the search box with its filter button, and the
 * chips for the status. The components hold no state: the chosen tab, the typed word and the
 * chosen status come from the caller, and changes go back through callbacks. Quotations take their
 * chips from the numeric states given, other lists from masterOrderStatus. A status is passed
 * around as its flag, with null standing for all quotations.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { FilterButton } from '#/components/filter/FilterButton';
import { SearchBox } from '#/components/form/SearchBox';
import { StatusChips } from '#/components/list/StatusChips';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { type MessageKey, t } from '#/i18n/i18n';
import { masterOrderStatus } from '../rules/masterOrderStatus';
import { quotationStateLook } from '../rules/orderStates';
import { shownQuotationStates } from '../rules/quotationStates';
import { orderLists, QUOTATIONS } from './lists';

interface TabsProps {
  tabs: readonly number[];
  /** What they are called, where not as usual. */
  titles?: Readonly<Record<number, MessageKey>>;
  /**
   * Compared by identity with the entries of tabs; a number that isn't among them leaves every tab
   * unselected.
   */
  chosen: number;
  onChoose: (tab: number) => void;
}

/** The lists, in the bar of the page. */
export function OrderTabs({ tabs, titles, chosen, onChoose }: TabsProps) {
  const s = useStyles();
  return (
    <View role="tablist" style={s.tabs}>
      {tabs.map((tab) => {
        const isOn = tab === chosen;
        // The caller's title goes first, then the usual one. A tab known to neither stays
        // pressable but has no words.
        const title = titles?.[tab] ?? orderLists[tab]?.title;
        return (
          <KivTouchableOpacity
            key={tab}
            role="tab"
            aria-selected={isOn}
            isNeedTimeOut={false}
            style={s.tab}
            onPress={() => onChoose(tab)}
          >
            <Text numberOfLines={1} style={isOn ? s.tabWordOn : s.tabWord}>
              {title && t(title)}
            </Text>
            {isOn && <View style={s.underline} />}
          </KivTouchableOpacity>
        );
      })}
    </View>
  );
}

interface SearchRowProps {
  value: string;
  onChange: (text: string) => void;
  onSearch: (text: string) => void;
  isFiltered: boolean;
  onShowFilter: () => void;
  placeholder?: string;
  /** Names the filter, where it is about one thing. */
  filterText?: string;
}

/**
 * The rest, texts, holds the placeholder and filterText, which both have their own fallback or may
 * be left out.
 */
export function SearchRow({ value, onChange, onSearch, isFiltered, onShowFilter, ...texts }: SearchRowProps) {
  const s = useStyles();
  const isWide = useColumns() > 1;
  return (
    <View style={[s.searchRow, isWide && s.wideSearch]}>
      <SearchBox
        searchValue={value}
        searchPlaceholder={texts.placeholder ?? t('orderListSearchDes')}
        searchMaxLength={99}
        inputStyle={s.searchWord}
        searchFunc={({ type, context }) => {
          // Typing reports the new value without searching; submitting starts the search. Other
          // kinds of event from the box are ignored.
          if (type === 'input') onChange(context);
          else if (type === 'onSubmitEditing') onSearch(context);
        }}
      />
      <FilterButton isFiltered={isFiltered} text={texts.filterText} onPress={onShowFilter} />
    </View>
  );
}

interface StatusEntry {
  name: string;
  flag: string | number | null;
}

/**
 * Turns both sources of states into the same name and flag pairs, in the order in which the chips
 * stand.
 */
function entriesOf(tab: number, quotationStates: readonly number[]): readonly StatusEntry[] {
  if (tab !== QUOTATIONS) return masterOrderStatus().map(({ statusName: name, statusFlag: flag }) => ({ name, flag }));
  // Copied first, because sort changes its array and this one is readonly. States from zero up
  // come first, then the negative ones, both ascending: [-2, 1, -1, 0] becomes [0, 1, -2, -1].
  const states = [...quotationStates].sort((a, b) => Number(a < 0) - Number(b < 0) || a - b);
  const named = states.map((flag) => {
    // A state without a look keeps its chip and its flag, with an empty name.
    const look = quotationStateLook(flag);
    return { name: look ? t(look.text) : '', flag };
  });
  // Added after sorting, so it stays in front. Its null flag is what lifts the narrowing.
  return [{ name: t('all'), flag: null }, ...named];
}

interface StatusBarProps {
  tab: number;
  /** Those that quotations can be in. */
  quotationStates?: readonly number[];
  chosen: string | number | null;
  onChoose: (flag: string | number | null) => void;
}

/** The states that a list can be narrowed to. */
export function StatusBar({ tab, quotationStates = shownQuotationStates(), ...choice }: StatusBarProps) {
  // Keyed by the tab, so the chips are mounted anew for another list and keep nothing from the
  // previous one, such as how far they were scrolled.
  return <StatusChips key={tab} entries={entriesOf(tab, quotationStates)} {...choice} />;
}

const useStyles = makeStyles((c) => ({
  tabs: { height: 44, flexDirection: 'row', gap: 28 },
  tab: { height: 44, alignItems: 'center', justifyContent: 'center' },
  tabWord: { fontSize: 16, lineHeight: 24, color: c.text2 },
  tabWordOn: { fontSize: 18, lineHeight: 26, fontWeight: '600', color: c.text },
  underline: { position: 'absolute', bottom: 2, width: 24, height: 3, backgroundColor: c.mark },
  searchRow: { flexDirection: 'row', alignItems: 'center', paddingLeft: 12, backgroundColor: c.card },
  wideSearch: { paddingLeft: 24, paddingRight: 12 },
  searchWord: { fontSize: 14, lineHeight: 20 },
}));
