/*
 * Draws grey blocks in the shape of three cards inside the same kind of frame as a page with a
 * state, without taking any data.
 */
import { View } from 'react-native';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { StateFrame } from '#/components/page/StateFrame';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';

/** A contract in outline, while it loads. */
export function ContractPlaceholder() {
  const s = useStyles();
  // The state is a no-break space: a text that isn't empty, yet shows nothing.
  return (
    <StateFrame title={t('contractDetail')} state={'\u00a0'} isCancelled={false} aside={null} foot={null}>
      <View aria-busy style={s.cards}>
        <View style={s.card}>
          <PlaceholderBlock style={s.heading} />
          <PlaceholderBlock style={s.line} />
          <PlaceholderBlock style={s.line} />
          <PlaceholderBlock style={s.line} />
        </View>
        <View style={s.card}>
          <PlaceholderBlock style={s.heading} />
          <PlaceholderBlock style={s.box} />
        </View>
        <View style={[s.card, s.pair]}>
          <PlaceholderBlock style={s.short} />
          <PlaceholderBlock style={s.short} />
        </View>
      </View>
    </StateFrame>
  );
}

/**
 * Widths are shares of the card, so the outline follows the screen. In the last card two blocks of
 * 30% stand at the ends, with the remaining 40% between them.
 */
const useStyles = makeStyles((c) => ({
  cards: { gap: 8 },
  card: { gap: 12, padding: 12, borderRadius: 8, backgroundColor: c.card },
  pair: { flexDirection: 'row', justifyContent: 'space-between' },
  heading: { width: '40%', height: 20 },
  line: { width: '88%', height: 14 },
  short: { width: '30%', height: 14 },
  box: { height: 120 },
}));
