import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { emptyIcon2 } from '#/components/images/icons';
import type { PictureSource } from '#/components/images/Picture';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { makeStyles, px2dp } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { VexaScrollTabView } from '#/kit/VexaScrollTabView';

interface TabsProps {
  /** Font size of the chosen tab. */
  activeSize?: number;
  underlineHeight?: number;
  /** The tab to begin with. */
  start?: number;
  /** One `PopupPage` for each tab. */
  children: ReactNode;
}

/** What can be chosen, and what can't, in a tab each. */
export function PopupTabs({ activeSize = 16, underlineHeight = 3, start, children }: TabsProps) {
  const s = useStyles();
  return (
    <VexaScrollTabView.ScrollTabView
      initialPage={start}
      renderTabBar={() => (
        <VexaScrollTabView.ScrollTabBar
          style={s.bar}
          tabStyle={s.tab}
          underlineStyle={[s.underline, s[`height${underlineHeight}`]]}
          tabsFontSize={px2dp(16)}
          tabActiveFontSize={px2dp(activeSize)}
        />
      )}
    >
      {children}
    </VexaScrollTabView.ScrollTabView>
  );
}

interface PageProps {
  tabLabel?: string;
  /** Stays in place above what scrolls. */
  head?: ReactNode;
  children: ReactNode;
}

export function PopupPage({ head, children }: PageProps) {
  const s = useStyles();
  return (
    <View style={s.flex1}>
      {head}
      <ScrollView style={s.flex1} keyboardShouldPersistTaps="handled">
        {children}
      </ScrollView>
    </View>
  );
}

interface CardsProps<T> {
  items?: readonly T[] | null;
  children: (item: T, index: number) => ReactNode;
  keyOf: (item: T) => string | number | undefined;
  /** Stands there when there are no cards. */
  empty: string;
  emptyPicture?: PictureSource;
  /** Room above its picture. */
  emptyTop?: number;
  /** The cards bring their own margins. */
  isFlush?: boolean;
}

/** One card for each item, beside each other where there is room. */
export function Cards<T>(props: CardsProps<T>) {
  const { items, children, keyOf, empty, emptyPicture = emptyIcon2, emptyTop = 84, isFlush } = props;
  const s = useStyles();
  const columns = useColumns();
  if (!items?.length)
    return (
      <ListEmptyImage
        position={ListEmptyImage.Position.top}
        type={emptyPicture}
        text={empty}
        style={[s.empty, s[`mt${emptyTop}`]]}
      />
    );
  const cell = columns > 1 ? s.half : s.wide;
  return (
    <View style={[s.cards, isFlush && s.flush]}>
      {items.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same activity may be offered twice
        <View key={`${keyOf(item)} ${index}`} style={cell}>
          {children(item, index)}
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { height: 44, backgroundColor: c.card },
  tab: { minWidth: 100 },
  underline: { width: 18 },
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12, padding: 12 },
  wide: { width: '100%' },
  half: { width: '49.2%' },
  empty: { flexBasis: 'auto', marginBottom: 24 },
  flush: { rowGap: 0, paddingHorizontal: 0 },
}));
