/*
 * Draws round portraits on a square of 40 units. `Portrait` supplies the circular clip and the
 * backdrop, and each avatar hands it shapes as children, painted in order, so a later shape covers
 * an earlier one. The colours are fixed in the shapes and do not follow the theme.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, ClipPath, Defs, Ellipse, G, Path, Rect } from 'react-native-svg';
import type { DrawingProps } from './Picture';

/**
 * The backdrop is a full square; only the clip makes it round. `id` ties the group to its clip
 * path, so each avatar needs an id of its own.
 */
export function Portrait({ size = 40, id, children }: DrawingProps & { id: string; children: ReactNode }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 40 40">
      <Defs>
        <ClipPath id={id}>
          <Circle cx={20} cy={20} r={20} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${id})`}>
        <Rect width={40} height={40} fill="#E4DCD4" />
        {children}
      </G>
    </Svg>
  );
}

/**
 * The hair behind the head comes first and the fringe last: painted after the face, the back hair
 * would hide it.
 */
export const AvatarFemale = (props: DrawingProps) => (
  <Portrait {...props} id="avatarFemale">
    <Path d="M11 27V17a9 9 0 0 1 18 0v10z" fill="#33302F" />
    <Rect x={17.5} y={24} width={5} height={7} fill="#E3B799" />
    <Path d="M8 40a12 11 0 0 1 24 0z" fill="#5F6E70" />
    <Ellipse cx={20} cy={19.5} rx={5.5} ry={7} fill="#EEC6AB" />
    <Path d="M14 19c0-7 4-8 6-8s6 1 6 8c-3-1-5-3-6-5-1 2-3 4-6 5z" fill="#33302F" />
  </Portrait>
);

export const AvatarMale = (props: DrawingProps) => (
  <Portrait {...props} id="avatarMale">
    <Rect x={17} y={24} width={6} height={7} fill="#DDB091" />
    <Path d="M7 40a13 11 0 0 1 26 0z" fill="#4A5A66" />
    <Path d="M17 29l3 4 3-4 2 1-3 7h-4l-3-7z" fill="#FFFFFF" />
    <Ellipse cx={20} cy={19} rx={6} ry={7.5} fill="#E9BF9F" />
    <Path d="M13.5 19c-1-8 3-10 7-10 5 0 7 4 6 10l-1.5-4c-3 0-6-1-7-2-1 1-3 2-3 3z" fill="#2C2928" />
  </Portrait>
);

/** Somebody of whom only the name is known. */
export const AvatarPlain = (props: DrawingProps) => (
  <Portrait {...props} id="avatarPlain">
    <Path d="M7 40a13 11 0 0 1 26 0z" fill="#8A8178" />
    <Ellipse cx={20} cy={19} rx={6.5} ry={7.5} fill="#8A8178" />
  </Portrait>
);
