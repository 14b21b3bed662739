import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { SearchEvent } from '#/components/common/SearchBox';
import { ListLoadingStateEnum } from '#/shell/enums';
import { dispatch, getStore } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { parseRecord } from '#/shell/utils/records';
import type { AuthorizationScene } from '../../tenant/authCodeRequest';
import { getCustomerAuthListSearchParamKeyByTenant } from '../../tenant/authTexts';
import { authorizedSceneEnum } from '../../tenant/phoneAuth';
import { handOver, type OnCustomer } from '../handOver';
import type { CustomerQueryScene, CustomerSearch } from '../records';
import { sameVisit } from '../visit';

const { PRODUCT_SALES_SCENE } = authorizedSceneEnum;
const state = () => getStore().getState().CustomerAuth;
const shopIdOf = ({ content }: AuthorizationScene) =>
  (typeof content === 'string' ? parseRecord<{ shopId?: string }>(content) : (content as { shopId?: string }))?.shopId;

const queryScenes: Record<number, CustomerQueryScene> = { 1: 1, 2: 2 };

/** Loads, narrows down and pages the list, and hands over who is chosen. */
export function useCustomerList(scene: AuthorizationScene, callback?: OnCustomer) {
  const [contentType, setContentType] = useState<number | null>(0);
  const isPicking = useRef(false);
  const isClosed = useRef(false);

  const load = (searchParams: CustomerSearch, refreshFlag: boolean) => {
    const isProductSale = Number(scene.authorizedScene) === PRODUCT_SALES_SCENE;
    const params = isProductSale ? { ...searchParams, authorizedScene: PRODUCT_SALES_SCENE } : searchParams;
    return dispatch({ type: 'CustomerAuth/getBundleCustomerList', searchParams: params, refreshFlag });
  };
  const change = async (payload: Partial<CustomerSearch>) => {
    await dispatch({ type: 'CustomerAuth/changeSearchValue', payload });
    return state().searchParams;
  };
  const refresh = () => {
    dispatch({ type: 'CustomerAuth/setRefreshing', refreshing: true });
    void load({ ...state().searchParams, page: 0 }, true);
  };

  const open = useEffectEvent(async () => load(await change({ page: 0, shopId: shopIdOf(scene) }), true));
  useEffect(() => void open(), []);
  useRouteClosed(() => {
    isClosed.current = true;
    dispatch({ type: 'CustomerAuth/setCustomerListInit' });
  });

  return {
    contentType,
    /** The list also asks for it when it is told that a refresh is under way. */
    pull: () => state().refreshing || refresh(),
    /** The chosen tab once more: everyone. */
    async chooseTab(value: number) {
      const next = value === contentType ? null : value;
      setContentType(next);
      await load(await change({ page: 0, queryScene: queryScenes[next ?? 0] ?? '' }), true);
    },
    async search({ type, context }: SearchEvent) {
      if (type === 'input') {
        await change({ [getCustomerAuthListSearchParamKeyByTenant()]: context });
        if (!context) refresh();
      } else if (type === 'onSubmitEditing') refresh();
    },
    loadMore() {
      const { searchParams, loadingState, totalPages } = state();
      if (loadingState !== ListLoadingStateEnum.end) return;
      const page = searchParams.page + 1;
      if (page <= totalPages) void load({ ...searchParams, page }, false);
      else dispatch({ type: 'CustomerAuth/updateState', payload: { loadingState: ListLoadingStateEnum.complete } });
    },
    async pick(pin: string) {
      if (isPicking.current) return;
      isPicking.current = true;
      const isSameVisit = sameVisit();
      const mayBeServed = await dispatch({ type: 'CustomerAuth/checkCustomerStatus', pin });
      // Meanwhile another customer may have agreed, or the page may be left.
      if (mayBeServed && isSameVisit() && !isClosed.current) await handOver(pin, callback);
      isPicking.current = false;
    },
  };
}
