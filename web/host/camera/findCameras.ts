import type { CameraDevice } from '#/host/KivCamera';
import { clearRead, withCamera } from './cameraStream';
import { offerThings } from './offerThings';

/** What browsers tell of a camera beyond the standard's first edition. */
type Abilities = MediaTrackCapabilities & { torch?: boolean; zoom?: { max: number } };

/** A browser chooses the camera by itself: the back one of a phone, the only one of a computer. */
export const findCameras = (): Promise<CameraDevice[]> =>
  withCamera(async (stream) => {
    await clearRead();
    const [track] = (await stream()).getVideoTracks();
    const { torch = false, zoom }: Abilities = track?.getCapabilities?.() ?? {};
    return [{ id: 'back', position: 'back' as const, hasTorch: torch, maxZoom: zoom?.max ?? 1 }];
  }).catch(() => {
    // The application looks again each second.
    offerThings(2500);
    return [];
  });
