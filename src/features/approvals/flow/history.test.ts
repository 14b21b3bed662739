/*
 * Checks the two ways from raw steps to a shown history against the same input: through
 * `withTimeline` and `stepsOfTimeline`, as models do it, and directly through `stepsOf`. Each row
 * gives the steps and both expected results, the newest first.
 */
import { beforeEach, expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import type { FlowNode } from './flowRecords';
import { stepsOf, stepsOfTimeline, withTimeline } from './history';

// `void` drops what `freshApp` returns, because Vitest would run a function returned from here as
// a cleanup.
beforeEach(() => void freshApp());

/**
 * An empty result counts as undecided, just like a missing one, since both ways test for
 * truthiness.
 */
const node = (nodeName: string, result = '', more: FlowNode = {}): FlowNode => ({ nodeName, result, ...more });
const asked = node('申请', 'ACCEPT');

/** The steps as they came; what models show of them, and what pages that get them untouched show. */
const histories: ReadonlyArray<readonly [string, FlowNode[], string[], string[]]> = [
  [
    'up to the step that waits',
    [asked, node('甲', 'ACCEPT'), node('乙'), node('丙')],
    ['乙审批中 next', '甲已同意 done', '申请 done'],
    ['乙审批中 ', '甲已同意 done', '申请 done'],
  ],
  [
    'whole once all have decided',
    [asked, node('甲', 'CANCEL'), node('乙', 'REJECT')],
    ['乙已驳回 refused', '甲已取消 withdrawn', '申请 done'],
    ['乙已驳回 refused', '甲已取消 ', '申请 done'],
  ],
  [
    'by the number of results, or by the first step without one',
    [node('申请'), node('甲', 'ACCEPT'), node('乙')],
    ['甲已同意 done', '申请 next'],
    ['申请 '],
  ],
  [
    'with a step that is being looked at',
    [asked, node('甲', 'CHECKING'), node('乙', '?')],
    ['乙审批中 next', '甲审批中 next', '申请 done'],
    ['乙 ', '甲 waiting', '申请 done'],
  ],
  ['of nothing', [], [], []],
];

// A missing mark becomes an empty string, hence the trailing space in some expectations. In the
// third row one result lets the model show two steps, while the page stops at the first step.
test.each(histories)('the history is %s', (_, nodeChangeResults, ofModel, ofPage) => {
  const said = (steps: ReturnType<typeof stepsOf>) => steps.map(({ title, mark = '' }) => `${title} ${mark}`);
  const { flowInstanceInfo } = withTimeline({ flowInstanceInfo: { instanceId: '1', nodeChangeResults } });
  expect(said(stepsOfTimeline(flowInstanceInfo?.nodeChangeResults))).toEqual(ofModel);
  expect(said(stepsOf(nodeChangeResults))).toEqual(ofPage);
});

test('a page may take the word of a step from the gateway', () => {
  const nodes = [asked, node('甲', 'ACCEPT', { resultName: '放行' }), node('乙')];
  expect(stepsOf(nodes, ({ resultName }) => resultName ?? '').map(({ title }) => title)).toEqual([
    '乙',
    '甲放行',
    '申请',
  ]);
});
