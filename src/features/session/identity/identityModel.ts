import { handleModuleGroups } from '#/features/permissions/powerInfoAdapter';
import type { ProductApp } from '#/features/permissions/powerRecords';
import { Actions } from '#/shell/Actions';
import { env } from '#/shell/config';
import { getHomeRoute, productAppCodeConfig } from '#/shell/edition';
import { Global, type IdentityInfo } from '#/shell/Global';
import { remember } from '#/shell/storage';
import { defineModel, dispatch, type Effects, keeping } from '#/shell/store';

/** A tenant that the account works for. */
export interface Tenant {
  /** Tenant code, such as "F0". */
  tenantId: string;
  tenantName?: string;
  /** By which payment and its codes know the tenant. */
  techTenantId?: string;
  dcTenantId?: string;
  dcTenantName?: string;
}

interface IdentityState {
  /** The editions that the account may enter. */
  identityList: readonly ProductApp[];
  /** The edition last entered. */
  currIdentityInfo: Partial<ProductApp> | undefined;
  tenantList: readonly Tenant[];
}

const state: IdentityState = {
  identityList: [],
  currIdentityInfo: { appName: '', appEntryIcon: '' },
  tenantList: [],
};

/** Where an entered identity leads, unless a launch has a target of its own. */
function openHome(): void {
  void dispatch({ type: 'messageCenter/jumpToHomeHandle' });
  Actions.resetTo({ routeName: getHomeRoute() });
}

/** Opens the home, and above it what a push notice has led to. */
export const openPushedMessage = (): void =>
  void dispatch({ type: 'messageCenter/getLocalPushData', payload: { noPushDataCallback: openHome } });

const keep = keeping<IdentityState>();

export const identityConfirm = defineModel({
  namespace: 'IdentityConfirm',
  state,
  effects: {
    /** Enters an edition: its menus and account type must stand before anything opens. */
    async toHomePageByIdentity(
      { payload: { identityInfo } }: { payload: { identityInfo: IdentityInfo } },
      { put, select }: Effects,
    ): Promise<void> {
      put({ type: 'messageCenter/updateState', payload: { loginCompleteFlag: false } });
      const app = select((s) => s.IdentityConfirm.identityList).find(
        ({ appCode }) => appCode === identityInfo.currCode,
      );
      const isShopKeeper = identityInfo.currCode === productAppCodeConfig.shopKeeper[env];
      Global.identityInfo = { ...identityInfo, isShopKeeper };
      put({ type: 'IdentityConfirm/setCurrIdentityInfo', currIdentityInfo: app });
      void remember('identityInfo', JSON.stringify(identityInfo));
      put({
        type: 'PowerInfo/setPowerInfoList',
        payload: { powerInfoList: handleModuleGroups(app?.moduleGroups) },
      });
      const userInfo = { ...select((s) => s.Common.userInfo), accountType: app?.accountType };
      put({ type: 'Common/setUserInfo', userInfo });
      void put({
        type: 'nativeModel/handleNativeCacheLaunchData',
        payload: { launchStep: 'productAppChooseEnd' },
        noCacheDataCb: openPushedMessage,
      });
    },
  },
  reducers: {
    setIdentityList: keep('identityList'),
    setCurrIdentityInfo: keep('currIdentityInfo'),
    setTenantList: keep('tenantList'),
  },
});

declare module '#/shell/store' {
  interface Models {
    IdentityConfirm: typeof identityConfirm;
  }
}
