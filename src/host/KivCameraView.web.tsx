/*
 * Opens the host's camera view inside a box once after mounting, then passes it the current props
 * after every render. `style` is held back for the box itself.
 */
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { hostModule } from '#/shell/hostModule';
import type { CameraViewProps, KivCameraViewProps } from './KivCamera';

/** A camera view that the browser's host has put into a box of the page. */
export interface BrowserCameraView {
  update(props: CameraViewProps): void;
  close(): void;
}

export interface BrowserCamera {
  openView(box: HTMLElement): BrowserCameraView;
}

export function KivCameraView({ style, ...props }: KivCameraViewProps) {
  const box = useRef<View>(null);
  const view = useRef<BrowserCameraView>(undefined);
  useEffect(() => {
    const opened = hostModule<BrowserCamera>('KivCameraModule')?.openView?.(box.current as unknown as HTMLElement);
    view.current = opened;
    return () => opened?.close();
  }, []);
  // Without a dependency list this runs after each render. It must stay below the effect above,
  // which fills `view` first on mounting.
  useEffect(() => view.current?.update(props));
  return <View ref={box} style={style} />;
}
