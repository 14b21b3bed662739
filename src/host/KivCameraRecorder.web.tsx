/*
 * Shows a plain box on the page and, after mounting, lets the browser's host open a camera view
 * inside it. Events from the host reach `onChange` in the shape of a native event, commands go to
 * the same opened view, and unmounting closes it.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { type NativeSyntheticEvent, View } from 'react-native';
import { hostModule } from '#/shell/hostModule';
import {
  CAMERA_RECORDER_MODULE,
  type CameraRecorderHandle,
  type CameraRecorderProps,
  type RecorderEvent,
} from './cameraRecorder';

/** A camera that the browser's host has put into a box of the page. */
export interface BrowserRecorderView extends CameraRecorderHandle {
  close(): void;
}

export interface BrowserRecorder {
  openView(box: HTMLElement, tell: (event: RecorderEvent) => void): BrowserRecorderView;
}

const host = () => hostModule<BrowserRecorder>(CAMERA_RECORDER_MODULE);

export const hasCameraRecorder = (): boolean => Boolean(host()?.openView);

export function KivCameraRecorder({ ref, onChange, ...props }: CameraRecorderProps) {
  const box = useRef<View>(null);
  const view = useRef<BrowserRecorderView>(undefined);
  // An effect event sees the `onChange` of the latest render, so the view that is opened once
  // doesn't keep calling an outdated handler.
  const tell = useEffectEvent((nativeEvent: RecorderEvent) =>
    onChange({ nativeEvent } as NativeSyntheticEvent<RecorderEvent>),
  );
  useEffect(() => {
    const opened = host()?.openView?.(box.current as unknown as HTMLElement, (event) => tell(event));
    view.current = opened;
    return () => opened?.close();
  }, []);
  useImperativeHandle(ref, () => ({
    // While no view is open, no command is known and `send` does nothing.
    knows: (command) => view.current?.knows(command) ?? false,
    send: (command, config) => view.current?.send(command, config),
  }));
  return <View ref={box} {...props} />;
}
