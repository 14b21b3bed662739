/*
 * Shows a picture in a square of 72, with a drawing chosen by `isService` for when there is none.
 */
import Wrench from 'lucide-react-native/icons/wrench';
import { View } from 'react-native';
import { no_product_img } from '#/components/images/icons';
import { VexaImage } from '#/kit/VexaImage';
import { makeStyles } from '../styles';

/** What a record is about; without a picture of its own a drawn one. */
export function GoodsPicture({ uri, isService = false }: { uri?: string; isService?: boolean }) {
  const s = useStyles();
  // Always the placeholder, but the source itself just for goods without `uri`; a service without
  // one gets an object whose `uri` is undefined.
  const standIn = isService ? Wrench : no_product_img;
  return (
    <View style={s.ground}>
      <VexaImage source={uri || isService ? { uri } : standIn} placeholder={standIn} style={s.picture} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  ground: { width: 72, height: 72, borderRadius: 4, backgroundColor: c.field, overflow: 'hidden' },
  picture: { width: 72, height: 72 },
}));
