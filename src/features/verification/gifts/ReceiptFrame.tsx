import { type ReactNode, useState } from 'react';
import { type DimensionValue, ScrollView, StatusBar, View } from 'react-native';
import { PageContainer } from '#/components/page/PageContainer';
import { WarmGround } from '#/components/page/WarmGround';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { useSelect } from '#/shell/store';

/** Where the bar has its own colours again, where it covers what lies below, and where nothing changes any more. */
const [SHOWN, COVERS, END] = [40, 180, 190];

interface Props {
  title?: string;
  onBack: () => void;
  /** The head stays where it is, and the cards pass below it. */
  isFixed?: boolean;
  /** Its colour fills the page. */
  isFilled?: boolean;
  children: ReactNode;
  /** Stands beside the rest where there is room, and below it elsewhere. */
  aside?: ReactNode;
  foot?: ReactNode;
}

/** The page of one gift receipt: cards that begin on a coloured head. */
export function ReceiptFrame({ title, onBack, isFixed = false, isFilled = false, children, aside, foot }: Props) {
  const s = useStyles();
  const { card, text, onAction } = useColors();
  const isWide = useColumns() > 1 && Boolean(aside);
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  const [scrollLength, setScrollLength] = useState(0);
  const top = statusBarHeight + px2dp(52);
  const cover = Math.round(Math.min(scrollLength / px2dp(COVERS), 1) * 255);
  const head = <Head height={isFilled ? '100%' : top + px2dp(48)} />;
  return (
    <PageContainer
      title={title}
      titleStyle={{ color: scrollLength > px2dp(SHOWN) ? text : onAction }}
      immerse
      immerseBackgroundColor={card + cover.toString(16).padStart(2, '0')}
      leftFunc={onBack}
      hasBottomTabBar={Boolean(foot)}
      style={s.bgColorGray}
    >
      <StatusBar translucent barStyle="dark-content" backgroundColor="transparent" />
      {isFixed && head}
      <ScrollView
        style={[s.flex1, isFixed && { marginTop: top }]}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={5}
        onScroll={
          isFixed
            ? undefined
            : ({ nativeEvent }) => setScrollLength(Math.min(Math.max(nativeEvent.contentOffset.y, 0), px2dp(END)))
        }
      >
        {!isFixed && head}
        <View style={[s.cards, !isFixed && { paddingTop: top }, isWide && s.wide]}>
          <View style={[s.column, isWide && s.flex1]}>{children}</View>
          {aside && <View style={[s.column, isWide && s.flex1]}>{aside}</View>}
        </View>
      </ScrollView>
      {foot}
    </PageContainer>
  );
}

function Head({ height }: { height: DimensionValue }) {
  const s = useStyles();
  return (
    <View aria-hidden style={[s.head, { height }]}>
      <WarmGround />
    </View>
  );
}

const useStyles = makeStyles(() => ({
  head: { position: 'absolute', top: 0, left: 0, right: 0 },
  cards: { gap: 12, paddingHorizontal: 12, paddingBottom: 12 },
  wide: { flexDirection: 'row', alignItems: 'flex-start', gap: 16, paddingHorizontal: 24 },
  column: { gap: 12 },
}));
