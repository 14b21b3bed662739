/*
 * Draws the coloured grounds and the two sample card sides for the pay-out identity. Both families
 * take their height from the surrounding box, which therefore needs one. A ground is stretched to
 * fill that box, while a sample card keeps its proportions. All colours are fixed and ignore the
 * theme.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import type { DrawingProps } from './Picture';

/** A card across the page, `size` wide, with room for white words. */
const Ground = ({ size = '100%', fill }: DrawingProps & { fill: string }) => (
  <Svg width={size} height="100%" viewBox="0 0 390 144" preserveAspectRatio="none">
    <Rect x={12} y={12} width={366} height={132} rx={8} fill={fill} />
  </Svg>
);

/**
 * The ground leaves 12 units free at the left, top and right (12 + 366 = 378 of 390) but reaches
 * the lower edge (12 + 132 = 144).
 */
export const OrangeGround = (props: DrawingProps) => <Ground {...props} fill="#B34700" />;
export const BlueGround = (props: DrawingProps) => <Ground {...props} fill="#3A53D0" />;
export const GreyGround = (props: DrawingProps) => <Ground {...props} fill="#666666" />;

/** One side of a sample identity card, `size` wide. */
const SampleCard = ({ size = 160, children }: DrawingProps & { children: ReactNode }) => (
  <Svg width={size} height="100%" viewBox="0 0 160 108">
    <Rect x={12} y={12} width={136} height={84} rx={6} fill="#F4F7FA" />
    {children}
  </Svg>
);

/**
 * The portrait is painted over its frame; the shoulders end at 70, exactly where the frame does
 * (24 + 46).
 */
export const CardFront = (props: DrawingProps) => (
  <SampleCard {...props}>
    <Path d="M22 27h16M22 41h26M22 53h38M22 65h44M22 81h58" stroke="#A3B6C7" strokeWidth={3.5} strokeLinecap="round" />
    <Rect x={98} y={24} width={38} height={46} rx={2} fill="#C3D1DE" />
    <G fill="#4A5866">
      <Circle cx={117} cy={40} r={7.5} />
      <Path d="M104 70v-5a13 13 0 0 1 26 0v5z" />
    </G>
  </SampleCard>
);

/**
 * The star takes the card's own colour, so it looks cut out of the round emblem.
 */
export const CardBack = (props: DrawingProps) => (
  <SampleCard {...props}>
    <Circle cx={36} cy={38} r={13} fill="#DDA597" />
    <Path
      d="M36 30L38.4 35.7L44.6 36.2L39.9 40.3L41.3 46.3L36 43L30.7 46.3L32.1 40.3L27.4 36.2L33.6 35.7z"
      fill="#F4F7FA"
    />
    <Path
      d="M62 32h66M62 46h48M22 74h36M68 74h54M22 85h36M68 85h38"
      stroke="#A3B6C7"
      strokeWidth={3.5}
      strokeLinecap="round"
    />
  </SampleCard>
);
