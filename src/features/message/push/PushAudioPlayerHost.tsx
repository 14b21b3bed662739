/*
 * Keeps an unseen video player mounted only while a notice sounds. `play` and `stop` arrive
 * through the ref that `RegisteredPlayer` hands to `registerPushAudioPlayer`, and they do no more
 * than set the state from which the player is rendered. The end of the sound or an error clears
 * that state again.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KivVideoView } from '#/host/KivVideoView';
import { KivLog } from '#/shell/log';
import { type PushAudioPlayer, type PushSound, registerPushAudioPlayer } from '../pushAudio';

/** Plays the sounds of arriving notices, with the platform's video player: a second one begins anew. */
export function PushAudioPlayerHost({ ref }: { ref?: Ref<PushAudioPlayer> }) {
  const [playing, setPlaying] = useState<{ sound: PushSound; turn: number }>();
  useImperativeHandle(
    ref,
    () => ({
      // The growing `turn` is the player's key: the same sound played again goes from turn 1 to 2,
      // which mounts a new player that starts from the beginning.
      play: (sound) => setPlaying((last) => ({ sound, turn: (last?.turn ?? 0) + 1 })),
      stop: () => setPlaying(undefined),
    }),
    [],
  );
  if (!playing) return null;
  return (
    <View aria-hidden style={styles.unseen}>
      <KivVideoView
        key={playing.turn}
        source={{ uri: playing.sound }}
        muted={false}
        paused={false}
        onEnd={() => setPlaying(undefined)}
        onError={(error) => {
          // An error is logged and ends the sound like `onEnd`, so no failed player stays mounted.
          KivLog.w('PushAudioPlayerHost', error);
          setPlaying(undefined);
        }}
      />
    </View>
  );
}

/** The one that arriving notices use. */
export const RegisteredPlayer = () => <PushAudioPlayerHost ref={registerPushAudioPlayer} />;

/**
 * Out of the layout and closed to touches, so it neither moves nor blocks the screens.
 */
const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 1, height: 1, opacity: 0, pointerEvents: 'none' },
});
