/*
 * Draws attachments as 64 by 64 pictures in a sideways row. Without onPress they are plain views;
 * with it each is a button that reports its address and place. The caller owns the marked place,
 * and a frame is laid over that picture.
 */
import { ScrollView, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import { VexaImage } from '#/kit/VexaImage';
import type { Attachment } from '../pointsRecords';

interface Props {
  /** What they are of. */
  label: string;
  /**
   * Null or undefined gives an empty row, not an error.
   */
  pictures?: readonly Attachment[] | null;
  /**
   * Called only for a picture with an address: fileUrl first, ossUrl if that is empty. With
   * neither, a press does nothing.
   */
  onPress?: (uri: string, index: number) => void;
  /** The place of the one with a frame. */
  marked?: number;
}

/** Small pictures in a row that scrolls sideways. */
export function Thumbnails({ label, pictures, onPress, marked }: Props) {
  const s = useStyles();
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={s.row}>
      {pictures?.map(({ fileId, fileUrl, ossUrl }, index) => {
        const uri = fileUrl || ossUrl;
        const picture = <VexaImage source={{ uri }} resizeMode="cover" style={s.picture} />;
        const key = fileId ?? index;
        if (!onPress) return <View key={key}>{picture}</View>;
        return (
          <KivTouchableOpacity
            key={key}
            aria-label={`${label} ${index + 1}`}
            aria-pressed={marked === undefined ? undefined : marked === index}
            isNeedTimeOut={false}
            onPress={() => uri && onPress(uri, index)}
          >
            {picture}
            {marked === index && <View style={[s.frame, s.picture]} />}
          </KivTouchableOpacity>
        );
      })}
    </ScrollView>
  );
}

/**
 * The frame shares the picture's size and lies on top of it, so marking a picture doesn't shift
 * the row.
 */
const useStyles = makeStyles(() => ({
  row: { gap: 8 },
  picture: { width: 64, height: 64, borderRadius: 4 },
  frame: { position: 'absolute', borderWidth: 2, borderColor: 'rgb(40, 204, 40)' },
}));
