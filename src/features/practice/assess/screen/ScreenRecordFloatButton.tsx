/*
 * Draws the floating button that can be dragged about and that starts and stops a screen
 * recording. Position and side come from useDragging, the phase, the seconds and the action from
 * useScreenRecording; the component only turns them into a look. A press goes to the same function
 * in every phase, while the label and the mark change with it. The small cross, shown only in the
 * idle phase, asks whether to give the task up.
 */
import { Animated, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { closeIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { useColors } from '#/components/styles';
import { formatElapsed } from '#/features/scan/media/contract';
import { t } from '#/i18n/i18n';
import { VexaLoadingView } from '#/kit/VexaLoadingView';
import { askToGiveUp } from './giveUp';
import { size } from './restingPlace';
import { useDragging } from './useDragging';
import { useScreenRecording } from './useScreenRecording';

/** Starts and ends the recording of the screen, whatever page is open. */
export function ScreenRecordFloatButton() {
  const { mark } = useColors();
  // While isDragged is true the row takes no touches, so letting go after a drag does not press
  // the button underneath. isRight chooses which corners are round.
  const { panHandlers, isRight, isDragged, style } = useDragging();
  // During the starting phase a spinner replaces the mark and the main button is disabled, so an
  // impatient second tap does not call press again.
  const { phase, seconds, press } = useScreenRecording();
  // Decides the label, the shape of the mark, and whether the elapsed time stands in place of the
  // text.
  const isRecording = phase === 'recording';
  return (
    <Animated.View {...panHandlers} style={[styles.button, held, isRight ? styles.right : styles.left, style]}>
      <View pointerEvents={isDragged ? 'none' : 'auto'} style={styles.row}>
        <KivTouchableOpacity
          aria-label={t(isRecording ? 'screenRecordStop' : 'startRecord')}
          aria-busy={phase === 'starting'}
          disabled={phase === 'starting'}
          timeOut={500}
          style={styles.main}
          onPress={() => void press()}
        >
          {phase === 'starting' ? (
            <VexaLoadingView color="white" />
          ) : (
            <View style={[styles.dot, { backgroundColor: mark }, isRecording && styles.square]} />
          )}
          <Text numberOfLines={1} style={styles.label}>
            {isRecording ? formatElapsed(seconds) : t('startRecord')}
          </Text>
        </KivTouchableOpacity>
        {phase === 'idle' && (
          <KivTouchableOpacity
            aria-label={t('screenRecordGiveUp')}
            isNeedTimeOut={false}
            style={styles.close}
            onPress={askToGiveUp}
          >
            <Picture source={closeIcon} size={14} color="rgba(255, 255, 255, 0.7)" />
          </KivTouchableOpacity>
        )}
      </View>
    </Animated.View>
  );
}

/** A browser would scroll, or mark the page. */
const held = { touchAction: 'none', userSelect: 'none' } as ViewStyle;

/**
 * The button lies at the top left corner, and the style from useDragging, applied last, takes it
 * from there. The names right and left mean the edge it rests on, so the corners on the opposite
 * side are the round ones. A dot of 10 with radius 5 is a circle; radius 2 makes it the square of
 * a running recording.
 */
const styles = StyleSheet.create({
  button: {
    ...size,
    position: 'absolute',
    top: 0,
    left: 0,
    backgroundColor: '#302E2E',
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.16)',
  },
  row: { flex: 1, flexDirection: 'row' },
  right: { borderTopLeftRadius: 24, borderBottomLeftRadius: 24 },
  left: { borderTopRightRadius: 24, borderBottomRightRadius: 24 },
  main: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, paddingLeft: 10 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  square: { borderRadius: 2 },
  label: { fontSize: 14, lineHeight: 20, fontWeight: '500', fontVariant: ['tabular-nums'], color: 'white' },
  close: { width: 36, alignItems: 'center', justifyContent: 'center' },
});
