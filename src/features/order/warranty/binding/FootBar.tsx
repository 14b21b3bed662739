/*
 * Draws a bar with one main button and, if given, the caller's content to its left. The two
 * layouts differ only in the style of the button.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { makeStyles } from '#/components/styles';
import { useSelect } from '#/shell/store';

interface Props {
  title: string;
  disabled: boolean;
  onPress: () => void;
  /** Stands beside the button; without it the button takes the whole width. */
  children?: ReactNode;
}

export function FootBar({ title, disabled, onPress, children }: Props) {
  const s = useStyles();
  // Added as padding on the outer view, outside the fixed height of the content: with an inset of
  // 34 the row keeps its 64 and the bar grows by 34.
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  return (
    <View style={[s.bar, { paddingBottom: bottomBarHeight }]}>
      <View style={s.content}>
        {children}
        <KivButton
          kind="main"
          title={title}
          disabled={disabled}
          style={!children && s.alone}
          contentContainerStyle={s.button}
          onPress={onPress}
        />
      </View>
    </View>
  );
}

/**
 * With children, space-between pushes them and the button to opposite ends. Alone, the button
 * stretches up to 536 and the auto margins centre it on wider screens.
 */
const useStyles = makeStyles((c) => ({
  bar: { borderTopWidth: 1, borderTopColor: c.line, backgroundColor: c.card },
  content: {
    width: '100%',
    maxWidth: 1200,
    height: 64,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 12,
  },
  alone: { flex: 1, maxWidth: 536, marginHorizontal: 'auto' },
  button: { height: 48, minWidth: 120 },
}));
