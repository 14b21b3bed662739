/*
 * Holds what differs between tenants in the circle pages: grounds, the hint for scanning, the kind
 * of share layer and whether referral sales are summed up. Each table has a `default` and, where
 * Tovrin differs, a row `T3`. The functions look into their table on every call, so callers should
 * ask while drawing and not keep an answer from when the module was loaded.
 */
import type { PictureSource } from '#/components/images/Picture';
import type { MessageKey } from '#/i18n/i18n';
import { configFunction, type TenantTable } from '#/i18n/tenant';
import {
  AchievementsGround,
  AchievementsGroundTovrin,
  ContactGround,
  ContactGroundTovrin,
  InvitedGround,
  ShareGround,
  ShareGroundTovrin,
} from './circleGrounds';

/**
 * Without a row for T3: this ground and the hint below have one value for all tenants.
 */
const invitedBackgrounds: TenantTable<PictureSource> = { default: InvitedGround };
export const getInvitedBackgroundByTenant = (): PictureSource => configFunction(invitedBackgrounds);

const scanTips: TenantTable<MessageKey> = { default: 'scanWithWeChat' };
export const getScanTipI18nKeyByTenant = (): MessageKey => configFunction(scanTips);

const shareBackgrounds: TenantTable<PictureSource> = { T3: ShareGroundTovrin, default: ShareGround };
export const getShareBackgroundByTenant = (): PictureSource => configFunction(shareBackgrounds);

/**
 * Names the layer that the invitation page hands on as its `shareType`; a new value here has to be
 * known there.
 */
const shareLayers: TenantTable<string> = { T3: 'circleFriendTovrin', default: 'circleFriend' };
export const getShareLayerTypeByTenant = (): string => configFunction(shareLayers);

const achievementsBackgrounds: TenantTable<PictureSource> = {
  T3: AchievementsGroundTovrin,
  default: AchievementsGround,
};
export const getCircleAchievementsBgByTenant = (): PictureSource => configFunction(achievementsBackgrounds);

const contactBackgrounds: TenantTable<PictureSource> = { T3: ContactGroundTovrin, default: ContactGround };
export const getCircleContactDetailBgByTenant = (): PictureSource => configFunction(contactBackgrounds);

/**
 * `false` is a value of its own here, not a missing row.
 */
const drainageSummaries: TenantTable<boolean> = { T3: false, default: true };
/** Whether a circle's referral sales are summed up. */
export const showCircleDrainageSummaryByTenant = (): boolean => configFunction(drainageSummaries);
