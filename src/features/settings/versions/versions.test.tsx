/*
 * Covers the two text helpers with tables of input and output, then the whole version page against
 * made-up server answers.
 */
import { render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { Actions } from '#/shell/Actions';
import VersionLogPage from './VersionLogPage';
import { formatReleaseDate, formatVersionSuffix } from './versionTexts';

// A date is rewritten only if "-" splits it into three parts. In the second row the last part is
// '05 10:30', already longer than two characters, so nothing is padded.
it.each([
  ['2024-3-5', '2024.03.05'],
  ['2024-03-05 10:30', '2024.03.05 10:30'],
  ['2024/3/5', '2024/3/5'],
  ['20240305', '20240305'],
  ['', ''],
])('writes the date %s as "%s"', (date, expected) => {
  expect(formatReleaseDate(date)).toBe(expected);
});

it.each([
  [3, 15, '(3_15)'],
  [3, undefined, '(3)'],
  ['', 0, ''],
])('tells builds apart by %s and %s', (first, second, expected) => {
  expect(formatVersionSuffix(first, second)).toBe(expected);
});

it('opens the manual of a version that has one', async () => {
  const list = [
    { versionNo: '3.1.0', releaseDate: '2026-3-5', changeLog: '/manual.pdf' },
    { versionNo: '3.0.0', releaseDate: '2026-2-5' },
  ];
  freshApp({ answers: { 'ostra.consume.versionLog.publicList': { data: { list, total: 2 } } } });
  const push = vi.spyOn(Actions, 'push').mockReturnValue();
  render(<VersionLogPage />);
  // This release has no manual. Its press comes first and must leave no trace in the calls
  // compared below.
  await press('3.0.0');
  await press('3.1.0');
  expect(push.mock.calls).toEqual([
    [{ routeName: 'VersionManualPdfPage', props: { url: '/manual.pdf', title: '3.1.0 使用手册' } }],
  ]);
  // Two releases fit on the first page of ten, so the list is complete at once.
  expect(screen.getByText('没有更多版本')).toBeTruthy();
});

it.each([{ list: [], total: 0 }, { list: null }])('says that there are no versions: %j', async (data) => {
  freshApp({ answers: { 'ostra.consume.versionLog.publicList': { data } } });
  render(<VersionLogPage />);
  await screen.findByText('暂无版本记录');
  // The footer stays away when there are no rows, even though loading is complete.
  expect(screen.queryByText('没有更多版本')).toBeNull();
});
