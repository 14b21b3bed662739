import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoViewHandle {
  seek(seconds: number): void;
  /** iOS. */
  presentFullscreenPlayer?(): void;
}

/** The platform's video player, with its picture whole in the box. */
export interface VideoViewProps {
  source: { uri: string };
  muted: boolean;
  paused: boolean;
  /** In ms. */
  progressUpdateInterval?: number;
  /** Android. */
  fullscreen?: boolean;
  /** In seconds. */
  onLoad?: (event: { duration: number }) => void;
  onProgress?: (event: { currentTime: number }) => void;
  onEnd?: () => void;
  onError?: (error: unknown) => void;
  onVolumeChange?: (event: { volume: number }) => void;
  onFullscreenPlayerDidDismiss?: () => void;
}

export type KivVideoViewProps = VideoViewProps & { style?: StyleProp<ViewStyle>; ref?: Ref<VideoViewHandle> };
