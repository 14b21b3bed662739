import { hostModule } from '#/shell/hostModule';

export type ColorTheme = 'light' | 'dark';

export interface UIMode {
  uiModeName: ColorTheme;
}

/** The host's module for its light or dark appearance. */
export interface AppearanceModule {
  getCurrentUIMode: () => UIMode;
  addChangeListener: (handler: (mode: UIMode) => void) => { remove: () => void };
  /** Whether the host is the maker's own app; only that one reports changes. */
  isVexaApp: () => boolean;
}

const appearance = () => hostModule<AppearanceModule>('VexaAppearance');

export const VexaAppearance = {
  getCurrentUIMode: (): UIMode => appearance()?.getCurrentUIMode?.() ?? { uiModeName: 'light' },
  /** Reports changes inside the maker's own app; elsewhere the appearance stays as it was at the start. */
  addChangeListener: (handler: (mode: UIMode) => void): { remove: () => void } | undefined =>
    appearance()?.isVexaApp?.() ? appearance()?.addChangeListener?.(handler) : undefined,
};
