/*
 * Holds the look of the status bar and whether the page leaves room for it. The extras of the
 * screen give the first values; later the page's own messages go through handleSetStatusBar.
 */
import { useState } from 'react';
import type { StatusBarStyle } from 'react-native';
import { isRecord } from '#/shell/utils/records';
import type { CustomH5Extras } from './customH5Records';

interface StatusBarConfig {
  barStyle: StatusBarStyle;
  backgroundColor: string;
  translucent: boolean;
}

/**
 * Skips empty texts and values of other types, so the second name or the default applies.
 */
const firstText = (...values: unknown[]) => values.find((value) => typeof value === 'string' && value !== '');

/** Pages and callers know two names for each value. */
function createStatusBarConfig(asked: Readonly<Record<string, unknown>>): StatusBarConfig {
  const { barStyle, statusBarStyle, backgroundColor, statusBarBackgroundColor } = asked;
  return {
    barStyle: (firstText(barStyle, statusBarStyle) ?? 'dark-content') as StatusBarStyle,
    backgroundColor: (firstText(backgroundColor, statusBarBackgroundColor) ?? '#FFFFFF') as string,
    translucent: Boolean(asked.translucent ?? asked.statusBarTranslucent ?? true),
  };
}

/** The status bar above the page, which may change it. */
export function useCustomH5StatusBar(extras: CustomH5Extras) {
  const [needStatusBarArea, setNeedStatusBarArea] = useState(extras.needStatusBarArea === true);
  // Read on the first render only; later extras do not undo what the page has set.
  const [statusBar, setStatusBar] = useState(() => createStatusBarConfig({ ...extras }));
  const handleSetStatusBar = (params: unknown) => {
    const asked = isRecord(params) ? params : {};
    // Replaces the whole look: a message with only barStyle puts the colour back to '#FFFFFF'.
    setStatusBar(createStatusBarConfig(asked));
    if (asked.needStatusBarArea !== undefined) setNeedStatusBarArea(Boolean(asked.needStatusBarArea));
  };
  return { needStatusBarArea, statusBar, handleSetStatusBar };
}
