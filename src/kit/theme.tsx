import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { ThemeContext, useColorTheme } from './themeContext';
import { type ColorTheme, VexaAppearance } from './VexaAppearance';

export { type ColorTheme, ThemeContext, useColorTheme };

/** Hands the host's light or dark appearance to everything below it. */
export function ThemeProvider({ children }: { children: ReactNode }) {
  const [theme, setTheme] = useState(() => VexaAppearance.getCurrentUIMode().uiModeName);
  useEffect(() => {
    const subscription = VexaAppearance.addChangeListener(({ uiModeName }) => setTheme(uiModeName));
    return () => subscription?.remove();
  }, []);
  return <ThemeContext value={theme}>{children}</ThemeContext>;
}

export interface ThemedProps {
  colorTheme: ColorTheme;
}

/**
 * Wraps a component so that it gets the current theme as `colorTheme`. With `forwardRef`, a reference on the
 * wrapper reaches the component itself.
 */
export function withColorTheme({ forwardRef = false }: { forwardRef?: boolean } = {}) {
  return <P extends ThemedProps>(Component: ComponentType<P>): ComponentType<Omit<P, 'colorTheme'>> => {
    function Themed(props: Omit<P, 'colorTheme'>) {
      const own = { ...props, colorTheme: useColorTheme() } as P & { ref?: unknown };
      if (!forwardRef) delete own.ref;
      return <Component {...own} />;
    }
    Themed.displayName = `Themed(${Component.displayName ?? Component.name})`;
    return Themed;
  };
}

type Entry = ViewStyle | TextStyle | ImageStyle;

/** The sheet's style of that name; in the dark theme with the entry `<name>Dark` on top. */
export function mergeStyle<S extends Entry>(
  sheet: Readonly<Record<string, S>>,
  name: string,
  theme: ColorTheme,
): StyleProp<S> {
  const dark = theme === 'dark' ? sheet[`${name}Dark`] : undefined;
  return dark ? ([sheet[name], dark] as StyleProp<S>) : sheet[name];
}

/** One style made of all given ones; a later one wins, an empty one adds nothing. */
export const concatStyle = <S extends object>(...styles: StyleProp<S>[]): S => StyleSheet.flatten(styles) as S;

/** "light" becomes "Light": the ending of a sheet's entry for one theme. */
export const setFirstCharUppercase = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);
