/*
 * Draws small filled triangles from path data on a square of 24 units. The outline has the fill's
 * colour and round joins, which softens the corners and adds one unit all round.
 */
import Svg, { Path } from 'react-native-svg';
import type { DrawingProps } from './Picture';

function Triangle({ size = 24, color, d }: DrawingProps & { d: string }) {
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 24 24">
      <Path d={d} fill={color} stroke={color} strokeWidth={2} strokeLinejoin="round" />
    </Svg>
  );
}

export const TriangleDown = (props: DrawingProps) => <Triangle {...props} d="M4 8h16l-8 9z" />;
export const TriangleLeft = (props: DrawingProps) => <Triangle {...props} d="M16 4v16l-9-8z" />;
export const TriangleRight = (props: DrawingProps) => <Triangle {...props} d="M8 4v16l9-8z" />;
