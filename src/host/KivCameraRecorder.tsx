/*
 * Renders the native recorder view and gives the parent a handle with two methods. Both read the
 * view manager's command table afresh on each call, and `send` finds the view through its node
 * handle.
 */
import { type ComponentRef, useImperativeHandle, useRef } from 'react';
import { findNodeHandle, requireNativeComponent, UIManager } from 'react-native';
import type { CameraRecorderProps } from './cameraRecorder';

const NAME = 'KivCameraRecorder';
const NativeRecorder = requireNativeComponent<Omit<CameraRecorderProps, 'ref'>>(NAME);

const commands = (): Record<string, number | undefined> => UIManager.getViewManagerConfig(NAME)?.Commands ?? {};

export const hasCameraRecorder = (): boolean => UIManager.hasViewManagerConfig(NAME);

/** The camera's picture, which the host records. */
export function KivCameraRecorder({ ref, ...props }: CameraRecorderProps) {
  const view = useRef<ComponentRef<typeof NativeRecorder>>(null);
  useImperativeHandle(ref, () => ({
    knows: (command) => command in commands(),
    // A command that the table lacks goes out under its own name, and a missing config becomes an
    // empty argument list.
    send: (command, config) =>
      UIManager.dispatchViewManagerCommand(
        findNodeHandle(view.current),
        commands()[command] ?? command,
        config ? [config] : [],
      ),
  }));
  return <NativeRecorder ref={view} {...props} />;
}
