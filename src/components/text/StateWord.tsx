/*
 * Draws an icon and a word in one colour, which is passed as a key of the palette and looked up in
 * the current theme, so that both follow a change of theme.
 */
import { Text, View } from 'react-native';
import type { Colors } from '../colors';
import { Picture, type PictureSource } from '../images/Picture';
import { makeStyles, useColors } from '../styles';

interface Props {
  icon: PictureSource;
  color: keyof Colors;
  text: string;
}

/** How a record stands, at the top right of its card. */
export function StateWord({ icon, color, text }: Props) {
  // `fontTitle14` brings a text colour of its own; the state's colour has to come after it in the
  // array to win.
  const s = useStyles();
  const colors = useColors();
  return (
    <View style={s.state}>
      <Picture source={icon} size={14} color={colors[color]} />
      <Text style={[s.fontTitle14, s.fontMedium, { color: colors[color] }]}>{text}</Text>
    </View>
  );
}

const useStyles = makeStyles(() => ({ state: { flexDirection: 'row', alignItems: 'center', gap: 4 } }));
