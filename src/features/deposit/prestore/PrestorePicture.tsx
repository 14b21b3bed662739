/*
 * Draws a piggy bank on a tinted square, 72 wide with an icon of 40, or 56 with an icon of 28 when
 * small. It is hidden from screen readers, so the text beside it must say what it stands for.
 */
import PiggyBank from 'lucide-react-native/icons/piggy-bank';
import { View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';

/** Stands for every activity and what was paid under it. */
export function PrestorePicture({ isSmall }: { isSmall?: boolean }) {
  const s = useStyles();
  return (
    <View aria-hidden style={[s.ground, isSmall && s.small]}>
      <Picture source={PiggyBank} size={isSmall ? 28 : 40} color={useColors().attentionText} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  ground: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: c.attentionTint,
  },
  small: { width: 56, height: 56 },
}));
