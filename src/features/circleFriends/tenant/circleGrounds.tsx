/*
 * Draws the coloured grounds behind the invitation, sharing, achievements and contact pages as
 * vector pictures. One drawing serves them all: the exported components differ only in colour,
 * height and whether the discs are left out. It fills its box without distortion, and whatever
 * does not fit is cut off at the left or at the bottom.
 */
import Svg, { Circle, G, Rect } from 'react-native-svg';
import type { DrawingProps } from '#/components/images/Picture';

interface GroundProps extends DrawingProps {
  /**
   * Covers the whole drawing; rings and discs lie on it in see-through white, so they suit either
   * colour.
   */
  fill: string;
  /** Height at a width of 390. */
  height: number;
  /** Figures stand on it, which discs would disturb. */
  isCalm?: boolean;
}

/** People around one another, pale on a calm ground. `size` wide and as high as the box it lies in. */
const Ground = ({ size = '100%', fill, height, isCalm }: GroundProps) => (
  <Svg width={size} height="100%" viewBox={`0 0 390 ${height}`} preserveAspectRatio="xMaxYMin slice">
    <Rect width={390} height={height} fill={fill} />
    <G fill="none" stroke="#FFFFFF" strokeOpacity={0.14} strokeWidth={1.5}>
      <Circle cx={318} cy={58} r={34} />
      <Circle cx={318} cy={58} r={72} />
      <Circle cx={318} cy={58} r={116} />
    </G>
    {!isCalm && (
      <G fill="#FFFFFF" fillOpacity={0.22}>
        <Circle cx={318} cy={58} r={12} />
        <Circle cx={288} cy={42} r={6} />
        <Circle cx={352} cy={122} r={8} />
        <Circle cx={250} cy={82} r={7} />
        <Circle cx={214} cy={107} r={5} />
      </G>
    )}
  </Svg>
);

const red = '#B8321F';
const ink = '#3A3A48';

/**
 * `fill` and `height` come after the spread props here and below, so a caller cannot change them
 * by accident.
 */
export const InvitedGround = (props: DrawingProps) => <Ground {...props} fill={red} height={600} />;
export const ShareGround = (props: DrawingProps) => <Ground {...props} fill={red} height={600} />;
export const ShareGroundTovrin = (props: DrawingProps) => <Ground {...props} fill={ink} height={600} />;
/**
 * In a box of 390 by 242 the drawing doubles to 780 by 242 and loses its left half; the rings at
 * the right stay.
 */
export const AchievementsGround = (props: DrawingProps) => <Ground {...props} fill={red} height={121} isCalm />;
export const AchievementsGroundTovrin = (props: DrawingProps) => <Ground {...props} fill={ink} height={121} isCalm />;
export const ContactGround = (props: DrawingProps) => <Ground {...props} fill={red} height={177} isCalm />;
export const ContactGroundTovrin = (props: DrawingProps) => <Ground {...props} fill={ink} height={177} isCalm />;
