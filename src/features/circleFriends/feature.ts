/*
 * Registers the circle friend pages with the shell under their route names, each with an import
 * that runs when its screen is loaded.
 */
import { defineFeature, screen } from '#/shell/feature';

const routes = {
  CircleAchievementDetailView: screen(() => import('./achievements/CircleAchievementDetailView')),
  CircleFriendManage: screen(() => import('./home/CircleManageHomeView')),
  CircleFriendUpDetail: screen(() => import('./upgrades/ApproveDetail')),
  SelectEnterprise: screen(() => import('./upgrades/SelectEnterprise')),
  CircleFriendApprove: screen(() => import('./upgrades/ApprovalCircleFriend')),
  CircleFriendManageInvitedCode: screen(() => import('./upgrades/Invitation')),
  CircleContactDetailView: screen(() => import('./contacts/detail/CircleContactDetailView')),
};

export const circleFriendsFeature = defineFeature({ name: 'circleFriends', routes, models: [] });

/**
 * Adds the routes to the shell's own interface by declaration merging, so their types follow the
 * object above and need no second list.
 */
declare module '#/shell/feature' {
  interface FeatureRoutes {
    circleFriends: typeof routes;
  }
}
