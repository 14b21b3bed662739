/*
 * Shows a masked phone number with an eye beside it that swaps it for the full one and back. The
 * full number is asked for at the first press only and then kept in the component's state, so
 * later presses just switch between the two.
 */
import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { getRealPhone } from '#/features/customer/auth/getRealPhone';
import { t } from '#/i18n/i18n';
import { useAlone } from '#/shell/useAlone';

interface Props {
  /**
   * Without it the component draws nothing at all, even if there is an encrypted number.
   */
  masked?: string;
  /** Gives the plain number; without it there is nothing to show. */
  encrypted?: string;
}

/** A phone number that shows in full for as long as somebody wants to read it. */
export function HiddenPhone({ masked, encrypted }: Props) {
  const s = useStyles();
  const { text2 } = useColors();
  const [isShown, setShown] = useState(false);
  const [real, setReal] = useState('');
  const alone = useAlone();

  async function toggle(): Promise<void> {
    // Hiding needs no request, and neither does showing a number that is already here.
    if (isShown || real || !encrypted) return setShown(!isShown);
    const phone = await getRealPhone(encrypted);
    // Without a number the masked one stays, and as nothing was kept, the next press asks again.
    if (!phone) return;
    // The number is set before it is shown, so that isShown is never true while real is still
    // empty.
    setReal(phone);
    setShown(true);
  }
  // This has to stay below the hooks, which React wants called in the same order at every
  // rendering.
  if (!masked) return null;
  return (
    <View style={s.row}>
      <Text selectable style={s.number}>
        {isShown ? real : masked}
      </Text>
      {encrypted && (
        <KivTouchableOpacity
          aria-label={t(isShown ? 'rapidHidePhone' : 'rapidShowPhone')}
          hitSlop={12}
          isNeedTimeOut={false}
          onPress={() => void alone(toggle)}
        >
          <Picture source={isShown ? EyeOff : Eye} size={20} color={text2} />
        </KivTouchableOpacity>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  number: { fontSize: 14, lineHeight: 20, fontVariant: ['tabular-nums'], color: c.text },
}));
