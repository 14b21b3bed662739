/*
 * Joins the player view with its controls, while `usePlayback` holds the state and decides what
 * each press does. Its `player` props go to the view, whose events flow back into the hook. A
 * press on the picture plays the video, or opens the whole screen if it is already playing.
 */
import Play from 'lucide-react-native/icons/play';
import { type Ref, useImperativeHandle } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { KivVideoView } from '#/host/KivVideoView';
import { t } from '#/i18n/i18n';
import { Picture } from '../images/Picture';
import { makeStyles } from '../styles';
import { usePlayback } from './usePlayback';
import { VolumeButton } from './VolumeButton';

interface KivVideoHandle {
  resume(): void;
  pause(): void;
}

interface KivVideoProps {
  style?: StyleProp<ViewStyle>;
  source: { uri: string };
  hideVolumeBtn?: boolean;
  volumeBtnStyle?: StyleProp<ViewStyle>;
  /** Starts muted. */
  mute?: boolean;
  /** Shows the first picture of the video before it is played. */
  prepareFirstFrame?: boolean;
  ref?: Ref<KivVideoHandle>;
}

/** A video with a button to play it, one for its sound, and the whole screen on a press. */
function Video({ style, source, hideVolumeBtn = false, volumeBtnStyle, mute, prepareFirstFrame, ref }: KivVideoProps) {
  const s = useStyles();
  // A missing `mute` becomes false, so the hook compares real booleans when it looks for a change.
  const playback = usePlayback(Boolean(mute), Boolean(prepareFirstFrame));
  const { isPlaying, isMuted, play } = playback;
  // Without a dependency list the handle is renewed after each drawing. `resume` needs that, since
  // it reads whether the video is loaded from the drawing it was made in.
  useImperativeHandle(ref, () => ({ resume: playback.resume, pause: playback.pause }));
  // Order is layering here: the pressable covers the player, and the volume button comes last so
  // that it gets its own presses. It reports the value that held until now, hence the negation.
  return (
    <View style={[s.box, style]}>
      <KivVideoView key={playback.instance} source={source} style={s.fill} {...playback.player} />
      <Pressable
        aria-label={t(isPlaying ? 'fullScreen' : 'playVideo')}
        role="button"
        style={[s.fill, s.centre]}
        onPress={isPlaying ? playback.enterFullScreen : play}
      >
        {!isPlaying && (
          <View style={s.play}>
            <Picture source={Play} size={36} color="#FFFFFF" />
          </View>
        )}
      </Pressable>
      {isPlaying && !hideVolumeBtn && (
        <VolumeButton
          style={[s.volume, volumeBtnStyle]}
          muted={isMuted}
          onMutedChange={(muted) => playback.setMuted(!muted)}
        />
      )}
    </View>
  );
}

/**
 * Lets callers place the button themselves as `KivVideo.VolumeButton`.
 */
export const KivVideo = Object.assign(Video, { VolumeButton });

const useStyles = makeStyles(() => ({
  box: { overflow: 'hidden' },
  fill: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  centre: { alignItems: 'center', justifyContent: 'center' },
  play: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 40,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  volume: { position: 'absolute', left: 12, bottom: 12 },
}));
