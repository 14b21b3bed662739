/*
 * Passes the view's node handle to the host's `VexaViewShot` module and returns the string it
 * resolves to; the promise rejects where the host offers no `captureRef`.
 */
import { findNodeHandle, type View } from 'react-native';
import { hostModule } from '#/shell/hostModule';
import type { CaptureOptions } from './captureOptions';

interface ViewShotModule {
  captureRef: (viewTag: number | null, options: CaptureOptions) => Promise<string>;
}

/** The host draws its views itself. */
export async function captureView(view: View, options: CaptureOptions): Promise<string> {
  const captureRef = hostModule<ViewShotModule>('VexaViewShot')?.captureRef;
  if (!captureRef) throw new Error('This host makes no pictures of views.');
  return captureRef(findNodeHandle(view), options);
}
