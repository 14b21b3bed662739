/*
 * Checks that a survey ordered without a customer opens only if the product page is still in front
 * once the customer is known. The test plays both waits by hand: it answers the customer request
 * itself, and it decides when the product has finished loading.
 */
import { NavigationContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react';
import type { ContextType, ReactNode } from 'react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import type { CustomerAuthRequest } from '#/features/customer/openCustomerAuth';
import { Actions } from '#/shell/Actions';
import { kiv_selvo_survey_order_management_uuid as uuid } from '#/shell/miniApps';
import { normalKind } from '../saleKind';
import type { Product } from './useProduct';
import { useSurvey } from './useSurvey';

test.each([
  ['opens once its customer is known', true, 'CommonMiniApp'],
  ['stays away from a page to which a notice has led meanwhile', false, 'MessageCenter'],
])('a survey %s', async (_, isOnTop, top) => {
  const { dispatch } = freshApp();
  // The survey's mini app has to be among the known ones for the jump to find it.
  dispatch({ type: 'PowerInfo/updateState', payload: { totalModuleApps: [{ miniAppCode: uuid }] } } as never);
  const routes = playRouter('ProductDetail');
  const open = vi.spyOn(Actions, 'push');
  let show = () => {};
  // Keeps the follow-up instead of running it, so that another page can come between.
  const refreshAfter = async (_: unknown, then: () => void) => {
    show = then;
  };
  const navigation = { isFocused: () => isOnTop } as ContextType<typeof NavigationContext>;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationContext value={navigation}>{children}</NavigationContext>
  );
  const product = { kind: normalKind, refreshAfter } as unknown as Product;
  const { result } = renderHook(() => useSurvey(product), { wrapper });
  result.current();
  // The request for a customer is the last page pushed; its callback reports the one chosen.
  const { callback } = (open.mock.lastCall?.[0].props ?? {}) as Partial<CustomerAuthRequest>;
  callback?.('su');
  // Plays the notice that leads away before the product has loaded.
  if (!isOnTop) Actions.push({ routeName: 'MessageCenter' });
  show();
  expect(routes.at(-1)).toBe(top);
});
