/*
 * Mounting it registers the host's player with pushAudio; unmounting registers null.
 */
import { PushAudioPlayerHost } from './PushAudioPlayerHost';
import { registerPushAudioPlayer } from './pushAudio';

export const RegisteredPlayer = () => <PushAudioPlayerHost ref={registerPushAudioPlayer} />;
