import type { StyleProp, ViewStyle } from 'react-native';
import { Text } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { GradientGround } from '#/components/page/GradientGround';
import { makeStyles } from '#/components/styles';
import { VexaLoadingView } from '#/kit/VexaLoadingView';

/** In ms: a second tap means the same press. */
const SAME_PRESS = 500;

interface Props {
  title: string;
  disabled?: boolean;
  /** Shows that its work is under way; it takes no press meanwhile. */
  isBusy?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

/** The next step of whatever the AI takes part in. */
export function GradientButton({ title, disabled, isBusy, style, onPress }: Props) {
  const s = useStyles();
  return (
    <KivTouchableOpacity
      aria-label={title}
      aria-busy={isBusy}
      disabled={disabled || isBusy}
      timeOut={SAME_PRESS}
      style={[s.button, style]}
      onPress={() => onPress?.()}
    >
      <GradientGround colors={['#4965f2', '#ff00d9']} to="corner" />
      {isBusy ? <VexaLoadingView color="white" /> : <Text style={[s.title, disabled && s.faint]}>{title}</Text>}
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles(() => ({
  button: { height: 40, borderRadius: 4, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: 'white' },
  faint: { opacity: 0.6 },
}));
