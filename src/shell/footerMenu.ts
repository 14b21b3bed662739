/** Types of the bottom menus. The new home adds `news` and `data` to the classic ones. */
export const footerMenuTypeEnum = {
  HOME: 'home',
  MESSAGE: 'message',
  MY: 'my',
  KAI_DAN: 'kaiDan',
} as const;
export type FooterMenuType = (typeof footerMenuTypeEnum)[keyof typeof footerMenuTypeEnum] | 'news' | 'data';

/** Home route of each edition. */
export const homePageEnum = {
  DEFAULT: 'HomeView',
  HKDEFAULT: 'HKHomeView',
  OPERATE: 'OperateHomeView',
  SHOPKEEPER: 'ShopkeeperHomeView',
  INDUSTRIAL: 'IndustrialHomeView',
  CPOS: 'CposHomeView',
  SELVO_Tovrin: 'TovrinHomeView',
} as const;
export type HomePageRoute = (typeof homePageEnum)[keyof typeof homePageEnum];

export const homePageRoutes: readonly HomePageRoute[] = Object.values(homePageEnum);

/** All menus on one page. Sales begin there as they do at a home. */
export const WORKBENCH = 'Workbenche';

/** Where staff begin something new: the homes of all editions, and the workbench. */
export const isHome = (routeName?: string): boolean =>
  routeName === WORKBENCH || (homePageRoutes as readonly unknown[]).includes(routeName);

export const MESSAGE_ROUTE = 'MessageCenter';
/** Pages that only lead to others: nothing is lost when they close. */
export const messageRoutes: readonly string[] = [MESSAGE_ROUTE, 'MessageGroupList', 'OtherMessageDeyail'];
export const MY_ROUTE = 'PersonalCenter';
