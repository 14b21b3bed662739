/*
 * Stacks two pictures in a round, clipped box: a drawn one below and, where the user has an icon,
 * the remote one covering it.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Picture } from '#/components/common/Picture';
import { px2dp } from '#/components/common/styles';
import { newHomeHeaderAvatarFemale, newHomeHeaderAvatarMale } from '#/components/images/icons';
import { useSelect } from '#/shell/store';

/** The staff member's picture; a drawn one while it loads or when there is none. */
export function Avatar({ size }: { size: number }) {
  // Anything but 'FEMALE', a missing value included, gets the male drawing.
  const { icon, sex } = useSelect((state) => state.Common.userInfo);
  const side = px2dp(size);
  return (
    <View style={{ width: side, height: side, borderRadius: side / 2, overflow: 'hidden' }}>
      <Picture source={sex === 'FEMALE' ? newHomeHeaderAvatarFemale : newHomeHeaderAvatarMale} size={size} />
      {icon ? <Image source={{ uri: icon }} style={StyleSheet.absoluteFill} /> : null}
    </View>
  );
}
