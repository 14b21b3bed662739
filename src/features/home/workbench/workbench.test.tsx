/*
 * Runs the workbench hook against a fresh app whose saved tools are put straight into the
 * PowerInfo state. The tests cover the limits of both homes, an edit tried before the saved tools
 * are known, and a save that fails once before it succeeds. Edits run in act and result.current is
 * read again after each, because its functions close over the draft of their own render.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import type { MenuItem } from '#/features/permissions/powerInfoModel';
import { Global } from '#/shell/Global';
import { moved } from './tools';
import { useWorkbench } from './useWorkbench';

const menu = (id: string, more?: Partial<MenuItem>) =>
  ({ id, powerId: id, moduleCode: id, powerName: id, ...more }) as MenuItem;
const menus = (count: number) => Array.from({ length: count }, (_, place) => menu(`M${place}`));
const know = (app: App, usualPower: readonly MenuItem[]) =>
  act(() => app.dispatch({ type: 'PowerInfo/updateState', payload: { usualPower, usualPowerKnown: true } }));

const codes = (tools: readonly MenuItem[] | undefined) => tools?.map(({ moduleCode }) => moduleCode);

test.each([
  { isNewHome: true, most: 19, fewest: 4 },
  { isNewHome: false, most: 8, fewest: 3 },
])('holds from $fewest to $most tools', async ({ isNewHome, most, fewest }) => {
  const app = freshApp();
  // Must be set before renderHook: the hook works out its limits once, in its first render.
  Global.newHomeGrayFlag = isNewHome;
  // The hidden tool stands first to show that hiding comes before cutting: with a limit of 8 the
  // home still shows M0 to M7, not seven tools.
  know(app, [menu('hidden', { hiddenFlag: true }), ...menus(25)]);
  const { result } = renderHook(() => useWorkbench());
  expect(codes(result.current.tools)).toEqual(codes(menus(most)));

  act(() => result.current.edit());
  // A full draft refuses the new tool; once M0 is gone there is room, and the tool joins at the
  // end.
  act(() => result.current.toggle(menu('new')));
  expect(result.current.tools).toHaveLength(most);
  act(() => result.current.toggle(menu('M0')));
  act(() => result.current.toggle(menu('new')));
  expect(codes(result.current.tools)?.at(-1)).toBe('new');

  // The slice is a copy, so removing does not disturb the loop. With limits 8 and 3 it takes M4 to
  // M7 and the new tool, leaving M1 to M3.
  for (const tool of result.current.tools?.slice(fewest) ?? []) act(() => result.current.remove(tool));
  expect(result.current.canSave).toBe(true);
  act(() => result.current.remove(menu('M1')));
  expect(result.current.canSave).toBe(false);
  await act(() => result.current.save());
  expect(app.calls).toEqual([]);
  act(() => result.current.cancel());
  expect(codes(result.current.tools)).toEqual(codes(menus(most)));
});

test('nothing can be edited before it is known what is saved, and a list that fails to load later takes nothing away', () => {
  const app = freshApp();
  const { result } = renderHook(() => useWorkbench());
  act(() => result.current.edit());
  expect(result.current).toMatchObject({ tools: undefined, isEditing: false });
  know(app, menus(5));
  act(() => result.current.edit());
  // The state of a failed query: cancel then skips reading it and falls back on the five tools
  // read earlier.
  act(() => app.dispatch({ type: 'PowerInfo/updateState', payload: { usualPower: [], usualPowerKnown: false } }));
  act(() => result.current.cancel());
  expect(codes(result.current.tools)).toEqual(codes(menus(5)));
});

test('a failed save keeps the edit, the next one saves the order that is shown', async () => {
  const save = vi.fn().mockReturnValueOnce({ success: false }).mockReturnValue({});
  const app = freshApp({ answers: { 'app.homepage.updateUsualModules': save } });
  know(app, menus(4));
  const { result } = renderHook(() => useWorkbench());
  act(() => result.current.edit());
  // Taking M0 out leaves M1, M2, M3; put back at index 2 it stands between M2 and M3.
  act(() => result.current.sort(moved(menus(4), 0, 2)));
  const order = ['M1', 'M2', 'M0', 'M3'];
  await act(() => result.current.save());
  expect(result.current.isEditing).toBe(true);
  await act(() => result.current.save());
  expect(result.current.isEditing).toBe(false);
  expect(codes(result.current.tools)).toEqual(order);
  expect(save.mock.lastCall?.[0]).toMatchObject({ moduleAppCodes: order });
});
