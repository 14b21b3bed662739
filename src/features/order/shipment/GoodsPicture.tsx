/*
 * Draws one product as a square tile of 72 points, with its picture fitted whole inside 64 points,
 * which leaves 4 on each side. A missing or empty uri gives the drawing at the full 72 instead.
 */
import { Image, View } from 'react-native';
import { Picture } from '#/components/common/Picture';
import { makeStyles } from '#/components/common/styles';
import { no_product_img } from '#/components/images/icons';

/** Goods on their ground; a drawing stands in for what has no picture. */
export function GoodsPicture({ uri }: { uri?: string }) {
  const s = useStyles();
  return (
    <View style={s.ground}>
      {uri ? (
        <Image source={{ uri }} resizeMode="contain" style={s.picture} />
      ) : (
        <Picture source={no_product_img} size={72} />
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  ground: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 4,
    backgroundColor: c.field,
  },
  picture: { width: 64, height: 64 },
}));
