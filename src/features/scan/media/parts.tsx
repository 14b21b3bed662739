/*
 * Draws the controls and texts that lie over the camera picture. The parts keep no state of their
 * own: texts, flags and handlers come in as props, and the look comes from the shared capture
 * styles.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { useCaptureStyles } from './styles';

export function CaptureTopBar({ onClose }: { onClose: () => void }) {
  const s = useCaptureStyles();
  // The capture screen makes the status bar translucent and draws beneath it, so the bar has to
  // keep its button clear of that height itself. With "box-none" touches beside the button reach
  // what lies below.
  const paddingTop = useSelect((state) => state.commonModelStyles.statusBarHeight);
  return (
    <View pointerEvents="box-none" style={[s.topBar, { paddingTop }]}>
      <KivTouchableOpacity aria-label={t('close')} style={s.close} onPress={onClose}>
        <Text style={s.closeSign}>✕</Text>
      </KivTouchableOpacity>
    </View>
  );
}

interface RecordButtonProps {
  label: string;
  isRecording: boolean;
  disabled: boolean;
  onPress: () => void;
}

export function RecordButton({ label, isRecording, disabled, onPress }: RecordButtonProps) {
  const s = useCaptureStyles();
  // Only the shape inside the ring tells a sighted user that a recording runs; `label` says it to
  // screen readers.
  return (
    <KivTouchableOpacity aria-label={label} disabled={disabled} style={[s.ring, disabled && s.off]} onPress={onPress}>
      <View style={isRecording ? s.square : s.disc} />
    </KivTouchableOpacity>
  );
}

export function CaptureWatermarkOverlay({ visible, lines }: { visible?: boolean; lines?: readonly string[] }) {
  const s = useCaptureStyles();
  // Without lines nothing is drawn, not even an empty box.
  if (!visible || !lines?.length) return null;
  return (
    <View pointerEvents="none" style={s.watermark}>
      {lines.map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two lines may be the same
        <Text key={index} style={s.watermarkLine}>
          {line}
        </Text>
      ))}
    </View>
  );
}

interface PillProps {
  text: string;
  isMain?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * `s.off` comes last in the list, so its values win over those of `s.use` on a pill that is both
 * main and disabled.
 */
export function Pill({ text, isMain, disabled, onPress }: PillProps) {
  const s = useCaptureStyles();
  return (
    <KivTouchableOpacity disabled={disabled} style={[s.pill, isMain && s.use, disabled && s.off]} onPress={onPress}>
      <Text style={s.pillText}>{text}</Text>
    </KivTouchableOpacity>
  );
}
