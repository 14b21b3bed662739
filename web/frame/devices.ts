export interface Device {
  client: string;
  width: number;
  height: number;
  /** Radius of the screen's corners. */
  corner: number;
}

export const devices: readonly [Device, ...Device[]] = [
  { client: 'APP', width: 390, height: 844, corner: 24 },
  { client: 'PDA', width: 360, height: 640, corner: 8 },
  { client: 'PAD', width: 1180, height: 820, corner: 18 },
  { client: 'PAD2', width: 1180, height: 820, corner: 18 },
  { client: 'LARGE_SCREEN', width: 1920, height: 1080, corner: 4 },
];

export const deviceFor = (client: string | null): Device =>
  devices.find((device) => device.client === client) ?? devices[0];

/** Below this width the window itself is a phone. */
const WIDE = 600;

/** A window that is a device, or has the size of one, needs no drawing of it. */
export function needsFrame({ width, height }: Device): boolean {
  const isTouchDevice = matchMedia('(pointer: coarse)').matches;
  return innerWidth >= WIDE && !isTouchDevice && !(innerWidth === width && innerHeight === height);
}
