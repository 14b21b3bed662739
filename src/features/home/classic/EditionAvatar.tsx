/*
 * Shows the icon of the current edition in a circle, or a drawn shop on a pale ground while the
 * store has no address for one.
 */
import Store from 'lucide-react-native/icons/store';
import { View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { VexaImage } from '#/kit/VexaImage';
import { useSelect } from '#/shell/store';

/** The picture of the edition that the staff member works in. */
export function EditionAvatar() {
  const s = useStyles();
  const uri = useSelect((state) => state.IdentityConfirm.currIdentityInfo?.appEntryIcon);
  if (uri) return <VexaImage source={{ uri }} placeholder={Store} style={s.round} />;
  return (
    <View style={[s.round, s.drawn]}>
      <Picture source={Store} size={20} color="#262626" />
    </View>
  );
}

/**
 * Both forms share the size of 40, so the head doesn't move when the icon arrives; overflow cuts
 * the image to the circle.
 */
const useStyles = makeStyles(() => ({
  round: { width: 40, height: 40, borderRadius: 20, overflow: 'hidden' },
  drawn: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#DDE5DF' },
}));
