/*
 * Draws four still scenes of goods for wide banners. `Scene` sets up the canvas of 366 by 114
 * units and the floor, and each export passes its floor colour and the goods as children, painted
 * over the floor from back to front. The goods stand in the right half, from about x 196 on, and
 * their feet lie between 96 and 101, below the floor's upper edge at 86, so they appear to stand
 * on it. New goods should keep to that band. The scenes take no size: they fill the box they are
 * put in. Their colours are fixed.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, Ellipse, G, Line, Path, Rect } from 'react-native-svg';

/** Goods on a shop floor, drawn from the front. The ground behind them belongs to whoever shows the scene. */
export function Scene({ floor, children }: { floor: string; children: ReactNode }) {
  // `meet` scales the drawing until all of it fits and `xMaxYMax` pins it to the lower right
  // corner. In a box of 732 by 114 the scale stays 1, the goods fill the right 366 and the left
  // 366 lie outside the view box. The floor covers them because it starts at -1000 and runs 1366
  // wide to the right edge at 366. It gives out once more than 1000 units are free at the left. In
  // a box of 366 by 228 the upper 114 stay empty and show the ground behind.
  return (
    <Svg width="100%" height="100%" viewBox="0 0 366 114" preserveAspectRatio="xMaxYMax meet">
      {/* A wide banner shows more of the floor, not larger goods. */}
      <Rect x={-1000} y={86} width={1366} height={28} fill={floor} />
      {children}
    </Svg>
  );
}

/** Household appliances: a washing machine and a rice cooker. */
export const AppliancesScene = () => (
  <Scene floor="#C3CFC7">
    <Rect x={262} y={22} width={66} height={76} rx={4} fill="#FFFFFF" />
    <Path d="M262 38h66" stroke="#DDDAD5" strokeWidth={1.5} />
    <Rect x={268} y={28} width={18} height={5} rx={1} fill="#E7E4E0" />
    <Circle cx={297} cy={30.5} r={4} fill="#CFCBC6" />
    <Rect x={307} y={27} width={15} height={7} rx={1} fill="#302E2E" />
    <Circle cx={295} cy={67} r={22} fill="#CFCBC6" />
    <Circle cx={295} cy={67} r={17} fill="#3B4046" />
    <Path d="M278.5 70q8-5 16.5 0t16.5 0a17 17 0 0 1-33 0z" fill="#6F7A86" />
    <Path d="M284 60a12 12 0 0 1 8-6" stroke="#8D97A1" strokeWidth={2.5} strokeLinecap="round" fill="none" />
    <Path d="M208 74a18 15 0 0 1 36 0z" fill="#FFFFFF" />
    <Rect x={221} y={56} width={10} height={4} rx={2} fill="#8C8884" />
    <Path d="M207 74h38v18a6 6 0 0 1-6 6h-26a6 6 0 0 1-6-6z" fill="#EEECE9" />
    <Rect x={217} y={79} width={18} height={10} rx={1.5} fill="#302E2E" />
    <Circle cx={230} cy={84} r={2} fill="#F2A98F" />
  </Scene>
);

/** Goods for companies: a shelf of boxes and a hand truck. */
export const IndustrialScene = () => (
  <Scene floor="#C6D0DA">
    <G stroke="#5E6874" strokeWidth={3} strokeLinecap="round">
      <Path d="M256 20v78M338 20v78" />
      <Path d="M256 58h82M256 96h82" />
    </G>
    <G fill="#D9C3A5">
      <Rect x={263} y={32} width={28} height={24.5} rx={1.5} />
      <Rect x={296} y={38} width={34} height={18.5} rx={1.5} />
      <Rect x={263} y={72} width={38} height={22.5} rx={1.5} />
      <Rect x={306} y={66} width={24} height={28.5} rx={1.5} />
    </G>
    <Path d="M277 32v9M313 38v7M282 72v8M318 66v9" stroke="#B89C78" strokeWidth={5} />
    <Path
      d="M205 40h8v52h26"
      stroke="#5E6874"
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
    <Rect x={216} y={64} width={22} height={26} rx={1.5} fill="#E9D9C2" />
    <Circle cx={213} cy={96} r={5} fill="#302E2E" />
  </Scene>
);

/** Electronics: a television, a speaker and a tablet. */
export const ElectronicsScene = () => (
  <Scene floor="#D8CBBA">
    <Rect x={238} y={28} width={94} height={56} rx={3} fill="#302E2E" />
    <Rect x={242} y={32} width={86} height={48} rx={1} fill="#4E5863" />
    <Path d="M242 68l20-16 16 11 20-19 30 24v12h-86z" fill="#72808C" />
    <Path d="M262 84l-6 12M308 84l6 12" stroke="#302E2E" strokeWidth={3} strokeLinecap="round" />
    <Rect x={206} y={58} width={22} height={40} rx={3} fill="#FFFFFF" />
    <Circle cx={217} cy={69} r={4} fill="#CFCBC6" />
    <Circle cx={217} cy={84} r={8} fill="#CFCBC6" />
    <Circle cx={217} cy={84} r={4} fill="#6B6969" />
  </Scene>
);

/** A small flat in a big city: an air conditioner above a fan and a fridge. */
export const CityScene = () => (
  <Scene floor="#D3C6CC">
    <Rect x={284} y={18} width={46} height={80} rx={3} fill="#FFFFFF" />
    <Line x1={284} y1={48} x2={330} y2={48} stroke="#DDDAD5" strokeWidth={1.5} />
    <Path d="M291 34v9M291 53v16" stroke="#A8A39D" strokeWidth={2.5} strokeLinecap="round" />
    <Rect x={196} y={16} width={70} height={22} rx={4} fill="#FFFFFF" />
    <Path d="M202 32h58" stroke="#CFCBC6" strokeWidth={2} strokeLinecap="round" />
    <Circle cx={257} cy={24} r={1.5} fill="#21A67A" />
    <Circle cx={236} cy={66} r={15} fill="#FFFFFF" stroke="#A8A39D" strokeWidth={2} />
    <Path d="M236 66c-2-9 6-11 8-7s-4 7-8 7c9 2 9 10 5 10s-6-5-5-10c-7 6-13 1-10-2s7-2 10 2z" fill="#72808C" />
    <Path d="M236 81v14" stroke="#A8A39D" strokeWidth={3} />
    <Ellipse cx={236} cy={96.5} rx={12} ry={2.5} fill="#A8A39D" />
  </Scene>
);
