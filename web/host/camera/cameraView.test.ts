/*
 * Checks that a camera view recovers when its stream ends and the first attempt to reopen it
 * fails. Fake streams replace the browser's camera, and real timers run, so the waits span the
 * view's own pause before it tries again.
 */
import { afterEach, expect, it, vi } from 'vitest';
import type { CameraViewProps } from '#/host/KivCamera';
import { openCameraView } from './cameraView';

// The next file loads before its first test would do so.
afterEach(() => void vi.unstubAllGlobals());

it('shows its picture again when the camera breaks off and cannot be opened at once', async () => {
  // Each opening gives a new object, so ending one stream leaves the next active.
  const camera = () => ({ active: true, getTracks: () => [], getVideoTracks: () => [] });
  const open = vi.fn<() => Promise<object>>().mockImplementation(async () => camera());
  vi.stubGlobal('navigator', { ...navigator, mediaDevices: { getUserMedia: open } });
  // Without a match the view takes the device for no computer and adds no button to the page.
  vi.stubGlobal('matchMedia', () => ({ matches: false }));
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  vi.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue();
  const box = document.createElement('div');
  const view = openCameraView(box);
  const onFailure = vi.fn();
  const props: CameraViewProps = {
    deviceId: 'back',
    isActive: true,
    torch: 'off',
    codeTypes: [],
    onCodes() {},
    onFailure,
  };
  view.update(props);
  const picture = () => box.querySelector('video')?.srcObject as { active: boolean } | undefined;
  await vi.waitFor(() => expect(picture()?.active).toBe(true));
  // Set before the stream ends, so that the very next opening fails and later ones succeed.
  open.mockRejectedValueOnce(new DOMException('In use', 'NotReadableError'));
  Object.assign(picture() ?? {}, { active: false });
  await vi.waitFor(() => expect(onFailure).toHaveBeenCalledOnce());
  await vi.waitFor(() => expect(picture()?.active).toBe(true));
  view.close();
});
