/*
 * Checks that a flat catalogue becomes a tree with each entry in it once, even if headings are
 * missing, late, repeated or circular, and that headings, names and points are found by code.
 * entry makes the input, and shape turns a tree into a short string to compare.
 */
import { expect, it, test } from 'vitest';
import type { ProblemEntry } from '../pointsRecords';
import { buildProblemItemLookup, buildProblemItemTree, headingsOf, type ProblemNode } from './problemItems';

const entry = (itemId: number, pid: number, detailCode = ''): ProblemEntry => ({
  itemId: String(itemId),
  pid: String(pid),
  detailCode,
});
/**
 * Children stand in brackets after their heading, so 1(2 3) means 2 and 3 below 1.
 */
const shape = (nodes: readonly ProblemNode[]): string =>
  nodes.map(({ itemId, children }) => itemId + (children.length ? `(${shape(children)})` : '')).join(' ');

// In the circular case the second entry 1 replaces the first but keeps its place in the map. Then
// 1 is below 3, 3 below 2 and 2 below 1, so each would stand below itself and all go to the top.
// In the case after it only 5 does so; 6 stays below 5.
test.each<[string, ProblemEntry[], string]>([
  ['an entry whose heading is missing', [entry(1, 0), entry(2, 1), entry(3, 9)], '1(2) 3'],
  ['an entry before its heading', [entry(2, 1), entry(3, 1), entry(1, 0)], '1(2 3)'],
  ['an entry that comes twice', [entry(1, 0), entry(2, 1), entry(2, 1)], '1(2)'],
  ['a heading that comes again below itself', [entry(1, 0), entry(2, 1), entry(3, 2), entry(1, 3)], '1 2 3'],
  ['an entry below itself', [entry(5, 5), entry(6, 5)], '5(6)'],
  ['no catalogue', [], ''],
])('shows each entry once: %s', (_, entries, expected) => {
  expect(shape(buildProblemItemTree(entries))).toBe(expected);
});

it('finds the headings above a choice, its name and its points', () => {
  const entries = [
    entry(1, 0),
    { ...entry(2, 1), problemItemName: 'Service' },
    { ...entry(3, 2, 'A'), problemItemName: 'Late', points: 2 },
    { ...entry(4, 0, 'B'), problemItemName: 'Other', detailName: 'Something else' },
  ];
  // B stands at the top and has no headings, which gives an empty list; C is in no entry, which
  // gives undefined.
  const tree = buildProblemItemTree(entries);
  expect([headingsOf(tree, 'A'), headingsOf(tree, 'B'), headingsOf(tree, 'C')]).toEqual([['1', '2'], [], undefined]);
  expect([...buildProblemItemLookup(entries)]).toEqual([
    ['A', { detailName: 'Late', points: 2 }],
    ['B', { detailName: 'Something else', points: '' }],
  ]);
});
