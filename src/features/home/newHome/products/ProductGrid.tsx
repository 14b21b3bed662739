/*
 * Lays cards out in wrapping rows of equal cells, with the number of columns taken from the
 * window's width. The placeholders go through the same grid, so they get the same cells as the
 * products that follow them.
 */
import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { makeStyles, px2dp } from '#/components/styles';
import { useCardStyles } from './cardStyles';

/**
 * The least room for a column, before px2dp converts it.
 */
const CARD_ROOM = 172;

/** Two cards beside each other, and more where there is room. */
function useCellWidth(): `${number}%` {
  // If the converted room is 172, a window of 390 gives 2 columns of 50%, and one of 800 gives 4
  // of 25%. A window of 320 has room for 1 but still gets 2.
  const columns = Math.floor(useWindowDimensions().width / px2dp(CARD_ROOM));
  return `${100 / Math.max(2, columns)}%`;
}

/** Cards in rows. Each brings its key. */
export function ProductGrid({ cards }: { cards: ReadonlyArray<{ key: string; card: ReactNode }> }) {
  const s = useStyles();
  const width = useCellWidth();
  return (
    <View style={s.grid}>
      {cards.map(({ key, card }) => (
        <View key={key} style={[s.cell, { width }]}>
          {card}
        </View>
      ))}
    </View>
  );
}

/** Stands where products are on their way, in the shape of their cards. */
export function ProductPlaceholders({ isStar }: { isStar: boolean }) {
  const s = useStyles();
  const card = useCardStyles();
  const renderSkeletonComponent = (place: number) => ({
    key: String(place),
    card: (
      <View style={card.card}>
        <PlaceholderBlock style={card.band} />
        <View style={isStar ? s.star : s.sale}>
          <PlaceholderBlock style={s.long} />
          <PlaceholderBlock style={s.middle} />
          {!isStar && <PlaceholderBlock style={s.short} />}
          <PlaceholderBlock style={s.button} />
        </View>
      </View>
    ),
  });
  return <ProductGrid cards={[0, 1, 2, 3, 4, 5].map(renderSkeletonComponent)} />;
}

/**
 * Sale and star are the heights of the real cards below the band. With a title of 44, a sale card
 * has 12 + 44 for the title, 8 + 18 for the tags, 4 + 44 for the price and 18 for the commission:
 * 148. A star card ends after the price: 104.
 */
const useStyles = makeStyles(() => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -6 },
  cell: { padding: 6 },
  sale: { height: 148, paddingTop: 14, gap: 8 },
  star: { height: 104, paddingTop: 14, gap: 8 },
  long: { width: '100%', height: 16 },
  middle: { width: '70%', height: 16 },
  short: { width: '45%', height: 16 },
  button: { width: '60%', height: 24, marginTop: 8 },
}));
