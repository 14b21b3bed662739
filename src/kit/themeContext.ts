import { createContext, useContext } from 'react';
import { CT_DARK_1 } from './palette';
import type { ColorTheme } from './VexaAppearance';

/** The current colour theme; "light" where no provider is above a component. */
export const ThemeContext = createContext<ColorTheme>('light');

export const useColorTheme = (): ColorTheme => useContext(ThemeContext);

const onDark = { color: CT_DARK_1 };

/** What the platform's text wears below its own style: its black would vanish on dark. A text within another has that one's colour. */
export const usePlainTextStyle = (isWithinText: boolean): typeof onDark | undefined =>
  useColorTheme() === 'dark' && !isWithinText ? onDark : undefined;
