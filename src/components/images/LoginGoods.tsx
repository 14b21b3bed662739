import Svg, { Circle, Path, Rect } from 'react-native-svg';

/** A fridge, a washing machine and a television in the dusk of a closed shop, for the band over the login. */
export const LoginGoods = () => (
  <Svg width="100%" height="100%" viewBox="0 0 194 104" preserveAspectRatio="xMaxYMax meet">
    <Rect width={52} height={104} rx={3} fill="#42403E" />
    <Path d="M0 57h52M26 0v104" stroke="#302E2E" strokeWidth={1.5} />
    <Path d="M21 25v20M31 25v20M21 69v20M31 69v20" stroke="#5E5A57" strokeWidth={2} strokeLinecap="round" />
    <Path d="M62 47a3 3 0 0 1 3-3h44a3 3 0 0 1 3 3v57H62z" fill="#524E4B" />
    <Path d="M62 56h50" stroke="#302E2E" strokeWidth={1.2} />
    <Rect x={93} y={49} width={13} height={3} rx={1.5} fill="#6B6663" />
    <Circle cx={71} cy={50.5} r={2.5} fill="#6B6663" />
    <Circle cx={87} cy={78} r={16} fill="#302E2E" />
    <Circle cx={87} cy={78} r={12} fill="#42403E" />
    <Rect x={122} y={22} width={90} height={49} rx={2} fill="#42403E" />
    <Rect x={125} y={25} width={84} height={42} rx={1} fill="#524E4B" />
    <Path d="M146 71l-2 8M180 71l2 8" stroke="#5E5A57" strokeWidth={2} />
    <Path d="M120 81a3 3 0 0 1 3-3h90v26h-93z" fill="#42403E" />
    <Path d="M166 79v25" stroke="#302E2E" strokeWidth={1.5} />
  </Svg>
);
