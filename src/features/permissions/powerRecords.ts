/** A button that is granted under a menu. */
export interface ButtonMenu {
  menuCode: string;
}

/** A menu as the permission back end lists it within an edition. */
export interface ModuleApp {
  moduleCode: string;
  moduleName?: string;
  moduleNameKey?: string;
  moduleIcon?: string;
  moduleOrder?: number;
  /** The menu needs a store on the account. */
  checkShopFlag?: boolean;
  menuRouter?: string;
  miniAppCode?: string;
  /** A `ModuleSourceEnum` value. */
  moduleSource?: number;
  /** Grants its rights without being shown as a tool. */
  hiddenFlag?: boolean;
  childMenuList?: readonly ButtonMenu[] | null;
}

export interface ModuleGroup {
  groupCode: string;
  groupName?: string;
  groupNameKey?: string;
  moduleAppList?: readonly ModuleApp[];
}

/** An edition that the account may enter. */
export interface ProductApp {
  appCode: string;
  appName: string;
  appNameKey?: string;
  appSlogan?: string;
  appSloganKey?: string;
  /** Address of the icon on the card of the identity choice. */
  appIcon?: string;
  /** Address of the avatar on the home screens. */
  appEntryIcon?: string;
  /** An `AccountTypeEnum` value. */
  accountType?: number;
  moduleGroups?: readonly ModuleGroup[];
}

/** A menu of the current edition. */
export interface PowerItem extends ModuleApp {
  id: string;
  powerId: string;
  parentPower: string;
  isShowShop?: boolean;
  powerName?: string;
  displayPowerName: string;
  powerIcon?: string;
  sortNum?: number;
  pagePath?: string;
}

export interface PowerGroup<Item = PowerItem> extends Omit<ModuleGroup, 'moduleAppList'> {
  id: string;
  powerName?: string;
  displayPowerName: string;
  children?: readonly Item[];
  moduleAppList?: readonly Item[];
}
