/** Pictures and colours of the chosen skin; what it leaves out is drawn as usual. */
export interface HomeSkin {
  homepageBgColor?: string;
  homepageBgImage?: string;
  topBgImage?: string;
  moreModulesIcon?: string;
}

const noSkin: HomeSkin = {};

/** The skin in use (`ThemeChange`). */
export const useHomeSkin = (): HomeSkin => noSkin;

/** Asks which skin is in use now (`ThemeChange/getTheme`). */
export const loadSkin = (): void => {};
