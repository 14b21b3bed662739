/*
 * Holds the upper parts of the cashier page: the title that opens a menu of order kinds, the menu
 * itself, the search row and the tabs. None of them keeps a selection or text of its own; the page
 * passes the current values in and learns of changes through the callbacks. Title and menu are
 * tied only by the page, which must render the menu while it tells the title that it is open.
 */
import ScanLine from 'lucide-react-native/icons/scan-line';
import { Pressable, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { SearchBox } from '#/components/form/SearchBox';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { type MessageKey, t } from '#/i18n/i18n';
import { ScrollTabBar, TabsContext } from '#/kit/ScrollTabBar';
import { useBackKey } from '#/shell/useBackKey';
import { cashierTabs, type OrderKind } from './cashierOrders';

/**
 * The order here is that of the menu. Each entry is both the value that is handed back and the key
 * of its label, so a new kind needs a message of the same name.
 */
const kinds: readonly (OrderKind & MessageKey)[] = ['goodsOrder', 'dailyDepositOrder'];

interface TitleProps {
  selected: OrderKind;
  /**
   * Turns the triangle and tells screen readers whether the menu is open.
   */
  isOpen: boolean;
  onPress: () => void;
}

/** The kind of orders on show, in the bar of the page. */
export function KindTitle({ selected, isOpen, onPress }: TitleProps) {
  const s = useStyles();
  return (
    <KivTouchableOpacity role="button" aria-expanded={isOpen} isNeedTimeOut={false} style={s.title} onPress={onPress}>
      <Text numberOfLines={1} style={[s.fontTitle18, s.fontBold]}>
        {t(selected)}
      </Text>
      <View style={[s.triangle, !isOpen && s.down]} />
    </KivTouchableOpacity>
  );
}

interface MenuProps {
  selected: OrderKind;
  /**
   * Choosing does not call onClose, so the receiver has to close the menu itself. Tapping the kind
   * already selected reports it as well.
   */
  onChoose: (kind: OrderKind) => void;
  onClose: () => void;
}

/** The kinds to choose from, over the page. */
export function KindMenu({ selected, onChoose, onClose }: MenuProps) {
  const s = useStyles();
  // While the menu is mounted, the back key closes it. Returning true marks the press as handled,
  // as is usual in React Native, so that the page is not left too.
  useBackKey(() => {
    onClose();
    return true;
  });
  // The mask comes before the menu and thus lies beneath it: a tap beside the kinds closes the
  // menu, a tap on a kind reaches the kind.
  return (
    <View style={s.layer}>
      <Pressable aria-label={t('cancel')} style={s.mask} onPress={onClose} />
      <View role="menu" style={s.menu}>
        {kinds.map((kind) => {
          const isOn = kind === selected;
          return (
            <KivTouchableOpacity
              key={kind}
              role="menuitem"
              aria-selected={isOn}
              isNeedTimeOut={false}
              style={[s.kind, isOn && s.bgColorF5]}
              onPress={() => onChoose(kind)}
            >
              <Text style={isOn ? [s.fontTitle18, s.fontBold] : s.fontTitle16}>{t(kind)}</Text>
            </KivTouchableOpacity>
          );
        })}
      </View>
    </View>
  );
}

interface SearchProps {
  value: string;
  placeholder: MessageKey;
  /**
   * Gets the text at each input. The page has to store it and pass it back as value.
   */
  onChange: (text: string) => void;
  onSearch: (text: string) => void;
  onScan: () => void;
}

export function CashierSearch({ value, placeholder, onChange, onSearch, onScan }: SearchProps) {
  const s = useStyles();
  const colors = useColors();
  // More than one column is taken as a wide screen, where the row gets more room at its sides.
  const isWide = useColumns() > 1;
  return (
    <View style={[s.search, isWide && s.wideSearch]}>
      <SearchBox
        searchValue={value}
        searchPlaceholder={t(placeholder)}
        searchMaxLength={99}
        inputStyle={s.searchWord}
        searchFunc={({ type, context }) => {
          // Typing and submitting arrive through one callback and are told apart by type; other
          // types are ignored. The search takes the text that came with the submit, not the value
          // of the last render.
          if (type === 'input') onChange(context);
          else if (type === 'onSubmitEditing') onSearch(context);
        }}
      />
      <KivTouchableOpacity role="button" timeOut={500} style={s.scan} onPress={onScan}>
        <Picture source={ScanLine} size={18} color={colors.text} />
        <Text style={s.fontTitle14}>{t('scan')}</Text>
      </KivTouchableOpacity>
    </View>
  );
}

/**
 * A tab is known by its index in cashierTabs, so selected and the number given to onChoose both
 * depend on the order of that list.
 */
export function CashierTabs({ selected, onChoose }: { selected: number; onChoose: (tab: number) => void }) {
  const s = useStyles();
  // Labels keep the order of the tabs, which makes an index in the bar valid for cashierTabs too.
  const labels = cashierTabs.map(({ label }) => t(label));
  return (
    <TabsContext.Provider value={{ labels, current: selected, goToPage: onChoose }}>
      <ScrollTabBar style={s.bgColorWhite} tabsContainerStyle={s.atLeft} tabStyle={s.tab} />
    </TabsContext.Provider>
  );
}

/**
 * The triangle is a box without size whose coloured bottom border forms a tip that points up; the
 * down style turns it over for the closed menu. The layer fills its parent on all four sides, so
 * the menu covers only the view in which it is placed. A minWidth of 0 allows the search text to
 * shrink beside the scan button.
 */
const useStyles = makeStyles((c) => ({
  title: { height: 44, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center', gap: 6 },
  triangle: {
    width: 0,
    height: 0,
    borderLeftWidth: 5,
    borderRightWidth: 5,
    borderBottomWidth: 6,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: c.text,
  },
  down: { transform: [{ rotate: '180deg' }] },
  layer: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, zIndex: 2 },
  mask: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, backgroundColor: c.mask },
  menu: { backgroundColor: c.card },
  kind: { height: 48, alignItems: 'center', justifyContent: 'center' },
  search: { flexDirection: 'row', alignItems: 'center', paddingLeft: 12, backgroundColor: c.card },
  wideSearch: { paddingLeft: 24, paddingRight: 12 },
  searchWord: { minWidth: 0, fontSize: 14, lineHeight: 20 },
  scan: { height: 44, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center', gap: 4 },
  atLeft: { justifyContent: 'flex-start' },
  tab: { paddingHorizontal: 28 },
}));
