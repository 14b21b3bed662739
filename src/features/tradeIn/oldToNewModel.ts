import { defineModel, keeping, later } from '#/shell/store';
import { noChoice, noClasses, type RecycleState, recycleState } from './recycleState';
import { type StockState, stockState } from './stockState';
import type { RenewGpsData } from './tradeInRecords';

interface OldToNewState extends RecycleState, StockState {}

type State = OldToNewState;
const keep = keeping<State>();

const { renewGpsData: _, ...chosen } = { ...recycleState, ...stockState };

/** Trades an old product in for a new one. What can be sold from stock lies here, too. */
export const oldToNew = defineModel({
  namespace: 'oldToNew',
  // The store's own region is everybody's.
  ofSale: Object.keys(chosen),
  state: { ...recycleState, ...stockState } as State,
  effects: later(() => import('./recycleEffects')),
  reducers: {
    setRenewGpsData: keep('renewGpsData'),
    /** What can be handed in in one region says nothing about another. */
    setPickedRegion: (state: State, { pickedRegion }: { pickedRegion: RenewGpsData | null }): State => ({
      ...state,
      ...noClasses,
      pickedRegion,
    }),
    setClassInfo: keep('classInfo', 'classLoading'),
    setChosenClassCode: keep('chosenClassCode'),
    setChosenSizeItem: keep('chosenSizeItem'),
    setPromotionTokenId: keep('promotionTokenId', 'activityId', 'chosenActivity'),
    setActivityName: keep('activityName'),
    setOldToNewActivities: keep('oldToNewActivities'),
    setVIZOrderDetail: keep('VIZOrderDetail'),
    /** The page of an order closes: nothing chosen for it goes along to the next one. */
    setOrderInit: (state: State): State => ({ ...state, ...noChoice, oldToNewActivities: [], VIZOrderDetail: {} }),

    setTopTabNum2: keep('topTabNum2'),
    setSaleableDetailId: keep('saleableDetailId'),
    /** The list of stock closes. */
    setSaleableListInit: (state: State): State => ({ ...state, ...stockState }),
  },
});

declare module '#/shell/store' {
  interface Models {
    oldToNew: typeof oldToNew;
  }
}
