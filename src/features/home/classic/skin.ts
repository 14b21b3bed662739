import { dispatch, useSelect } from '#/shell/store';

/** Pictures and colours of the skin in use; what it leaves out is drawn as usual. */
export const useHomeSkin = () => useSelect((state) => state.ThemeChange.themeImageInfo);

/** Asks which skin is in use now. */
export const loadSkin = (): void => void dispatch({ type: 'ThemeChange/getTheme' });
