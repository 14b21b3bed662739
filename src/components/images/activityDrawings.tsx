/*
 * Draws a gift, a calendar day, a customer and a gift counter as vectors. `Present` is a bare
 * group of shapes that `Gift` shows alone and `GiftCounter` places twice in a larger scene. The
 * colours set here are fixed, except for the counter and the room around it, which follow the
 * theme.
 */
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { useColorTheme } from '#/kit/theme';
import { Portrait } from './avatars';
import type { DrawingProps } from './Picture';

/**
 * Has no `Svg` of its own, so whatever uses it must supply one. The shapes are laid out for a
 * square of 80 units and stand on y = 70 (38 + 32).
 */
const Present = () => (
  <>
    <Rect x={15} y={38} width={50} height={32} rx={2} fill="#E9D9C2" />
    <Rect x={11} y={26} width={58} height={13} rx={2} fill="#D9C3A5" />
    <Path d="M35 26h10v44H35z" fill="#CF5F4A" />
    <Path
      d="M40 25c-3-10-17-14-18-7-1 5 9 7 18 7zM40 25c3-10 17-14 18-7 1 5-9 7-18 7z"
      stroke="#CF5F4A"
      strokeWidth={4}
      strokeLinejoin="round"
      fill="none"
    />
  </>
);

export const Gift = ({ size = 80 }: DrawingProps) => (
  <Svg width={size} height={size} viewBox="0 0 80 80">
    <Present />
  </Svg>
);

/** A day in the calendar, ticked off. */
export const CheckIn = ({ size = 80 }: DrawingProps) => (
  <Svg width={size} height={size} viewBox="0 0 80 80">
    <Path d="M12 30h56v36a4 4 0 0 1-4 4H16a4 4 0 0 1-4-4z" fill="#D5DEE6" />
    <Path d="M16 16h48a4 4 0 0 1 4 4v12H12V20a4 4 0 0 1 4-4z" fill="#7F93A6" />
    <Path d="M27 11v11M53 11v11" stroke="#4A5A66" strokeWidth={5} strokeLinecap="round" />
    <Path
      d="M28 51l9 9 16-17"
      stroke="#4A5A66"
      strokeWidth={6}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  </Svg>
);

/** A customer without a picture. */
export const Customer = (props: DrawingProps) => (
  <Portrait {...props} id="avatarCustomer">
    <Circle cx={20} cy={16} r={6.5} fill="#A39A92" />
    <Path d="M7 40a13 13 0 0 1 26 0z" fill="#A39A92" />
  </Portrait>
);

/**
 * Indexed by the name of the colour theme, so it needs an entry for each one that `useColorTheme`
 * can return.
 */
const room = {
  light: { wall: '#DCE5DF', floor: '#C3CFC7', top: '#FFFFFF', front: '#EEECE9' },
  dark: { wall: '#2B322E', floor: '#222825', top: '#74716E', front: '#54524F' },
};

/** The counter where gifts are handed out, `size` wide and as high as the box it stands in. */
export function GiftCounter({ size = '100%' }: DrawingProps) {
  // What stands on the counter rests on its top at y = 168: the large present at 98 + 70, the
  // small one at 119.5 + 70 × 0.693, about 168, and the screen's foot at 163 + 5. Rescaling a
  // present means working out its offset again. `xMidYMax meet` keeps the whole scene in view at
  // the bottom of the box, and the wall fills the height left over.
  const { wall, floor, top, front } = room[useColorTheme()];
  return (
    <Svg width={size} height="100%" viewBox="0 0 390 280" preserveAspectRatio="xMidYMax meet">
      {/* Wall, floor: on a wide screen they go on beside the counter. */}
      <Path d="M-2000-2000h4390v2224h-4390z" fill={wall} />
      <Path d="M-2000 224h4390v56h-4390z" fill={floor} />
      <Rect x={72} y={176} width={246} height={104} fill={front} />
      <Rect x={62} y={168} width={266} height={16} rx={3} fill={top} />
      <G transform="translate(86 98)">
        <Present />
      </G>
      <G transform="translate(158 119.5) scale(0.693)">
        <Present />
      </G>
      <Path d="M262 150h12v14h-12zM250 163h36v5h-36z" fill="#4A5A66" />
      <Rect x={240} y={98} width={56} height={54} rx={4} fill="#4A5A66" />
      <Rect x={245} y={103} width={46} height={44} rx={1} fill="#FFFFFF" />
      <Path
        d="M252 110h10v10h-10zM274 110h10v10h-10zM252 131h10v10h-10zM267 110h3v8h-3zM266 122h6v6h-6zM252 124h8v3h-8zM276 124h8v4h-8zM267 133h4v8h-4zM275 132h5v4h-5zM280 137h4v4h-4z"
        fill="#302E2E"
      />
    </Svg>
  );
}
