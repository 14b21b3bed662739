import { Image, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import type { PointsRecord } from '../pointsRecords';

/** The picture of the card that was granted. */
export const cardPictureOf = ({ detailAttachments }: PointsRecord): string | undefined =>
  detailAttachments?.[0]?.fileUrl || undefined;

interface Props {
  uri?: string;
  /** What it shows. */
  label?: string;
  onPress?: (uri: string) => void;
}

/** A card in a list; a grey square where its picture is missing. */
export function CardPicture({ uri, label, onPress }: Props) {
  const s = useStyles();
  if (!uri) return <View pointerEvents="none" style={[s.img60, s.missing]} />;
  const picture = <Image source={{ uri }} resizeMode="contain" style={s.img60} />;
  if (!onPress) return <View pointerEvents="none">{picture}</View>;
  return (
    <KivTouchableOpacity role="button" aria-label={label} onPress={() => onPress(uri)}>
      {picture}
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  missing: { borderRadius: 4, backgroundColor: c.field },
}));
