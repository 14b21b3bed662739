/*
 * Builds the two sets of values that a mini-app page is given: a snapshot of user, shop and
 * application, and the parameters of its address. Both start from the props with which the
 * mini-app was opened and read store, config and `Global` at the moment of the call, so a later
 * change shows only after another call.
 */
import { Platform } from 'react-native';
import { GetMiniAppChildMenuList } from '#/features/permissions/permissions';
import { getPreHost, getTestSwimLane, isPreEnv, isTestEnv } from '#/shell/config';
import { getMiniAppIdentityInfo } from '#/shell/edition';
import { Global } from '#/shell/Global';
import { JumpSceneEnum, kiv_selvo_survey_order_management_uuid, ma_from_page_enum } from '#/shell/miniApps';
import { getStore } from '#/shell/store';
import { getSharedBaseInfo } from '../bridge/baseInfo';
import { platform } from '../bridge/platform';
import type { CommonMiniAppProps } from './miniAppProps';

/** What a page learns of the way that has led to it. */
function getJumpInfo({ fromPage, businessType, extras }: CommonMiniAppProps): object {
  // `extras` is spread last, so a `businessType` inside it wins over the prop.
  if (fromPage === ma_from_page_enum.MessageList || fromPage === ma_from_page_enum.PushMessage)
    return { scene: JumpSceneEnum.message, data: { businessType, ...extras } };
  if (fromPage === ma_from_page_enum.MiniApp)
    return { scene: JumpSceneEnum.ostraApp, data: { fromOstraApp: extras?.fromOstra, ...extras } };
  return { scene: JumpSceneEnum.default };
}

/** What a page learns of user, store and application. */
export function getBaseInfo(props: CommonMiniAppProps): object {
  const shared = getSharedBaseInfo();
  const { Common, PowerInfo } = getStore().getState();
  // Outside the test environment this is `false`, and spreading `false` adds no member; `preHost`
  // works alike for pre.
  const swimLane = isTestEnv && getTestSwimLane();
  const preHost = isPreEnv && getPreHost();
  // `shared` comes first, so the members below win. `extra` and `userInfo` are merged with their
  // shared counterparts, since naming them here would otherwise drop the shared content.
  return {
    ...shared,
    extra: {
      ...shared.extra,
      jumpInfo: getJumpInfo(props),
      systemInfo: { platformOS: platform, platformVersion: Platform.Version },
      ...(swimLane && { swimLane }),
      ...(preHost && { preHost }),
    },
    userInfo: { ...shared.userInfo, ...getMiniAppIdentityInfo() },
    shopInfo: Common.shopInfo,
    homeTemplateCode: Global.homeTemplateCode,
    siteCode: Global.siteCode,
    surveyOrdeManagementMenuList: GetMiniAppChildMenuList(
      PowerInfo.powerInfoList,
      kiv_selvo_survey_order_management_uuid,
    ),
  };
}

/** The values in a page's address. */
export function getUriParams({ fromPage, extras = {} }: CommonMiniAppProps): Record<string, unknown> {
  const { uriParams, getUriParamsFunc, needToken } = extras;
  // `encryptedParams` stands last so that `uriParams` can't replace the tenant.
  const built = {
    ...uriParams,
    ...(fromPage && { fromPage }),
    encryptedParams: { tenantId: Global.identityInfo.currTenant },
  };
  // Another mini-app may have named this member, which then is no function.
  const own = typeof getUriParamsFunc === 'function' ? getUriParamsFunc(built) : undefined;
  // A result of the opener's function replaces `built` as a whole: with `{ a: 1 }` and `needToken`
  // the page gets only `a` and `code`. Null or undefined falls back to `built`.
  return { ...(own ?? built), ...(needToken && { code: Global.token }) };
}
