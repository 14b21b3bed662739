import { type ComponentType, useEffect, useState } from 'react';
import { Global } from '#/shell/Global';
import { whenIdle } from '#/shell/whenIdle';

/** Stands above all screens for the sounds of notices. Its player loads once the start is over. */
export function PushAudioLayer() {
  const [Player, setPlayer] = useState<ComponentType>();
  useEffect(() => {
    if (!Global.isPhoneOrPosClient) return;
    whenIdle(async () => {
      const { RegisteredPlayer } = await import('./PushAudioPlayerHost');
      setPlayer(() => RegisteredPlayer);
    });
  }, []);
  return Player ? <Player /> : null;
}
