import type { KivScreenModule } from '#/host/KivScreenUtil';

/** The page has its whole window already; a browser shows more only when the user asks for it. */
export default {
  setFullScreen() {},
  setImmersiveStatusBar() {},
  getNavigationBarHeight: async () => 0,
} satisfies KivScreenModule;
