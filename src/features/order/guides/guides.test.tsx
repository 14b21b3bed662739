/*
 * Runs the reorder guide inside a real navigation stack, because the guide depends on whether its
 * page has the focus. The first test checks that a guide that was seen stays away for its own key
 * only. The second holds back the storage read to cover the page in the meantime.
 */
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { pressBack } from '#/../web/backKey';
import { OverlayHost } from '#/kit/Portal';
import { StorageUtil } from '#/shell/storage';
import { REORDER_GUIDE_STORAGE_KEY } from './guideKeys';
import { ReorderGuide } from './ReorderGuide';

const { MASTER_ORDER, PROVISIONAL_ORDER } = REORDER_GUIDE_STORAGE_KEY;

// Vitest takes a function returned from here as a cleanup, so void drops the result.
beforeEach(() => void freshApp());

const Stack = createNativeStackNavigator();

function openDetail(storageKey: typeof MASTER_ORDER | typeof PROVISIONAL_ORDER) {
  const navigation = createNavigationContainerRef<ParamListBase>();
  const { unmount } = render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Detail">{() => <ReorderGuide showReorderButton storageKey={storageKey} />}</Stack.Screen>
        <Stack.Screen name="Other">{() => null}</Stack.Screen>
      </Stack.Navigator>
      <OverlayHost />
    </NavigationContainer>,
  );
  return { navigation, unmount };
}
/**
 * queryByText gives null for a missing text instead of throwing, so one helper serves both
 * outcomes.
 */
const guide = () => screen.queryByText('点这里再下一单');

test('a guide shows once for each kind of order, and goes with the back key', async () => {
  const { unmount } = openDetail(MASTER_ORDER);
  await vi.waitFor(() => expect(guide()).toBeTruthy());
  act(pressBack);
  expect(guide()).toBeNull();
  unmount();
  const again = openDetail(MASTER_ORDER);
  // The guide is also absent before the storage has answered, so pending promises must settle
  // before the check means anything.
  await act(async () => {});
  expect(guide()).toBeNull();
  again.unmount();
  openDetail(PROVISIONAL_ORDER);
  await vi.waitFor(() => expect(guide()).toBeTruthy());
});

test('a guide waits while another page covers its own, and counts as seen only then', async () => {
  // Replaced by the resolver of the held promise, which lets the test choose when the read ends.
  let read = (_: string | null) => {};
  // Only the first read is held back; later calls reach the real storage again.
  vi.spyOn(StorageUtil, 'get').mockImplementationOnce(
    () =>
      new Promise((resolve) => {
        read = resolve;
      }),
  );
  const { navigation } = openDetail(MASTER_ORDER);
  act(() => navigation.navigate('Other'));
  // The answer comes after the focus was lost, so useGuide drops it without marking the guide as
  // seen.
  await act(async () => read(null));
  expect([guide(), await StorageUtil.get(MASTER_ORDER)]).toEqual([null, null]);
  act(() => navigation.goBack());
  await vi.waitFor(() => expect(guide()).toBeTruthy());
  expect(await StorageUtil.get(MASTER_ORDER)).toBe('1');
});
