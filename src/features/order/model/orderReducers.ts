/*
 * Builds the reducers that models of orders share, for any state that extends `OrdersState`.
 * `asked` ties them together: `setAsked` notes a question there, while setting a detail or
 * emptying a list removes its entry, so a late answer no longer finds its question.
 */
import { ListLoadingStateEnum } from '#/shell/enums';
import { keeping } from '#/shell/store';
import type { OrdersState, Questions } from './orderState';

/** An answer that is still on its way comes too late then. */
export const settingDetail =
  <S extends OrdersState>() =>
  <K extends keyof S & keyof Questions>(field: K) =>
  (state: S, action: Pick<S, K>): S => ({
    ...state,
    [field]: action[field],
    asked: { ...state.asked, [field]: undefined },
  });

/** A page that is on its way to an emptied list comes too late. */
function forgetPage<S extends OrdersState>(state: S, list: Questions['page']['list']): S {
  // A page for another list stays awaited: emptying 'master' while `page.list` is 'provisional'
  // changes neither `asked` nor the loading state, which all lists share.
  if (state.asked.page?.list !== list) return state;
  const asked = { ...state.asked, page: undefined };
  // The forgotten page no longer counts, so loading has to end here.
  return { ...state, asked, orderListLoadingState: ListLoadingStateEnum.end };
}

/** What every model of orders can do with them. */
export function orderReducers<S extends OrdersState>() {
  const keep = keeping<S>();
  const setDetail = settingDetail<S>();
  return {
    setOrderTye: keep('orderTye'),
    setOrderDefaultStatus: keep('orderDefaultStatus'),
    setOrderListLoadingState: keep('orderListLoadingState'),
    setMasPage: keep('masPage'),
    setMasTotalPage: keep('masTotalPage'),
    setMasterOrderList: keep('masterOrderList'),
    setProPage: keep('proPage'),
    setProTotalPage: keep('proTotalPage'),
    setProvisionalOrderList: keep('provisionalOrderList'),
    setNeedRefreshBaoJiaList: keep('needRefreshBaoJiaList'),
    // `masPage` keeps its value; only the rows and the total are reset.
    clearMasData: (state: S): S => ({ ...forgetPage(state, 'master'), masterOrderList: [], masTotalPage: 0 }),
    clearProData: (state: S): S => ({
      ...forgetPage(state, 'provisional'),
      provisionalOrderList: [],
      proTotalPage: 0,
    }),
    setMasterOrderDetail: setDetail('masterOrderDetail'),
    setProvisionalOrderDetail: setDetail('provisionalOrderDetail'),
    setProShipmentInfoDTOList: keep('proShipmentInfoDTOList'),
    setProProductArr: keep('proProductArr'),
    // Merges by field, so a new page question leaves one about a detail standing.
    setAsked: (state: S, { asked }: Pick<S, 'asked'>): S => ({ ...state, asked: { ...state.asked, ...asked } }),
  };
}
