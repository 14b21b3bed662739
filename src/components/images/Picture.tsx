import type { ComponentType } from 'react';
import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { px2dp, useColors } from '../styles';

export interface DrawingProps {
  size?: number | string;
  color?: string;
  strokeWidth?: number | string;
}

/** A picture that the application carries: an icon or another drawing, or an image file. */
export type PictureSource = ComponentType<DrawingProps> | ImageSourcePropType;

const isDrawing = (source: PictureSource): source is ComponentType<DrawingProps> =>
  typeof source === 'function' || (typeof source === 'object' && '$$typeof' in source);

const strokeWidthOf = (size: number) => (size <= 16 ? 2 : size <= 24 ? 1.75 : 1.4);

interface Props {
  source: PictureSource;
  /** Design size of the square it fills. */
  size?: number;
  /** Colour of a line icon; the text colour by default. */
  color?: string;
  /** A width given here wins over `size`. */
  style?: StyleProp<ImageStyle>;
}

/** Draws any picture of the application. It carries no name: what it belongs to has one. */
export function Picture({ source, size = 24, color, style }: Props) {
  const colors = useColors();
  if (!isDrawing(source)) return <Image source={source} style={[{ width: px2dp(size), height: px2dp(size) }, style]} />;
  const { width } = StyleSheet.flatten(style) ?? {};
  const fixed = typeof width === 'number' || typeof width === 'string' ? width : undefined;
  const Drawing = source;
  return (
    <Drawing
      aria-hidden
      size={fixed ?? px2dp(size)}
      color={color ?? colors.text}
      strokeWidth={strokeWidthOf(typeof fixed === 'number' ? fixed : size)}
    />
  );
}
