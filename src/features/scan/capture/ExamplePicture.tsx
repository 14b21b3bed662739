/*
 * Draws a fixed sketch in SVG, scaled to the size it is given. It keeps no state, and its shapes
 * are set out by hand in a space of 358 by 430 units.
 */
import Svg, { Circle, G, Path, Rect, Text } from 'react-native-svg';

/** A clock, an activated phone, a receipt and a box with its label, each in its frame. */
export function ExamplePicture({ width, height }: { width: number; height: number }) {
  // Coordinates are units of the viewBox: at 179 by 215 everything is drawn at half size, and a
  // size of another ratio leaves margins. Later groups are painted over earlier ones, so the
  // dashed frames come last. The upper frames start at 8, 125 and 242 and are 108 wide, which
  // leaves gaps of 9 and ends at 350, like the lower frame (8 + 342). Moving a thing means moving
  // its frame too. In the bar code, `v28` draws a bar downwards and `m5-28` goes 5 to the right
  // and back up; the bars run from 164 to 278, within the label.
  return (
    <Svg aria-hidden width={width} height={height} viewBox="0 0 358 430">
      <Rect width={358} height={430} rx={4} fill="#B9B1A8" />
      <G>
        <Rect x={22} y={34} width={80} height={168} rx={10} fill="#262626" />
        <Rect x={27} y={40} width={70} height={156} rx={6} fill="#FFFFFF" />
        <Text x={62} y={104} fontSize={20} fontWeight="600" fill="#262626" textAnchor="middle">
          10:24
        </Text>
        <Rect x={42} y={114} width={40} height={5} rx={2} fill="#BFBFBF" />
        <Rect x={47} y={126} width={30} height={5} rx={2} fill="#BFBFBF" />
      </G>
      <G>
        <Rect x={139} y={34} width={80} height={168} rx={10} fill="#262626" />
        <Rect x={144} y={40} width={70} height={156} rx={6} fill="#E8F3EE" />
        <Circle cx={179} cy={90} r={18} fill="#21A37B" />
        <Path d="M170 90l6 7 12-13" stroke="#FFFFFF" strokeWidth={3} fill="none" />
        <Rect x={154} y={122} width={50} height={5} rx={2} fill="#7F8C87" />
        <Rect x={154} y={134} width={50} height={5} rx={2} fill="#7F8C87" />
        <Rect x={154} y={146} width={32} height={5} rx={2} fill="#7F8C87" />
      </G>
      <G>
        <Path d="M258 34h76v168l-9.5-7-9.5 7-9.5-7-9.5 7-9.5-7-9.5 7-9.5-7-9.5 7z" fill="#FFFFFF" />
        <Rect x={272} y={48} width={48} height={7} rx={2} fill="#595959" />
        {[66, 78, 90, 102, 114].map((y) => (
          <Rect key={y} x={268} y={y} width={56} height={4} rx={2} fill="#BFBFBF" />
        ))}
        <Rect x={296} y={132} width={28} height={7} rx={2} fill="#262626" />
        <Path d="M270 168c8-14 12 6 20-4s10 4 24-6" stroke="#3A53D0" strokeWidth={2} fill="none" />
      </G>
      <G>
        <Rect x={24} y={246} width={310} height={140} rx={4} fill="#D9B98C" />
        <Rect x={24} y={246} width={310} height={22} fill="#C9A677" />
        <Rect x={150} y={284} width={166} height={86} rx={3} fill="#FFFFFF" />
        <Rect x={162} y={296} width={70} height={6} rx={2} fill="#595959" />
        <Path
          d="M164 312v28m5-28v28m8-28v28m4-28v28m9-28v28m5-28v28m5-28v28m10-28v28m4-28v28m8-28v28m6-28v28m9-28v28m4-28v28m8-28v28m6-28v28m10-28v28m5-28v28m8-28v28"
          stroke="#262626"
          strokeWidth={2.5}
        />
        <Rect x={162} y={350} width={110} height={5} rx={2} fill="#8C8C8C" />
      </G>
      <G fill="none" stroke="#FFFFFF" strokeWidth={2} strokeDasharray="6 4">
        <Rect x={8} y={24} width={108} height={188} />
        <Rect x={125} y={24} width={108} height={188} />
        <Rect x={242} y={24} width={108} height={188} />
        <Rect x={8} y={232} width={342} height={166} />
      </G>
    </Svg>
  );
}
