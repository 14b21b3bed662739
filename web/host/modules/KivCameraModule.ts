/*
 * Plays the native camera with the browser's. The code for each task is loaded when it is first
 * needed, and what goes wrong on the way is left to `answer`. A recording comes back as an address
 * that takes up memory until `releasePictures` frees it.
 */
import type { KivCameraModule } from '#/host/KivCamera';
import type { BrowserCamera } from '#/host/KivCameraView.web';
import { addressOf, forget } from '../files';
import { answer, measured } from './KivNativeImageUtil';

const takePhoto = (quality?: number) =>
  answer(async () => {
    const { photograph } = await import('../camera/cameraView');
    return { code: 0, data: await measured(await photograph(quality)) };
  });

export default {
  getDevices: async () => (await import('../camera/findCameras')).findCameras(),
  takePhoto: () => takePhoto(),
  // The quality is a percentage here but a fraction for `photograph`: 80 becomes 0.8.
  takeSnapshot: (quality) => takePhoto(quality / 100),
  startRecording: () =>
    answer(async () => {
      const video = await (await import('../camera/recorder')).record();
      return { code: 0, data: { path: addressOf(video, `video.${video.type.includes('mp4') ? 'mp4' : 'webm'}`) } };
    }),
  stopRecording: async () => (await import('../camera/recorder')).stopRecording(),
  releasePictures: (uris) => uris.forEach(forget),
  openView(box) {
    // Calls wait for the view and then run in the order they came, so a `close` during loading
    // still closes it.
    const view = import('../camera/cameraView').then(({ openCameraView }) => openCameraView(box));
    return {
      update: (props) => void view.then((opened) => opened.update(props)),
      close: () => void view.then((opened) => opened.close()),
    };
  },
} satisfies KivCameraModule & BrowserCamera;
