/*
 * Shows the nodes of a flat list as a radio group and hands the code of a pressed row to onSelect.
 * It keeps no selection itself: the parent passes the choice back in as selected, and the row
 * whose code equals it is drawn as chosen. A node without a code gets no row, and children are not
 * looked at.
 */
import { ScrollView, Text } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import type { ProblemNode } from './problemItems';

interface Props {
  nodes: readonly ProblemNode[];
  selected: string;
  /**
   * Runs on a press of the row that is already selected, too.
   */
  onSelect: (detailCode: string) => void;
}

/** What can be chosen, where there is no heading above it. */
export function OptionRows({ nodes, selected, onSelect }: Props) {
  const s = useStyles();
  return (
    <ScrollView role="radiogroup" contentContainerStyle={s.rows}>
      {nodes.map(
        ({ itemId, detailCode, detailName }) =>
          detailCode && (
            <KivTouchableOpacity
              key={itemId}
              role="radio"
              aria-checked={detailCode === selected}
              isNeedTimeOut={false}
              style={[s.row, detailCode === selected && s.selected]}
              onPress={() => onSelect(detailCode)}
            >
              <Text style={detailCode === selected ? [s.fontTitle16, s.fontBold] : s.fontSubtitle16}>{detailName}</Text>
            </KivTouchableOpacity>
          ),
      )}
    </ScrollView>
  );
}

const useStyles = makeStyles((c) => ({
  rows: { paddingHorizontal: 12, paddingBottom: 12 },
  row: { height: 50, alignItems: 'center', justifyContent: 'center', borderRadius: 8, backgroundColor: c.card },
  selected: { backgroundColor: c.page },
}));
