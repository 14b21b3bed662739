/*
 * Carries out moves, removals, pinning and sharing for the products held by `choice`, and keeps
 * track of which panels are open. Each action dispatches to the collection model. Moving and
 * removing then close their panel, leave edit mode and refresh the list through `finish`, while
 * the groups are fetched again once the dispatch has settled.
 */
import { useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { dispatch } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import type { ShareRequest } from '../detail/productDetailService';
import type { CollectionGroup } from './productCollectService';
import type { Choice } from './useChoice';
import type { useCollectionList } from './useCollectionList';

const closed = { group: false, newGroup: false, unfavorite: false, share: false };
type Name = keyof typeof closed;

/** What is done with chosen products, and the panels that ask for it. One change at a time. */
export function useCollectionChanges(list: ReturnType<typeof useCollectionList>, choice: Choice) {
  const [panel, setPanel] = useState(closed);
  const alone = useAlone();
  // Changes one panel and keeps the others, so several can be open at once.
  const switchTo = (isShown: boolean) => (name: Name) => setPanel((shown) => ({ ...shown, [name]: isShown }));
  const [show, hide] = [switchTo(true), switchTo(false)];
  const { selectedProductList: skuIdList } = choice;

  // Returns the callback instead of running it, so nothing closes or refreshes until the effect
  // calls back. Leaving edit mode also empties the selection.
  const finish = (name: Name) => () => {
    hide(name);
    choice.edit(false);
    list.onRefresh();
  };
  const shareParams: ShareRequest = {
    skuIdList: choice.shareSelectedProducts,
    shareWay: 0,
    showAppletCode: true,
    shareScene: 1,
  };

  return {
    panel,
    show,
    hide,
    // The share panel keeps its state; the other three close.
    closeAllDialog: () => setPanel((shown) => ({ ...closed, share: shown.share })),
    /** The groups are asked for in any case: another device may have changed them. */
    joinGroup: (groupId: CollectionGroup['id']) =>
      void alone(async () => {
        const params = { skuIdList, groupId };
        await dispatch({ type: 'ProductCollection/moveGroupCollectProduct', params, callBack: finish('group') });
        await list.queryGroupList();
      }),
    // No `finish` here: the selection stays, so the products can still be put into the new group.
    createGroup: (groupName: string) =>
      void alone(async () => {
        await dispatch({ type: 'ProductCollection/addCollectProductGroup', params: { groupName } });
        await list.queryGroupList();
      }),
    unfavorite: () =>
      void alone(async () => {
        const callBack = finish('unfavorite');
        await dispatch({ type: 'ProductCollection/cancelCollectProduct', params: { skuIdList }, callBack });
        await list.queryGroupList();
      }),
    putOnTop: (skuId: string) =>
      void dispatch({
        type: 'ProductCollection/topUpCollectProduct',
        params: { skuId },
        callBack: () => list.onRefresh(),
      }),
    shareParams,
    // The panel opens from the callback, not at the press, so it does not appear before the share
    // information has been asked for.
    prepareShare: () =>
      alone(() =>
        KivLoading.during(async () => {
          const callback = () => show('share');
          await dispatch({ type: 'ProductCollection/getProductShareInfo', params: shareParams, callback });
        }),
      ),
  };
}
