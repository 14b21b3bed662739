/*
 * Keeps the images of the skin in use for the screens that draw them. The effects load on demand
 * and hand over a finished set through setThemeImageInfo.
 */
import { defineModel, later } from '#/shell/store';

type ThemeImageKey =
  | 'homepageBgColor'
  | 'homepageBgImage'
  | 'topBgImage'
  | 'moreModulesIcon'
  | 'homepageIcon'
  | 'selectedHomepageIcon'
  | 'msgIcon'
  | 'selectedMsgIcon'
  | 'mineIcon'
  | 'selectedMineIcon'
  | 'themeBgImage';

/** Pictures and colours of the skin in use; what it leaves out is drawn as usual. */
export type ThemeImageInfo = { readonly [key in ThemeImageKey]?: string };

interface ThemeChangeState {
  themeImageInfo: ThemeImageInfo;
}
const state: ThemeChangeState = { themeImageInfo: {} };

export const themeChange = defineModel({
  namespace: 'ThemeChange',
  state,
  effects: later(() => import('./themeChangeEffects')),
  reducers: {
    // Replaces the whole set instead of merging, so a picture that the new skin lacks does not
    // linger from the one before.
    setThemeImageInfo: (
      _: ThemeChangeState,
      { themeImageInfo }: { themeImageInfo: ThemeImageInfo },
    ): ThemeChangeState => ({ themeImageInfo }),
  },
});

declare module '#/shell/store' {
  interface Models {
    ThemeChange: typeof themeChange;
  }
}
