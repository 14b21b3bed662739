import type { ViewStyle } from 'react-native';
import type { Frame } from '#/host/KivCamera';
import { isANDROID } from '#/shell/platform';
import { MULTI_BTN_SIZE } from './scanPage';

interface Size {
  width: number;
  height: number;
}

/** How the camera's picture lies on the screen, which it covers. */
export interface Placement {
  scale: number;
  /** How the device was held, in degrees. */
  rotation: number;
  offset: { x: number; y: number };
}

export function placementOf(picture: Size, screen: Size, rotation: number): Placement {
  const sides = [picture.width, picture.height].sort((a, b) => a - b) as [number, number];
  // Cameras tell their sides as they lie, which isn't always as the screen does.
  const [across, down] = screen.width > screen.height ? sides.toReversed() : sides;
  const [byWidth, byHeight] = [screen.width / (across ?? 1), screen.height / (down ?? 1)];
  const scale = Math.max(byWidth, byHeight);
  const offset =
    byWidth > byHeight
      ? { x: 0, y: (screen.height - (down ?? 1) * scale) / 2 }
      : { x: (screen.width - (across ?? 1) * scale) / 2, y: 0 };
  return { scale, rotation, offset };
}

/** Where the button stands that picks a code: on its middle. */
export function handlePositionStyle(frame: Frame, { scale, rotation, offset }: Placement): ViewStyle {
  const half = MULTI_BTN_SIZE / 2;
  const x = (frame.x + frame.width / 2) * scale - half;
  const y = (frame.y + frame.height / 2) * scale - half;
  if (!isANDROID || rotation === 90) {
    return { position: 'absolute', top: x + offset.y, right: y + offset.x };
  }
  if (rotation === -90) return { position: 'absolute', bottom: x + offset.y, left: y + offset.x };
  if (rotation === 180) return { position: 'absolute', bottom: y + offset.y, right: x + offset.x };
  return { position: 'absolute', top: y + offset.y, left: x + offset.x };
}
