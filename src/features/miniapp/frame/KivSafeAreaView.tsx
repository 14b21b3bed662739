/*
 * Wraps a page so that on Android a white strip as high as the status bar stands above it.
 */
import { memo, type ReactElement } from 'react';
import { View } from 'react-native';
import { isANDROID } from '#/shell/platform';
import { getStatusBarHeight } from '#/shell/utils';
import { baseStyles } from './cStyles';

interface Props {
  /** The page doesn't reach below the status bar. */
  noStatusBarArea?: boolean;
  children: ReactElement;
}

export const KivSafeAreaView = memo(function KivSafeAreaView({ noStatusBarArea = false, children }: Props) {
  // Without the flag the child is returned bare, so toggling the flag changes the tree and mounts
  // the child anew.
  if (!noStatusBarArea) return children;
  return (
    <View style={baseStyles.flex1}>
      {isANDROID && <View style={[baseStyles.bgColorWhite, { height: getStatusBarHeight() }]} />}
      {children}
    </View>
  );
});
