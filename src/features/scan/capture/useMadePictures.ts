import { useState } from 'react';
import { KivCamera } from '#/host/KivCamera';
import { useRouteClosed } from '#/shell/useRouteClosed';

/** Pictures and videos that the host has made for a screen: they go with it, also those that it makes too late. */
export function useMadePictures() {
  const [made] = useState(() => {
    let uris: string[] = [];
    let isClosed = false;
    const release = () => {
      KivCamera.releasePictures(uris);
      uris = [];
    };
    return {
      add(uri: string): void {
        uris.push(uri);
        if (isClosed) release();
      },
      /** Leaves one to somebody else. */
      handOver(uri: string): void {
        uris = uris.filter((one) => one !== uri);
      },
      release,
      close(): void {
        isClosed = true;
        release();
      },
    };
  });
  useRouteClosed(made.close);
  return made;
}
