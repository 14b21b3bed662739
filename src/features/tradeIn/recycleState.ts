import { noRegion } from '#/features/session/recycleRegion';
import { ListLoadingStateEnum } from '#/shell/enums';
import type { OldClass, OldSize, RecycleActivity, RenewGpsData, SubsidyActivity, VIZOrder } from './tradeInRecords';

/** What has been chosen for one order. */
interface OrderChoice {
  chosenSizeItem: Partial<OldSize>;
  promotionTokenId: string;
  activityId: string;
  chosenActivity: Partial<SubsidyActivity>;
  activityName: string;
}

/** What the pages from the old product's region to its order share. */
export interface RecycleState extends OrderChoice {
  /** The store's region. */
  renewGpsData: RenewGpsData;
  /** Another one, which holds until the trade-in home closes. */
  pickedRegion: RenewGpsData | null;
  /** What can be handed in there. */
  classInfo: readonly OldClass[];
  classLoading: ListLoadingStateEnum;
  chosenClassCode: string;
  /** Nothing when they could not be had. */
  oldToNewActivities: readonly RecycleActivity[] | null;
  VIZOrderDetail: Partial<VIZOrder>;
}

export const noChoice: OrderChoice = {
  chosenSizeItem: {},
  promotionTokenId: '',
  activityId: '',
  chosenActivity: {},
  activityName: '',
};

/** Before a region is asked about. */
export const noClasses = { classInfo: [], classLoading: ListLoadingStateEnum.loading, chosenClassCode: '' };

export const recycleState: RecycleState = {
  ...noChoice,
  ...noClasses,
  renewGpsData: noRegion,
  pickedRegion: null,
  oldToNewActivities: [],
  VIZOrderDetail: {},
};

interface WithRecycling {
  oldToNew: RecycleState;
}

/** Where the old product is collected. */
export const recycleRegion = ({ oldToNew }: WithRecycling): RenewGpsData =>
  oldToNew.pickedRegion ?? oldToNew.renewGpsData;

/** The first class, until another one is chosen. */
export const chosenClass = ({ oldToNew: { classInfo, chosenClassCode } }: WithRecycling): OldClass | undefined =>
  classInfo.find(({ code }) => code === chosenClassCode) ?? classInfo[0];
