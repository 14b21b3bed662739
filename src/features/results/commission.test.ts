/*
 * Tests the commission lists in two parts: how pages gather in the store, and which columns and
 * texts the declaration tables derive from a record.
 */
import { expect, it, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { commissionTypeColumns, payOutColumns, productColumns, scopeResultColumns } from './declarationColumns';

const DAILY = 'app.commission.staff.daily';

it('puts pages behind one another, and begins anew with the first', async () => {
  // Each request takes the next entry, whatever page it asks for; the undefined one stands for an
  // answer without rows.
  const pages = [[{ id: 1 }], [{ id: 2 }], undefined, [{ id: 3 }]];
  const { dispatch, getState } = freshApp({
    answers: { [DAILY]: ({ page }) => ({ data: { content: pages.shift(), number: String(page), totalPages: 2 } }) },
  });
  const ids = async (page: number) => {
    await dispatch({ type: 'DailyCommisionDetail/getdaySale', payload: { page } });
    const { listData, pageNum } = getState().DailyCommisionDetail;
    return [pageNum, ...listData.map((row) => (row as { id: number }).id)];
  };
  // Page 1 gives row 1, page 2 adds row 2, the answer without rows adds nothing, and page 1 again
  // drops both for row 3. The calls must run in turn, as a newer request voids an older one.
  expect([await ids(1), await ids(2), await ids(2), await ids(1)]).toEqual([
    [1, 1],
    [2, 1, 2],
    [2, 1, 2],
    [1, 3],
  ]);
});

// Four columns are always there, and three scopes add 18. A count may come as a text; what is no
// number counts as none.
test.each([
  [3, 22],
  ['3', 22],
  ['abc', 4],
  [undefined, 4],
  [0, 4],
])('a rule with %s scopes has %i columns', (scopes, count) => {
  expect(scopeResultColumns(scopes)).toHaveLength(count);
});

// A zero amount is shown, while a status that is unknown, or comes as a text, leaves its cell
// empty.
test.each([
  [payOutColumns, { auditStatus: 1, totalAmount: 0 }, ['审批状态：已撤回', '总金额：0']],
  [payOutColumns, { auditStatus: '1' }, []],
  [payOutColumns, { auditStatus: 4 }, []],
  [commissionTypeColumns, { typeName: '销售佣金', other: 'x' }, ['佣金类型：销售佣金']],
  [
    () => productColumns('杭州分部、绍兴分部'),
    { contractOutMdfType: 2 },
    ['执行分部：杭州分部、绍兴分部', '合同外市场费结算方式：销售价'],
  ],
  [
    () => scopeResultColumns(2),
    { commissionPercent2: 1.5, commissionResult2: 2 },
    ['佣金比例 2：1.5', '申报佣金 2 与标准对比：超出 20% 以内'],
  ],
])('%# a table shows of a record what its columns name', (columns, record, shown) => {
  const cells = columns().flatMap(({ title, text }) => text(record) && [`${title}：${text(record)}`]);
  expect(cells.filter(Boolean)).toEqual(shown);
});
