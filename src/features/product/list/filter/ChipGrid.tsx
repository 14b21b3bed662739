/*
 * Lays out chips that wrap into rows. Which ones are chosen and what a press does come with each
 * chip, so the same grid serves a single choice and a multiple one.
 */
import { Text, View } from 'react-native';
import { optionStyles } from '#/components/form/optionStyles';
import { makeStyles, px2dp } from '#/components/styles';
import { VexaTouchable } from '#/kit/VexaTouchable';

interface Chip {
  id: string;
  name: string;
  isChosen: boolean;
  onPress: () => void;
}

/** Choices, three to a row of the drawer, fewer where their words need more. */
export function ChipGrid({ chips, drawerWidth }: { chips: readonly Chip[]; drawerWidth: number }) {
  // The 64 taken off the drawer's width is the panels' side padding of 20 twice and the column gap
  // of 12 twice; change them together.
  const s = useStyles();
  return (
    <View style={s.grid}>
      {chips.map(({ id, name, isChosen, onPress }) => (
        <VexaTouchable
          key={id}
          role="checkbox"
          aria-checked={isChosen}
          hitSlop={{ top: 7, bottom: 7 }}
          style={[s.option, isChosen && s.chosen, { minWidth: Math.floor((drawerWidth - px2dp(64)) / 3) }]}
          onPress={onPress}
        >
          <Text numberOfLines={1} style={[s.word, isChosen && s.chosenWord]}>
            {name}
          </Text>
        </VexaTouchable>
      ))}
    </View>
  );
}

/**
 * The 7 of `hitSlop` above and below fill the row gap of 14.
 */
const useStyles = makeStyles((c) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 14, paddingVertical: 7 },
  ...optionStyles(c),
}));
