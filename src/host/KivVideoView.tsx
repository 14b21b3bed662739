/*
 * Wraps the native video view so that callers get plain values instead of React Native's events
 * and can steer the player through a ref. Four handlers are unwrapped from `nativeEvent`, and the
 * methods of the ref send commands to the view's node.
 */
import { type ComponentRef, useImperativeHandle, useRef } from 'react';
import {
  findNodeHandle,
  type NativeSyntheticEvent,
  requireNativeComponent,
  UIManager,
  type ViewProps,
} from 'react-native';
import { isIOS } from '#/shell/platform';
import type { KivVideoViewProps, VideoViewProps } from './videoView';

/**
 * Gives a handler of E the type of one that takes `NativeSyntheticEvent<E>`; props that aren't
 * functions keep their type.
 */
type Told<F> = F extends (event: infer E) => void ? (event: NativeSyntheticEvent<E>) => void : F;
type NativeProps = ViewProps & { [N in keyof VideoViewProps]: Told<VideoViewProps[N]> } & {
  resizeMode: 'contain';
  controlsStyles?: object;
};

const NAME = 'KivVideoView';
const NativeVideo = requireNativeComponent<NativeProps>(NAME);
/** Of Android's own player, on the whole screen. */
const controlsStyles = { hideNotificationBarOnFullScreenMode: false, liveLabel: null };

export function KivVideoView({ ref, ...props }: KivVideoViewProps) {
  const player = useRef<ComponentRef<typeof NativeVideo>>(null);
  const { onLoad, onProgress, onError, onVolumeChange } = props;
  const command = (name: string, ...values: unknown[]) =>
    UIManager.dispatchViewManagerCommand(findNodeHandle(player.current), name, values);
  // Without a dependency list the handle is made anew after each render. `presentFullscreenPlayer`
  // is missing off iOS, so callers have to check for it.
  useImperativeHandle(ref, () => ({
    seek: (seconds) => command('seek', seconds),
    ...(isIOS && { presentFullscreenPlayer: () => command('presentFullscreenPlayer') }),
  }));
  // The caller's props are spread first, so that the settings and unwrapped handlers after them
  // win.
  return (
    <NativeVideo
      {...props}
      ref={player}
      resizeMode="contain"
      controlsStyles={controlsStyles}
      onLoad={({ nativeEvent }) => onLoad?.(nativeEvent)}
      onProgress={({ nativeEvent }) => onProgress?.(nativeEvent)}
      onError={({ nativeEvent }) => onError?.(nativeEvent)}
      onVolumeChange={({ nativeEvent }) => onVolumeChange?.(nativeEvent)}
    />
  );
}
