import { defineModel, later, mergeState } from '#/shell/store';
import type { FeedbackType } from './personalCenterService';

export interface PersonalCenterState {
  /** Size of what can be cleared, in words. */
  cacheSize: string;
  showCleanCacheDialog: boolean;
  hasNewVersion: boolean;
  /** The home of terminals shows its expert layout. */
  expertMode: boolean;
  pushMode: boolean;
  /** Push is on, but the system lets no notification through. */
  showNoNotificationPermissionDialog: boolean;
  feedbackTypeEnum: readonly FeedbackType[];
}

const initial: PersonalCenterState = {
  cacheSize: '',
  showCleanCacheDialog: false,
  hasNewVersion: false,
  expertMode: false,
  pushMode: true,
  showNoNotificationPermissionDialog: false,
  feedbackTypeEnum: [],
};

/** What the personal centers show beside their menus. */
export const personalCenter = defineModel({
  namespace: 'PersonalCenter',
  state: initial,
  effects: later(() => import('./personalCenterEffects')),
  reducers: {
    updateState: mergeState<PersonalCenterState>,
  },
});

declare module '#/shell/store' {
  interface Models {
    PersonalCenter: typeof personalCenter;
  }
}
