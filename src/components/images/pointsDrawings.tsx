/*
 * Draws the pictures around staff points: cards with a star, rubber stamps, page grounds and the
 * glow of a scan line. Each family has one private component for the shapes, and the exports only
 * choose colours or a sign. Cards and stamps use fixed colours, whereas the grounds and the glow
 * read the theme and so change with it.
 */
import { useId } from 'react';
import Svg, { Circle, Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { useColors } from '../styles';
import type { DrawingProps } from './Picture';

interface PointsCardProps extends DrawingProps {
  /**
   * Pale fills the front card; middle fills the card behind it and the text lines; deep fills the
   * star and the corner badge.
   */
  tones: readonly [pale: string, middle: string, deep: string];
  /** What happens to the points: a plus or a minus in the corner. */
  sign?: string;
}

/**
 * The order of the shapes makes the depth: back card, front card, star, then the badge over the
 * corner. `sign` is path data centred on the badge at 60, 61, and without it the badge is left out
 * altogether.
 */
const PointsCard = ({ size = 80, tones: [pale, middle, deep], sign }: PointsCardProps) => (
  <Svg width={size} height={size} viewBox="0 0 80 80">
    <Rect x={20} y={14} width={52} height={38} rx={4} fill={middle} />
    <Rect x={8} y={24} width={54} height={40} rx={4} fill={pale} />
    <Path
      d="M27 34L29.4 39.7L35.6 40.2L30.9 44.3L32.3 50.3L27 47L21.7 50.3L23.1 44.3L18.4 40.2L24.6 39.7z"
      fill={deep}
    />
    <Path d="M42 39h12M42 47h8" stroke={middle} strokeWidth={3} strokeLinecap="round" />
    {sign && (
      <>
        <Circle cx={60} cy={61} r={12} fill={deep} />
        <Path d={sign} stroke="#FFFFFF" strokeWidth={3} strokeLinecap="round" />
      </>
    )}
  </Svg>
);

export const MyPoints = (props: DrawingProps) => <PointsCard {...props} tones={['#F0E2CB', '#D3B68C', '#9A6E2F']} />;
export const PointsIssue = (props: DrawingProps) => (
  <PointsCard {...props} tones={['#D5E6DC', '#94BCA5', '#3F7F60']} sign="M54 61h12M60 55v12" />
);
/**
 * The minus is the plus of `PointsIssue` without its upright stroke.
 */
export const PointsDeduction = (props: DrawingProps) => (
  <PointsCard {...props} tones={['#F3DDD7', '#DDA597', '#B9523F']} sign="M54 61h12" />
);

/** A rubber stamp; its word is written over it, turned like the stamp. */
const Stamp = ({ size = 64, color }: DrawingProps) => (
  <Svg width={size} height={size} viewBox="0 0 64 64">
    <G transform="rotate(-30 32 32)" stroke={color} fill="none" strokeLinejoin="round">
      <Circle cx={32} cy={32} r={30} strokeWidth={2} />
      <Path d="M9.1 22a25 25 0 0 1 45.8 0zM9.1 42a25 25 0 0 0 45.8 0z" strokeWidth={1} />
      <Path
        d="M32 10.5L33.1 13L35.8 13.3L33.7 15.1L34.4 17.7L32 16.3L29.6 17.7L30.3 15.1L28.2 13.3L30.9 13zM25 49h14"
        strokeWidth={1.5}
      />
    </G>
  </Svg>
);

/**
 * The colour is set after the caller's props, so a stamp keeps it whatever colour it is drawn
 * with.
 */
export const StampAppealing = (props: DrawingProps) => <Stamp {...props} color="#9EB5FF" />;
export const StampFailed = (props: DrawingProps) => <Stamp {...props} color="#FF816B" />;
export const StampSucceeded = (props: DrawingProps) => <Stamp {...props} color="#7FE577" />;

/** `size` wide and as high as the box it lies in. */
const Ground = ({ size = '100%', fill, color }: DrawingProps & { fill: string }) => (
  <Svg width={size} height="100%" viewBox="0 0 390 160" preserveAspectRatio="xMaxYMin slice">
    <Rect width={390} height={160} fill={fill} />
    <G fill={color} fillOpacity={0.03}>
      <Circle cx={340} cy={20} r={120} />
      <Circle cx={340} cy={20} r={70} />
    </G>
  </Svg>
);

/**
 * The ground is scaled to cover its box and cropped at the left or the bottom, so the circles in
 * the upper right stay in view. In a box of 390 by 320 it doubles to 780 wide and loses the left
 * 390. Each circle has an opacity of 0.03, so where the small one lies over the large one it comes
 * to about 0.06.
 */
export function IncentiveGround(props: DrawingProps) {
  const c = useColors();
  return <Ground {...props} fill={c.tint} color={c.deep} />;
}

export function DeductGround(props: DrawingProps) {
  const c = useColors();
  return <Ground {...props} fill={c.field} color={c.text} />;
}

/** The light that a scan line drags behind it to the left, as high as the box it moves through. */
export const ScanGlow = ({ size = 16 }: DrawingProps) => {
  const { mark } = useColors();
  // Every glow gets a gradient id of its own, so several on one page do not refer to each other's.
  const id = useId();
  // The light rises from clear at the left to 0.6 at the right, next to the line. It is stretched
  // without keeping proportions, so it fills any height.
  return (
    <Svg width={size} height="100%" viewBox="0 0 16 16" preserveAspectRatio="none">
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="0">
          <Stop offset="0" stopColor={mark} stopOpacity={0} />
          <Stop offset="1" stopColor={mark} stopOpacity={0.6} />
        </LinearGradient>
      </Defs>
      <Rect width={16} height={16} fill={`url(#${id})`} />
    </Svg>
  );
};
