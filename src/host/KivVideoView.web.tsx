import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { hostModule } from '#/shell/hostModule';
import type { KivVideoViewProps } from './videoView';

/** Browsers of phones show a video on the whole screen in a way of their own. */
type Video = HTMLVideoElement & { webkitEnterFullscreen?: () => void };

export interface BrowserFiles {
  /** Nothing for what isn't kept by the host. The address takes up memory until it is revoked. */
  openFile(path: string): Promise<string | undefined>;
}

/** Files that the browser's host keeps have no address of their own. */
function useAddress(uri: string): string | undefined {
  const path = uri.replace(/^file:\/\//, '');
  const isKept = path.startsWith('/selvo/');
  const [opened, setOpened] = useState<string>();
  useEffect(() => {
    if (!isKept) return undefined;
    const opening = hostModule<BrowserFiles>('KivNativeVideoUtil')?.openFile?.(path);
    let isShown = true;
    // What isn't there fails in the player, which says so.
    void opening?.then((address = path) => isShown && setOpened(address));
    return () => {
      isShown = false;
      void opening?.then((address) => address && URL.revokeObjectURL(address));
    };
  }, [isKept, path]);
  return isKept ? opened : path;
}

const isWhole = (video: Video | null) => document.fullscreenElement === video;

export function KivVideoView({ ref, source, style, ...props }: KivVideoViewProps) {
  const player = useRef<Video>(null);
  const address = useAddress(source.uri);
  const { muted, paused, fullscreen, progressUpdateInterval = 250 } = props;

  const enter = useEffectEvent(async () => {
    const video = player.current;
    if (!video || isWhole(video)) return;
    try {
      if (video.requestFullscreen) await video.requestFullscreen();
      else video.webkitEnterFullscreen?.();
    } catch {
      props.onFullscreenPlayerDidDismiss?.();
    }
  });
  const progress = useEffectEvent(() => {
    const currentTime = player.current?.currentTime ?? 0;
    // Before that, no picture has been drawn.
    if (currentTime > 0) props.onProgress?.({ currentTime });
  });
  const fullscreenChange = useEffectEvent(() => {
    const video = player.current;
    if (!video || video.controls === isWhole(video)) return;
    video.controls = isWhole(video);
    if (!video.controls) props.onFullscreenPlayerDidDismiss?.();
  });

  useImperativeHandle(ref, () => ({
    seek(seconds) {
      if (player.current) player.current.currentTime = seconds;
    },
    presentFullscreenPlayer: () => void enter(),
  }));

  useEffect(() => {
    const video = player.current;
    if (paused || !address) {
      video?.pause();
      return;
    }
    // A pause may come before the first picture.
    video?.play().catch(() => {});
    const timer = setInterval(() => progress(), progressUpdateInterval);
    return () => clearInterval(timer);
  }, [paused, address, progressUpdateInterval]);

  useEffect(() => {
    if (fullscreen) void enter();
  }, [fullscreen]);

  useEffect(() => {
    const listener = () => fullscreenChange();
    document.addEventListener('fullscreenchange', listener);
    return () => document.removeEventListener('fullscreenchange', listener);
  }, []);

  return (
    <View style={style}>
      <video
        ref={player}
        src={address}
        muted={muted}
        playsInline
        preload="auto"
        style={{ width: '100%', height: '100%', objectFit: 'contain' }}
        onLoadedData={({ currentTarget }) => props.onLoad?.({ duration: currentTarget.duration })}
        onEnded={() => props.onEnd?.()}
        onError={({ currentTarget: { error } }) => props.onError?.({ code: error?.code, message: error?.message })}
        onVolumeChange={({ currentTarget: video }) => {
          // Elsewhere only the application changes it.
          if (isWhole(video)) props.onVolumeChange?.({ volume: video.muted ? 0 : video.volume });
        }}
      />
    </View>
  );
}
