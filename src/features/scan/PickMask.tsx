/*
 * Lays one round button over each code that the camera saw and reports the one that is pressed.
 * The parent sets the choice and takes it away again; nothing is remembered here. Positions come
 * from handlePositionStyle, which gets each code's frame and the placement that was worked out
 * when the codes were taken.
 */
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import type { DetectedCode } from '#/host/KivCamera';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { handlePositionStyle, type Placement } from './pickPlaces';
import { MULTI_BTN_SIZE } from './scanPage';

export interface Choice {
  /**
   * Values must differ, since each serves as the key of its button.
   */
  codes: readonly DetectedCode[];
  /**
   * Shared by all the codes, as they come from one report and thus one picture.
   */
  placement: Placement;
}

interface Props extends Choice {
  mantleColor: string;
  onPick: (code: DetectedCode) => void;
  onCancel: () => void;
}

/** Lets the user choose among the codes in view, each where the picture shows it. */
export function PickMask({ codes, placement, mantleColor, onPick, onCancel }: Props) {
  const s = useStyles();
  const colors = useColors();
  // The cancel button starts below the status bar, because this mask covers the full height of its
  // parent.
  const top = useSelect((state) => state.commonModelStyles.statusBarHeight);
  // A code may hold a long text, so a screen reader is given its first 60 characters at most: of
  // 300, the last 240 aren't read out. The hitSlop of 4 widens the touch area by 4 on each side,
  // without moving the button off its code.
  return (
    <View style={[s.commonMaskWrapper, { backgroundColor: mantleColor }]}>
      <Text style={[s.prompt, s.bottom142]}>{t('selectCodeToOpen')}</Text>
      {codes.map((code) => (
        <KivTouchableOpacity
          key={code.value}
          aria-label={code.value?.slice(0, 60)}
          hitSlop={4}
          style={[button, handlePositionStyle(code.frame, placement)]}
          onPress={() => onPick(code)}
        >
          <Picture source={ArrowRight} color={colors.mark} />
        </KivTouchableOpacity>
      ))}
      <KivTouchableOpacity style={[s.cancel, { top }]} onPress={onCancel}>
        <Text style={s.fontWhite18}>{t('cancel')}</Text>
      </KivTouchableOpacity>
    </View>
  );
}

/** Not scaled: its place is told in the screen's own measures. */
const button = {
  width: MULTI_BTN_SIZE,
  height: MULTI_BTN_SIZE,
  borderRadius: MULTI_BTN_SIZE / 2,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: '#FFFFFF',
} as const;

/**
 * The wrapper fills its parent and is absolute, so it lies over the camera without pushing other
 * views about.
 */
const useStyles = makeStyles((c) => ({
  commonMaskWrapper: { position: 'absolute', width: '100%', height: '100%' },
  prompt: {
    position: 'absolute',
    left: 0,
    right: 0,
    textAlign: 'center',
    fontSize: 16,
    lineHeight: 24,
    color: c.onAction,
  },
  bottom142: { bottom: 142 },
  cancel: { position: 'absolute', left: 0, height: 44, paddingHorizontal: 16, justifyContent: 'center' },
}));
