/*
 * Pairs a ground colour with a drawn scene for each edition's banner and leaves the layout to
 * EditionBanner. The homes pass these on as components, not as elements, so they take no props.
 * Two of the scenes are drawn here as SVG and the others come from the shared tenant scenes.
 */
import { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { CityScene, ElectronicsScene, IndustrialScene, Scene } from '#/components/images/tenantScenes';
import { EditionBanner } from './EditionBanner';

/**
 * Kept at module level so that the component stays the same between renders. Made anew inside a
 * home, it would be a new type to React each time, and the drawing would be mounted again.
 */
export const IndustrialBanner = () => <EditionBanner ground="#E1E7ED" Scene={IndustrialScene} />;
export const HKBanner = () => <EditionBanner ground="#E8DEE2" Scene={CityScene} />;
export const TovrinBanner = () => <EditionBanner ground="#E9E1D6" Scene={ElectronicsScene} />;
/**
 * ShopScene is a const declared further down. That works because the name is only looked up when
 * the banner renders, after the whole module has run; using it directly at this level would throw.
 */
export const ShopkeeperBanner = () => <EditionBanner ground="#EDE4D9" Scene={ShopScene} />;
/**
 * Both local scenes shift their drawing down by 16 in a group, so their coordinates count from
 * there: the board at y 10 lands at 26. Shapes that come later are painted over earlier ones, so
 * the order within a scene matters.
 */
export const OperateBanner = () => <EditionBanner ground="#E0E5EC" Scene={OperationsScene} />;

/** A small shop that is open. */
const ShopScene = () => (
  <Scene floor="#DDCDBA">
    <G transform="translate(0 16)">
      <Rect x={206} y={28} width={132} height={54} fill="#FBF8F4" />
      <G>
        <Rect x={214} y={42} width={74} height={32} rx={1} fill="#CFDDE0" />
        <Rect x={220} y={52} width={16} height={22} rx={1} fill="#FFFFFF" />
        <Circle cx={228} cy={64} r={5} fill="#5D6A74" />
        <Rect x={242} y={46} width={15} height={28} rx={1} fill="#F4F3F1" />
        <Path d="M242 57h15" stroke="#C9C6C1" strokeWidth={1} />
        <Rect x={263} y={58} width={19} height={12} rx={1} fill="#3A3B46" />
        <Path d="M272 70v4M267 74h11" stroke="#3A3B46" strokeWidth={2} />
      </G>
      <G>
        <Rect x={300} y={42} width={28} height={40} rx={1} fill="#7B5E43" />
        <Rect x={304} y={46} width={20} height={20} rx={1} fill="#CFDDE0" />
        <Circle cx={323} cy={72} r={1.5} fill="#F0D9A8" />
      </G>
      <G>
        <Path d="M204 18h136l6 16H198z" fill="#B5543C" />
        <Path d="M221 18h17l-2 16h-19zM255 18h17v16h-18zM289 18h17l4 16h-19zM323 18h17l6 16h-18z" fill="#F8EFE6" />
      </G>
      <Ellipse cx={272} cy={84} rx={74} ry={1.5} fill="#CBB79F" />
    </G>
  </Scene>
);

/** The figures on the wall, a list of tasks, and what came in. */
const OperationsScene = () => (
  <Scene floor="#CBD3DE">
    <G transform="translate(0 16)">
      <G>
        <Rect x={204} y={10} width={72} height={46} rx={3} fill="#FFFFFF" />
        <Path d="M214 48h52" stroke="#C5CEDA" strokeWidth={1.5} />
        <Path d="M220 46V36M232 46V30M244 46V33M256 46V22" stroke="#6F86A8" strokeWidth={6} />
        <Path
          d="M216 28l14-7 14 3 16-9"
          stroke="#D2765C"
          strokeWidth={2}
          strokeLinecap="round"
          strokeLinejoin="round"
          fill="none"
        />
      </G>
      <G>
        <Rect x={216} y={64} width={22} height={19} fill="#D9B88C" />
        <Rect x={240} y={60} width={26} height={23} fill="#CBA777" />
        <Path d="M227 64v6M253 60v7" stroke="#F4E6D0" strokeWidth={4} />
      </G>
      <G>
        <Rect x={296} y={20} width={44} height={62} rx={4} fill="#8A6B4B" />
        <Rect x={300} y={26} width={36} height={52} rx={1} fill="#FFFFFF" />
        <Rect x={309} y={16} width={18} height={8} rx={2} fill="#47505A" />
        <Path
          d="M305 37l2 2 4-4M305 50l2 2 4-4M305 63l2 2 4-4"
          stroke="#21A577"
          strokeWidth={2}
          strokeLinecap="round"
          strokeLinejoin="round"
          fill="none"
        />
        <Path d="M316 38h14M316 51h14M316 64h9" stroke="#C5CEDA" strokeWidth={3} strokeLinecap="round" />
      </G>
    </G>
  </Scene>
);
