import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AvatarFemale, AvatarMale, AvatarPlain } from '#/components/images/avatars';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { SexEnum } from '../followUpRecords';

function pictureOf(sex?: string): PictureSource {
  if (sex === SexEnum.female) return AvatarFemale;
  return sex === SexEnum.male ? AvatarMale : AvatarPlain;
}

interface Props {
  sex?: string;
  size?: number;
  /** Of the box around the picture. */
  style?: StyleProp<ViewStyle>;
}

/** A customer's drawn picture. */
export function Avatar({ sex, size = 44, style }: Props) {
  const s = useStyles();
  return (
    <View style={[s.round, style]}>
      <Picture source={pictureOf(sex)} size={size} />
    </View>
  );
}

const useStyles = makeStyles(() => ({ round: { borderRadius: 48, overflow: 'hidden' } }));
