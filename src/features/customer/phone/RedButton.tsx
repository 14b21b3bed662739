/*
 * Draws a form's send button, which stays shut until the form is ready and while a press is being
 * worked on. The caller's promise tells when that work is over.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { makeStyles } from '#/components/styles';
import { useColorTheme } from '#/kit/theme';

interface Props {
  title: string;
  isReady: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * The promise must settle: the button is opened again from its `finally`, after success and
   * failure alike.
   */
  onPress: () => Promise<void>;
}

/** Sends a form. It takes the next press once the one before has come to its end. */
export function RedButton({ title, isReady, style, onPress }: Props) {
  const s = useStyles();
  const isDark = useColorTheme() === 'dark';
  return (
    <View style={style}>
      <KivButton
        isAsync
        title={title}
        disabled={!isReady}
        contentContainerStyle={[s.button, !isReady && (isDark ? s.notReadyInDark : s.notReady)]}
        textStyle={[s.fontWhite16, s.fontMedium]}
        onPress={(_, open) => void onPress().finally(open)}
      />
    </View>
  );
}

/**
 * The colours for a form that isn't ready come after `button` in the style list and so replace its
 * red.
 */
const useStyles = makeStyles((c) => ({
  button: { height: 44, borderRadius: 8, backgroundColor: '#F0250F' },
  notReady: { backgroundColor: '#FFCBBD' },
  notReadyInDark: { backgroundColor: c.off },
}));
