import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { KivVideoViewProps } from './videoView';

/** Browsers of phones show a video on the whole screen in a way of their own. */
type Video = HTMLVideoElement & { webkitEnterFullscreen?: () => void };

const isWhole = (video: Video | null) => document.fullscreenElement === video;

export function KivVideoView({ ref, source, style, ...props }: KivVideoViewProps) {
  const player = useRef<Video>(null);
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
    if (paused) {
      video?.pause();
      return;
    }
    // A pause may come before the first picture.
    video?.play().catch(() => {});
    const timer = setInterval(() => progress(), progressUpdateInterval);
    return () => clearInterval(timer);
  }, [paused, progressUpdateInterval]);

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
        src={source.uri.replace(/^file:\/\//, '')}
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
