import { Image, StyleSheet, View } from 'react-native';
import { useSelect } from '#/shell/store';
import { newHomeHeaderAvatarFemale, newHomeHeaderAvatarMale } from '../images/icons';
import { Picture } from './Picture';
import { px2dp } from './styles';

/** The staff member's picture; a drawn one while it loads or when there is none. */
export function Avatar({ size }: { size: number }) {
  const { icon, sex } = useSelect((state) => state.Common.userInfo);
  const side = px2dp(size);
  return (
    <View style={{ width: side, height: side, borderRadius: side / 2, overflow: 'hidden' }}>
      <Picture source={sex === 'FEMALE' ? newHomeHeaderAvatarFemale : newHomeHeaderAvatarMale} size={size} />
      {icon ? <Image source={{ uri: icon }} style={StyleSheet.absoluteFill} /> : null}
    </View>
  );
}
