import type { ReactNode } from 'react';
import Svg, { Path, Rect } from 'react-native-svg';
import { CT_DARK_2, CT_DARK_3 } from './palette';
import { useColorTheme } from './theme';

interface Inks {
  size: number | string;
  /** The part of the drawing that shows; all of it with the room that words below it need, unless said otherwise. */
  viewBox?: string;
  outline: string;
}

/** An empty shelf. */
export function Shelf({ size, viewBox = '0 0 180 180', outline, children }: Inks & { children?: ReactNode }) {
  return (
    <Svg width={size} height={size} viewBox={viewBox}>
      <Path d="M60 50v76M120 50v76" stroke={outline} strokeWidth={3} strokeLinecap="round" />
      <Rect x={56} y={82} width={68} height={5} rx={2.5} fill={outline} fillOpacity={0.7} />
      <Rect x={56} y={114} width={68} height={5} rx={2.5} fill={outline} fillOpacity={0.7} />
      {children}
    </Svg>
  );
}

/** What an empty shelf keeps of its goods. */
export function ShelfTag({ outline }: { outline: string }) {
  return (
    <Path
      d="M82 92h16a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H82a2 2 0 0 1-2-2V94a2 2 0 0 1 2-2zM84 99h7"
      stroke={outline}
      strokeWidth={2}
      strokeLinecap="round"
      fill="none"
    />
  );
}

/** A plug out of its socket: the connection is gone. */
export function PulledPlug({
  size,
  viewBox = '0 -18 180 180',
  outline,
  pins,
  sparks,
}: Inks & Record<'pins' | 'sparks', string>) {
  return (
    <Svg width={size} height={size} viewBox={viewBox}>
      <Path d="M51 80h17M117 80h13" stroke={outline} strokeWidth={3} strokeLinecap="round" />
      <Rect x={67} y={70} width={16} height={20} rx={3} fill={outline} fillOpacity={0.7} />
      <Path d="M83 76h6M83 84h6" stroke={pins} strokeWidth={3} strokeLinecap="round" />
      <Path d="M117 70v20h-7a10 10 0 0 1 0-20z" fill={outline} fillOpacity={0.7} />
      <Path d="M91 60l2 5M98 58l-1 5M91 100l2-5M98 102l-1-5" stroke={sparks} strokeWidth={2} strokeLinecap="round" />
    </Svg>
  );
}

const light = { outline: '#CCCCCC', pins: '#8C8C8C', sparks: '#FA2C19' };
const dark = { outline: CT_DARK_3, pins: CT_DARK_2, sparks: '#FA3725' };
const useInks = () => (useColorTheme() === 'light' ? light : dark);

interface PictureProps {
  size?: number;
}

/** The kit's own pictures, without room around them. */
export const NetworkErrorPicture = ({ size = 110 }: PictureProps) => (
  <PulledPlug size={size} viewBox="46 36 88 88" {...useInks()} />
);

export function NoDataPicture({ size = 110 }: PictureProps) {
  const { outline } = useInks();
  return (
    <Shelf size={size} viewBox="46 44 88 88" outline={outline}>
      <ShelfTag outline={outline} />
    </Shelf>
  );
}
