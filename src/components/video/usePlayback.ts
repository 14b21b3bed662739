/*
 * Turns presses and player events into the props of a video view. State drives the drawing;
 * `marks` lies in a ref, so that events arriving before the next drawing already see the change.
 * With `prepareFirstFrame`, a loaded video runs muted until its first progress event, then stops
 * with a picture showing.
 */
import { useRef, useState } from 'react';
import type { VideoViewHandle, VideoViewProps } from '#/host/videoView';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { isANDROID, isIOS } from '#/shell/platform';
import { toast } from '../dialog/KivToast';

/** In ms: a pause soon after the first picture. */
const PREPARING_INTERVAL = 100;

/** What a video player does: loading, its first picture, playing, sound, the whole screen. */
export function usePlayback(mute: boolean, prepareFirstFrame: boolean) {
  const player = useRef<VideoViewHandle>(null);
  const [isPlaying, setPlaying] = useState(false);
  const [isPreparing, setPreparing] = useState(false);
  const [isFullScreen, setFullScreen] = useState(false);
  const [isLoaded, setLoaded] = useState(false);
  /** A new number is a new player. */
  const [instance, setInstance] = useState(0);
  const [isMuted, setMuted] = useState(mute);
  const [lastMute, setLastMute] = useState(mute);
  // Only a changed prop overrides the user's choice: unmuted by hand, the video stays so while
  // `mute` remains true. Storing `lastMute` ends the repeated drawing.
  if (mute !== lastMute) {
    setLastMute(mute);
    setMuted(mute);
  }
  /** `hasStarted`: its first picture was shown, or the user has pressed play. */
  const marks = useRef({ hasStarted: false, isPreparing: false, isRewound: false }).current;

  function go(isOn: boolean): void {
    setPreparing(false);
    // Not loaded, or failed: instead of playing, a new `instance` number, say 1 after 0, makes a
    // new player through its key.
    if (!isLoaded) {
      Object.assign(marks, { hasStarted: false, isPreparing: false, isRewound: false });
      setInstance(instance + 1);
      return;
    }
    Object.assign(marks, { hasStarted: true, isPreparing: false });
    // Preparing has moved the video past its start, so the first real play goes back to 0, once.
    if (marks.isRewound) player.current?.seek(0);
    marks.isRewound = false;
    setPlaying(isOn);
  }

  function pause(): void {
    marks.isPreparing = false;
    setPlaying(false);
    setPreparing(false);
  }

  // Preparing lifts the pause but forces silence, without touching `isMuted`.
  const view: Omit<VideoViewProps, 'source'> = {
    muted: isMuted || isPreparing,
    paused: !isPlaying && !isPreparing,
    progressUpdateInterval: prepareFirstFrame ? PREPARING_INTERVAL : undefined,
    fullscreen: isANDROID && isFullScreen,
    onLoad() {
      setLoaded(true);
      // Once the user has pressed play, a load must not start the preparing run.
      if (!prepareFirstFrame || marks.hasStarted) return;
      marks.isPreparing = true;
      setPreparing(true);
    },
    onProgress() {
      if (!marks.isPreparing) return;
      Object.assign(marks, { hasStarted: true, isPreparing: false, isRewound: true });
      setPreparing(false);
    },
    onEnd() {
      player.current?.seek(0);
      pause();
    },
    onError(error) {
      console.warn('视频播放失败', error);
      KivLog.e('KivVideo', `视频播放失败：${JSON.stringify(error)}`);
      toast(t('videoPlayFailAndTryAgainLater'));
      pause();
      // Makes the next play build a new player.
      setLoaded(false);
    },
    onVolumeChange: ({ volume }) => setMuted(volume === 0),
    onFullscreenPlayerDidDismiss: () => setFullScreen(false),
  };

  return {
    isPlaying,
    isMuted,
    setMuted,
    instance,
    player: { ...view, ref: player },
    play: () => go(!isPlaying),
    resume: () => go(true),
    pause,
    // Android takes the whole screen from the `fullscreen` prop, iOS from a call on the player.
    enterFullScreen(): void {
      setFullScreen(true);
      if (isIOS) player.current?.presentFullscreenPlayer?.();
    },
  };
}
