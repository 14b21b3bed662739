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

export const MESSAGE_ROUTE = 'MessageCenter';
export const MY_ROUTE = 'PersonalCenter';
