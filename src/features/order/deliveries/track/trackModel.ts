import { defineModel, keeping, later } from '#/shell/store';
import type { TrackInfo } from '../../model/orderDeliveryService';

export const tabs = { delivery: 1, installation: 2 } as const;

interface TrackState {
  /** Of the order on show; null until it is there. */
  trackInfoResultDetail: TrackInfo | null;
  /** One of `tabs`. */
  changeTab: number;
  /** Why it isn't there. */
  errorMessage: string | null;
  /** The question that is under way. Only the newest one counts, and only while its page is open. */
  asked: object | null;
}
type State = TrackState;

const initial: State = { trackInfoResultDetail: null, changeTab: tabs.delivery, errorMessage: null, asked: null };

const keep = keeping<State>();

/** Where the goods of an order are, and how their installation goes on. */
export const orderDeliveryAndInstallDetails = defineModel({
  namespace: 'OrderDeliveryAndInstallDetails',
  ofSale: true,
  state: initial,
  effects: later(() => import('./trackEffects')),
  reducers: {
    setTrackInfoResultDetail: (
      state: State,
      { trackInfoResultDetail }: Pick<State, 'trackInfoResultDetail'>,
    ): State => ({ ...state, trackInfoResultDetail, asked: null }),
    setChangeTab: keep('changeTab'),
    setErrorMessage: keep('errorMessage'),
    setAsked: keep('asked'),
  },
});

declare module '#/shell/store' {
  interface Models {
    OrderDeliveryAndInstallDetails: typeof orderDeliveryAndInstallDetails;
  }
}
