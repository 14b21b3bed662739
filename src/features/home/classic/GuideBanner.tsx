import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';

/** Goods on a calm ground, for the strip of a home whose edition shows nothing there. */
export const GuideBanner = () => (
  <Svg width="100%" height="100%" viewBox="0 0 366 92" preserveAspectRatio="xMaxYMax meet">
    <Rect x={-800} width={1200} height={92} fill="#E8E4DC" />
    <Rect x={-800} y={68} width={1200} height={24} fill="#D8D0C3" />
    <G>
      <Path d="M196 44a14 11 0 0 1 28 0z" fill="#F7F6F4" />
      <Rect x={196} y={44} width={28} height={36} rx={3} fill="#FFFFFF" />
      <Rect x={203} y={49} width={14} height={8} rx={1} fill="#302E2E" />
    </G>
    <G>
      <Rect x={240} y={26} width={40} height={56} rx={3} fill="#FFFFFF" />
      <Rect x={244} y={30} width={14} height={5} rx={1} fill="#EDEBE8" />
      <Circle cx={260} cy={58} r={15} fill="#DAD8D4" />
      <Circle cx={260} cy={58} r={12} fill="#47505A" />
      <Path d="M249 60a12 12 0 0 0 22 0c-5-3-7 2-12 1s-6-3-10-1z" fill="#7C8A95" />
    </G>
    <G>
      <Rect x={298} y={14} width={36} height={68} rx={3} fill="#F7F6F4" />
      <Path d="M298 42h36" stroke="#D5D2CD" strokeWidth={1.5} />
      <Path d="M303 26v9M303 49v14" stroke="#8C8A87" strokeWidth={2} strokeLinecap="round" />
      <Ellipse cx={316} cy={83} rx={18} ry={1.5} fill="#C6BDAE" />
    </G>
  </Svg>
);
