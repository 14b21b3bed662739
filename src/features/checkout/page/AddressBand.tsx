/*
 * Shows an address as a band with a pin in front, which can be pressed only when the caller passes
 * `onPress`. The texts come from the caller as children.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import MapPin from 'lucide-react-native/icons/map-pin';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';

interface Props {
  /** What a screen reader calls it. */
  label: string;
  /** Without it the address can't be changed. */
  onPress?: () => void;
  children: ReactNode;
}

/** The place of an address on a settlement, at the top of all. */
export function AddressBand({ label, onPress, children }: Props) {
  const s = useStyles();
  const colors = useColors();
  // Shared by both forms below so that they look alike, apart from the arrow that hints at a
  // press.
  const content = (
    <>
      <Picture source={MapPin} size={20} />
      <View style={s.texts}>{children}</View>
      {onPress && <Picture source={ChevronRight} size={16} color={colors.text3} />}
    </>
  );
  // A plain view has no button role, so screen readers don't announce an action that isn't there.
  // `label` goes unused in this form.
  if (!onPress) return <View style={s.band}>{content}</View>;
  return (
    <KivTouchableOpacity role="button" aria-label={label} timeOut={500} style={s.band} onPress={onPress}>
      {content}
    </KivTouchableOpacity>
  );
}

/**
 * `flex: 1` gives the texts all the width that is left, which keeps the arrow at the edge. The
 * band grows beyond its minimum height for long addresses.
 */
const useStyles = makeStyles((c) => ({
  band: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    marginBottom: 12,
    backgroundColor: c.card,
  },
  texts: { flex: 1, gap: 4 },
}));
