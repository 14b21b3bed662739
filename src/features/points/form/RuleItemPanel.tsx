/*
 * Lets somebody choose one code of a rule in a sheet. Until the rule is there, the sheet shows
 * placeholder rows, or an error with a reload, and its button is disabled. Then Items builds the
 * tree and holds a draft of the choice, shown by OptionRows if no node has children and by Tree
 * otherwise. A press on a row changes only the draft; confirming hands it to onConfirm and then
 * closes the sheet, while closing alone drops it.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { Sheet, SheetPanel } from '#/components/sheet/Sheet';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { Rule } from '../useRule';
import { OptionRows } from './OptionRows';
import { buildProblemItemTree, headingsOf, type ProblemNode } from './problemItems';
import { TreeNode } from './TreeNode';

interface Props {
  visible: boolean;
  title: string;
  rule: Rule;
  /** The code that is chosen already. */
  value: string;
  onConfirm: (detailCode: string) => void;
  onClose: () => void;
}

/** Chooses a card, or what points are taken for: whatever the rule holds. */
export function RuleItemPanel({ visible, title, rule, value, onConfirm, onClose }: Props) {
  return (
    <SheetPanel visible={visible} title={title} onClose={onClose}>
      {rule.state === 'there' ? (
        <Items {...{ title, rule, value, onConfirm, onClose }} />
      ) : (
        <Sheet title={title} button={t('confirm')} disabled onPress={onClose} onClose={onClose}>
          <View style={{ height: 320 }}>
            {rule.state === 'failed' ? <ErrorState onReload={rule.reload} /> : <PlaceholderRows count={3} />}
          </View>
        </Sheet>
      )}
    </SheetPanel>
  );
}

/**
 * Mounted only when the rule is there, so the first values of its state can be built from the
 * entries. They are worked out once per mount: entries or a value that change later have no effect
 * on a mounted Items.
 */
function Items({ title, rule, value, onConfirm, onClose }: Omit<Props, 'visible'>) {
  const [tree] = useState(() => buildProblemItemTree(rule.entries));
  // This is also true for an empty tree, which then shows as a list without rows.
  const isFlat = tree.every(({ children }) => children.length === 0);
  // A choice made earlier wins. Without one, a flat list starts on its first code, while a tree
  // starts with nothing chosen: for codes A and B and an empty value, the flat list begins with A.
  const [selected, setSelected] = useState(value || (isFlat && tree[0]?.detailCode) || '');
  return (
    <Sheet
      title={title}
      button={t('confirm')}
      onPress={() => {
        onConfirm(selected);
        onClose();
      }}
      onClose={onClose}
    >
      {isFlat ? (
        <OptionRows nodes={tree} selected={selected} onSelect={setSelected} />
      ) : (
        <Tree nodes={tree} value={value} selected={selected} onSelect={setSelected} />
      )}
    </Sheet>
  );
}

interface TreeProps {
  nodes: readonly ProblemNode[];
  value: string;
  selected: string;
  onSelect: (detailCode: string) => void;
}

/** It opens with the top headings unfolded, and those above the choice. */
function Tree({ nodes, value, selected, onSelect }: TreeProps) {
  const s = useStyles();
  // headingsOf gives the ids above the chosen code, or undefined if the code is not in the tree,
  // hence the empty list to spread. If 1 holds 2 and 2 holds the chosen 3, the set starts as 1 and
  // 2, so the choice is in view. Other headings below the top stay folded.
  const [expanded, setExpanded] = useState<ReadonlySet<string>>(
    () => new Set([...nodes.map(({ itemId }) => itemId), ...((value && headingsOf(nodes, value)) || [])]),
  );
  const toggle = (itemId: string) => {
    // React skips the update if it gets the same object back, so the change is made on a copy.
    // Set.delete returns false for an id that was not in the set, and that id is then added.
    const next = new Set(expanded);
    if (!next.delete(itemId)) next.add(itemId);
    setExpanded(next);
  };
  return (
    <ScrollView style={s.tree} contentContainerStyle={s.rows}>
      {nodes.map((node, at) => (
        <TreeNode
          key={node.itemId}
          node={node}
          depth={0}
          selectedValue={selected}
          expanded={expanded}
          onToggleExpand={toggle}
          onSelect={onSelect}
          isLastRoot={at === nodes.length - 1}
        />
      ))}
    </ScrollView>
  );
}

const useStyles = makeStyles((c) => ({
  tree: { maxHeight: 614, borderTopWidth: 8, borderTopColor: c.page },
  rows: { paddingBottom: 12 },
}));
