import type { PictureSource } from '#/components/images/Picture';
import { defineModel, later, mergeState } from '#/shell/store';
import { type MenuRoute, menuRouteIconMap } from './menuRoutes';
import { handleModuleGroups } from './powerInfoAdapter';
import type { PowerGroup, PowerItem, ProductApp } from './powerRecords';

/** A menu with what it opens. */
export interface MenuItem extends PowerItem {
  /** A skin's picture; other menus are drawn with the application's own icons. */
  icon?: PictureSource;
  /** Key of the screen; none when the application has no such page. */
  routeName?: string;
  fixObj?: Partial<MenuRoute> & { needShop: 0 | 1 };
  /** Of a favourite: whether it is still granted. */
  hasAuth?: boolean;
  parentId?: string;
  powerParentId?: string;
}
export type MenuGroup = PowerGroup<MenuItem>;

export type ModuleOfApp = PowerItem & { productAppCode: string };

export interface PowerInfoState {
  /** The menus of the current edition. */
  powerInfoList: readonly MenuGroup[];
  /** The same as they arrived; a theme replaces icons in the list above. */
  powerInfoListRawData: readonly MenuGroup[];
  /** The favourites that are shown. */
  usualPower: readonly MenuItem[];
  usualPowerLoaded: boolean;
  /** The last query of the favourites succeeded: the lists hold what is saved. */
  usualPowerKnown: boolean;
  /** The saved favourites, which adding and removing start from. */
  usualYuanShuJu: readonly MenuItem[];
  /** Saved favourites that are no longer granted. */
  usualDeleteShuJu: readonly MenuItem[];
  /** The menus of all editions. */
  totalModuleApps: readonly ModuleOfApp[];
}

const noFavourites = {
  usualPower: [],
  usualPowerLoaded: false,
  usualPowerKnown: false,
  usualYuanShuJu: [],
  usualDeleteShuJu: [],
};
const state: PowerInfoState = {
  powerInfoList: [],
  powerInfoListRawData: [],
  totalModuleApps: [],
  ...noFavourites,
};

function withRoute(item: MenuItem): MenuItem {
  const entry = menuRouteIconMap[item.pagePath ?? ''];
  return {
    ...item,
    routeName: entry?.router,
    fixObj: { ...entry, needShop: item.checkShopFlag ? 1 : 0 },
  };
}

export const grantedItems = ({ powerInfoList }: PowerInfoState): MenuItem[] =>
  powerInfoList.flatMap((group) => group.children ?? []);

export const idsOf = (items: readonly MenuItem[]) => new Set(items.map((item) => item.id));

export const powerInfo = defineModel({
  namespace: 'PowerInfo',
  state,
  effects: later(() => import('./powerInfoEffects')),
  reducers: {
    setPowerInfoList(
      state: PowerInfoState,
      { payload }: { payload: { powerInfoList: readonly PowerGroup[] | undefined } },
    ): PowerInfoState {
      const list = (payload.powerInfoList ?? []).map((group) => ({
        ...group,
        children: group.children?.map(withRoute) ?? [],
      }));
      return { ...state, powerInfoList: list, powerInfoListRawData: list };
    },

    getAllModuleApps(
      state: PowerInfoState,
      { payload }: { payload: { productApps?: readonly ProductApp[] } },
    ): PowerInfoState {
      const totalModuleApps = (payload.productApps ?? []).flatMap((app) =>
        (handleModuleGroups(app.moduleGroups) ?? [])
          .flatMap((group) => group.moduleAppList ?? [])
          .map((module) => ({ ...module, productAppCode: app.appCode })),
      );
      return { ...state, totalModuleApps };
    },

    updateModelUsualPower(
      state: PowerInfoState,
      { payload }: { payload: { usualPower?: readonly MenuItem[] } },
    ): PowerInfoState {
      const ids = idsOf(grantedItems(state));
      const usualPower = (payload.usualPower ?? []).map((item) => ({
        ...withRoute(item),
        hasAuth: ids.has(item.powerId),
      }));
      return { ...state, usualPower };
    },

    clearUsualPower: (state: PowerInfoState): PowerInfoState => ({ ...state, ...noFavourites }),

    updateState: mergeState<PowerInfoState>,
  },
});

declare module '#/shell/store' {
  interface Models {
    PowerInfo: typeof powerInfo;
  }
}
