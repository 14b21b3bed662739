/*
 * Draws one node as a row and, while its id is in expanded, draws its children by calling itself
 * one level deeper. The open headings and the choice are kept by the owner of the tree; a press
 * goes back to it as an itemId, a detailCode or both. The remaining props travel down unchanged,
 * so one set and one choice serve the whole tree.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { CheckMark } from '#/components/form/CheckMark';
import { makeStyles, px2dp } from '#/components/styles';
import type { ProblemNode } from './problemItems';

/**
 * isLastRoot is not passed on to children, which take its default of true. Lines are therefore
 * drawn only between the nodes at the top.
 */
interface Props {
  node: ProblemNode;
  /** 0 at the top. */
  depth: number;
  selectedValue: string;
  /** The headings that show what stands below them. */
  expanded: ReadonlySet<string>;
  onToggleExpand: (itemId: string) => void;
  onSelect: (detailCode: string) => void;
  /** No line follows. */
  isLastRoot?: boolean;
}

/** A row of the catalogue, and those below it while it is open. */
export function TreeNode({ node, depth, isLastRoot = true, ...tree }: Props) {
  const s = useStyles();
  const { itemId, name, detailCode, children } = node;
  const isOpen = tree.expanded.has(itemId);
  // A node without a code has undefined here, so it does not match the empty string that stands
  // for no choice.
  const isChosen = detailCode !== undefined && detailCode === tree.selectedValue;
  // The two steps are independent: a node with children and a code folds or unfolds and is chosen
  // by the same press.
  function press(): void {
    if (children.length) tree.onToggleExpand(itemId);
    if (detailCode) tree.onSelect(detailCode);
  }
  return (
    <>
      <KivTouchableOpacity
        role={detailCode ? 'radio' : 'button'}
        aria-checked={detailCode ? isChosen : undefined}
        aria-expanded={children.length ? isOpen : undefined}
        isNeedTimeOut={false}
        style={[s.row, { paddingLeft: px2dp(16 + 24 * depth) }]}
        onPress={press}
      >
        {children.length > 0 && <View style={[s.triangle, isOpen && s.down]} />}
        <Text numberOfLines={2} style={[s.fontTitle16, s.flex1, isChosen && s.chosen]}>
          {name}
        </Text>
        {detailCode && <CheckMark isTicked={isChosen} />}
      </KivTouchableOpacity>
      {isOpen && children.map((child) => <TreeNode key={child.itemId} {...tree} node={child} depth={depth + 1} />)}
      {!isLastRoot && <View style={s.line} />}
    </>
  );
}

/**
 * The triangle is a box without content: its left border is coloured and the two beside it are
 * transparent, which leaves a shape 7 wide and 10 high pointing right. A turn of 90 degrees points
 * it down for an open heading.
 */
const useStyles = makeStyles((c) => ({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8, paddingRight: 16 },
  triangle: {
    borderTopWidth: 5,
    borderBottomWidth: 5,
    borderLeftWidth: 7,
    borderTopColor: 'transparent',
    borderBottomColor: 'transparent',
    borderLeftColor: c.text3,
  },
  down: { transform: [{ rotate: '90deg' }] },
  chosen: { fontWeight: '600', color: c.actionText },
  line: { height: 1, marginLeft: 16, backgroundColor: c.line },
}));
