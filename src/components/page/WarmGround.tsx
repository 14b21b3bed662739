import { useEffect } from 'react';
import { StatusBar } from 'react-native';
import { useColorTheme } from '#/kit/theme';
import { GradientGround } from './GradientGround';
import { useIsOnTop } from './PageOverlay';

const colors = { light: ['#D4440A', '#C81F0A'], dark: ['#6B2A12', '#3F120B'] } as const;

/**
 * The orange-red ground of pages on which a customer gets something. Words that stand right on it are light, those of the
 * status bar too.
 */
export function WarmGround() {
  const theme = useColorTheme();
  const isOnTop = useIsOnTop();
  useEffect(() => {
    if (isOnTop) StatusBar.setBarStyle('light-content');
  }, [isOnTop]);
  return <GradientGround colors={colors[theme]} to="corner" />;
}
