/*
 * Draws a round ground with a person icon half as wide, so size 40 holds an icon of 20.
 */
import UserRound from 'lucide-react-native/icons/user-round';
import { View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, px2dp, useColors } from '#/components/styles';

/** Stands for a person who has no picture. */
export function FriendPicture({ size = 40 }: { size?: number }) {
  const s = useStyles();
  // Scaled once and used for width, height and radius, because half of the very same side makes
  // the square a circle.
  const side = px2dp(size);
  return (
    <View style={[s.ground, { width: side, height: side, borderRadius: side / 2 }]}>
      <Picture source={UserRound} size={size / 2} color={useColors().text2} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  ground: { alignItems: 'center', justifyContent: 'center', backgroundColor: c.field },
}));
