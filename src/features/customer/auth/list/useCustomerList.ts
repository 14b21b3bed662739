/*
 * Holds the chosen tab and the typed text, and turns each change of them into a request for
 * customers. Requests build on the search parameters in the store, so a change names just what
 * differs and the shop or tab asked for earlier stays in force. The rows go to the store, not to
 * the caller. Choosing a customer checks their status first and then hands them over.
 */
import { useState } from 'react';
import type { SearchEvent } from '#/components/form/SearchBox';
import { useOwnRows } from '#/components/list/useOwnRows';
import { notePage } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { parseRecord } from '#/shell/utils/records';
import { authorizedSceneEnum } from '../../phoneAuth';
import type { AuthorizationScene } from '../../tenant/authCodeRequest';
import { getCustomerAuthListSearchParamKeyByTenant } from '../../tenant/authTexts';
import type { CustomerQueryScene, CustomerSearch } from '../customerRecords';
import { handOver, type OnCustomer } from '../handOver';
import { sameVisit } from '../visit';

const { PRODUCT_SALES_SCENE } = authorizedSceneEnum;
/**
 * Read at the moment of the call, so a request builds on the latest parameters and not on those of
 * the last render.
 */
const state = () => getStore().getState().CustomerAuth;
/**
 * The content comes as JSON text or as an object: '{"shopId":"12"}' and { shopId: '12' } both give
 * '12'. Content without a shop gives undefined.
 */
const shopIdOf = ({ content }: AuthorizationScene) =>
  (typeof content === 'string' ? parseRecord<{ shopId?: string }>(content) : (content as { shopId?: string }))?.shopId;

/**
 * Tabs missing here, such as 0, fall back to the empty scene, which means everyone.
 */
const queryScenes: Record<number, CustomerQueryScene> = { 1: 1, 2: 2 };

/** Loads, narrows down and pages the list, and hands over who is chosen. */
export function useCustomerList(scene: AuthorizationScene, callback?: OnCustomer) {
  const [contentType, setContentType] = useState<number | null>(0);
  const [text, setText] = useState('');
  const alone = useAlone();

  function load(change: Partial<CustomerSearch>): void {
    const isProductSale = Number(scene.authorizedScene) === PRODUCT_SALES_SCENE;
    // Later entries win: stored parameters, then the scene, then the change.
    const searchParams = {
      ...state().searchParams,
      ...(isProductSale && { authorizedScene: PRODUCT_SALES_SCENE }),
      ...change,
    };
    void dispatch({ type: 'CustomerAuth/getBundleCustomerList', searchParams });
  }
  const ask = (change: Partial<CustomerSearch> = {}) =>
    load({ page: 0, [getCustomerAuthListSearchParamKeyByTenant()]: text, ...change });

  const empty = () => dispatch({ type: 'CustomerAuth/setCustomerListInit' });
  useOwnRows('CustomerAuth', {
    begin() {
      // Has to come before the request, which would otherwise build on the parameters and rows of
      // an earlier list.
      empty();
      ask({ shopId: shopIdOf(scene), queryScene: queryScenes[contentType ?? 0] ?? '' });
    },
    end: empty,
  });

  return {
    contentType,
    text,
    pull(): void {
      dispatch({ type: 'CustomerAuth/setRefreshing', refreshing: true });
      ask();
    },
    /** The chosen tab once more: everyone. */
    chooseTab(value: number): void {
      // With tab 1 chosen, tapping 1 gives null and asks for everyone; tapping 2 asks for scene 2.
      const next = value === contentType ? null : value;
      setContentType(next);
      ask({ queryScene: queryScenes[next ?? 0] ?? '' });
    },
    /** Typed digits count once they have been searched for; an emptied search shows everyone again. */
    search({ type, context }: SearchEvent): void {
      // The new text arrives with the next render, which is why the request below takes context
      // and not text.
      if (type === 'input') setText(context);
      if (type === 'onSubmitEditing' || (type === 'input' && !context))
        ask({ [getCustomerAuthListSearchParamKeyByTenant()]: context });
    },
    loadMore: () => load({ page: state().searchParams.page + 1 }),
    pick: (pin: string) =>
      alone(async () => {
        // Both are noted before the check, since afterwards there would be nothing to compare
        // with.
        const isSameVisit = sameVisit();
        const isStillOnTop = notePage();
        const mayBeServed = await dispatch({ type: 'CustomerAuth/checkCustomerStatus', pin });
        // Meanwhile another customer may have agreed, or another page may have come.
        if (mayBeServed && isSameVisit() && isStillOnTop()) await handOver(pin, callback);
      }),
  };
}
