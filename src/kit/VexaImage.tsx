import ImageIcon from 'lucide-react-native/icons/image';
import { type ComponentType, useState } from 'react';
import {
  Image,
  type ImageProps,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { BG_DARK_3 } from './palette';
import { useColorTheme } from './theme';

/** A picture that the script carries: an icon or another drawing, or an image file. */
export type LocalPicture = ComponentType<{ size?: number; color?: string }> | ImageSourcePropType;

interface VexaImageProps extends Omit<ImageProps, 'source'> {
  source?: LocalPicture;
  /** Stands in until a picture from the network is there, and when it can't be had; null for nothing. */
  placeholder?: LocalPicture | null;
}

const isDrawing = (picture: LocalPicture) =>
  typeof picture === 'function' || (typeof picture === 'object' && '$$typeof' in picture);

const remoteUri = (picture: LocalPicture): string | undefined =>
  typeof picture === 'object' && 'uri' in picture && !('width' in picture) ? (picture.uri ?? '') : undefined;

interface LocalProps {
  picture: LocalPicture;
  /** Draws it small in the middle, as a sign for another picture. */
  isSign?: boolean;
  style: StyleProp<ImageStyle>;
}

function Local({ picture, isSign = false, style }: LocalProps) {
  const { width, height } = StyleSheet.flatten(style) ?? {};
  if (!isDrawing(picture)) return <Image source={picture as ImageSourcePropType} resizeMode="contain" style={style} />;
  const Drawing = picture as Exclude<LocalPicture, ImageSourcePropType>;
  const sides = [width, height].filter((side) => typeof side === 'number');
  const room = sides.length > 0 ? Math.min(...sides) : 64;
  return (
    <View aria-hidden style={[style as StyleProp<ViewStyle>, styles.middle]}>
      <Drawing size={isSign ? Math.min(room, 64) * 0.4 : room} color="#8C8C8C" />
    </View>
  );
}

/** A picture from the network with its stand-in, or one that the application carries. */
export function VexaImage({ source, placeholder = ImageIcon, style, onLoad, ...rest }: VexaImageProps) {
  const dark = useColorTheme() === 'dark';
  const [loadedUri, setLoadedUri] = useState<string>();
  const uri = source ? remoteUri(source) : '';
  if (source && uri === undefined) {
    if (isDrawing(source)) return <Local picture={source} style={style} />;
    return <Image {...rest} onLoad={onLoad} source={source as ImageSourcePropType} style={style} />;
  }
  const waits = placeholder !== null && (!uri || loadedUri !== uri);
  return (
    <View style={[styles.frame, waits && (dark ? styles.groundDark : styles.ground), style as StyleProp<ViewStyle>]}>
      {waits && (
        <View style={[StyleSheet.absoluteFill, styles.middle]}>
          <Local picture={placeholder} isSign style={style} />
        </View>
      )}
      {uri ? (
        <Image
          {...rest}
          source={{ uri }}
          style={StyleSheet.absoluteFill}
          onLoad={(event) => {
            setLoadedUri(uri);
            onLoad?.(event);
          }}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  ground: { backgroundColor: '#F5F5F5' },
  groundDark: { backgroundColor: BG_DARK_3 },
  middle: { alignItems: 'center', justifyContent: 'center' },
});
