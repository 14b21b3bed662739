import { expect, test } from 'vitest';
import { approvalNodesOf, approversOf } from './ApprovalPreviewModal';

const ann = { userName: '安', approveUserCode: 'A1' };
const ben = { userName: '', approveUserName: '本' };

test.each([
  [{ approverList: [ann, ben, ann] }, '安 A1、本 、安 A1'],
  [{ processNodeUserList: [ann] }, '安 A1'],
  [{ approverList: [], processNodeUserList: [ann] }, '-'],
  [{}, '-'],
])('who decides: %o', (node, text) => {
  expect(approversOf(node)).toBe(text);
});

test.each([
  [[{ nodeName: '店长' }], 1],
  [{ dataMap: { approvalNodes: [{ nodeName: '店长' }, {}] } }, 2],
  [{ dataMap: {} }, 0],
  [{}, 0],
  [undefined, 0],
])('the steps of %o', (preview, count) => {
  expect(approvalNodesOf(preview)).toHaveLength(count);
});
