import { createContext, type ReactNode, useContext } from 'react';

export type ColorTheme = 'light' | 'dark';

/** The current colour theme; "light" where no provider is above a component. */
export const ThemeContext = createContext<ColorTheme>('light');

export const useColorTheme = (): ColorTheme => useContext(ThemeContext);

export function ThemeProvider({ children }: { children: ReactNode }) {
  return <ThemeContext value="light">{children}</ThemeContext>;
}
