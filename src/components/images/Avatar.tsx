import { Image, StyleSheet, View } from 'react-native';
import { useSelect } from '#/shell/store';
import { px2dp } from '../styles';
import { newHomeHeaderAvatarFemale, newHomeHeaderAvatarMale } from './icons';
import { Picture } from './Picture';

/** The staff member's own picture. */
export function Avatar({ size }: { size: number }) {
  const { icon, sex } = useSelect((state) => state.Common.userInfo);
  return <StaffPicture icon={icon} sex={sex} size={size} />;
}

interface StaffPictureProps {
  /** Its address. */
  icon?: string;
  sex?: 'MALE' | 'FEMALE';
  size: number;
}

/** The picture of somebody on the staff; a drawn one while it loads or when there is none. */
export function StaffPicture({ icon, sex, size }: StaffPictureProps) {
  const side = px2dp(size);
  return (
    <View style={{ width: side, height: side, borderRadius: side / 2, overflow: 'hidden' }}>
      <Picture source={sex === 'FEMALE' ? newHomeHeaderAvatarFemale : newHomeHeaderAvatarMale} size={size} />
      {icon ? <Image source={{ uri: icon }} style={StyleSheet.absoluteFill} /> : null}
    </View>
  );
}
