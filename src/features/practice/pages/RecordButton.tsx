/*
 * Draws the round button that starts and ends filming: a circle before, a square while it films
 * and a spinner in between. It keeps no state, so its look and its spoken label change only when
 * the props do.
 */
import { View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaLoadingView } from '#/kit/VexaLoadingView';

interface Props {
  isRecording: boolean;
  /** Between two states it shows that something happens. */
  isBusy: boolean;
  /**
   * Separate from `isBusy`, since a button can be blocked without anything going on. Then its
   * shape stays and is drawn at half opacity, whereas the spinner isn't dimmed.
   */
  disabled: boolean;
  onPress: () => void;
}

export function RecordButton({ isRecording, isBusy, disabled, onPress }: Props) {
  const s = useStyles();
  return (
    <KivTouchableOpacity
      aria-label={isRecording ? t('practiceStopRecording') : t('practiceStartRecording')}
      aria-busy={isBusy}
      disabled={disabled}
      timeOut={500}
      style={s.ring}
      onPress={onPress}
    >
      {isBusy ? (
        <VexaLoadingView color="white" size="large" />
      ) : (
        <View style={[isRecording ? s.square : s.circle, disabled && s.faint]} />
      )}
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  ring: {
    width: 70,
    height: 70,
    borderRadius: 35,
    borderWidth: 3,
    borderColor: 'white',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  circle: { width: 52, height: 52, borderRadius: 26, backgroundColor: c.action },
  square: { width: 28, height: 28, borderRadius: 4, backgroundColor: c.action },
  faint: { opacity: 0.5 },
}));
