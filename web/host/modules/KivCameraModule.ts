import type { KivCameraModule } from '#/host/KivCamera';
import type { BrowserCamera } from '#/host/KivCameraView.web';
import type { SizedImage } from '#/host/KivNativeImageUtil';
import type { NativeResult } from '#/host/resCode';
import { addressOf, forget } from '../files';

async function photograph(quality?: number): Promise<NativeResult<SizedImage>> {
  try {
    const photo = await (await import('../camera/cameraView')).photograph(quality);
    const { width, height } = await createImageBitmap(photo);
    return { code: 0, data: { uri: addressOf(photo, 'photo.jpg'), width, height } };
  } catch (error) {
    return { code: 1, msg: String(error) };
  }
}

export default {
  getDevices: async () => (await import('../camera/findCameras')).findCameras(),
  takePhoto: () => photograph(),
  takeSnapshot: (quality) => photograph(quality / 100),
  async startRecording() {
    try {
      const video = await (await import('../camera/recorder')).record();
      return { code: 0, data: { path: addressOf(video, `video.${video.type.includes('mp4') ? 'mp4' : 'webm'}`) } };
    } catch (error) {
      return { code: 1, msg: String(error) };
    }
  },
  stopRecording: async () => (await import('../camera/recorder')).stopRecording(),
  releasePictures: (uris) => uris.forEach(forget),
  openView(box) {
    const view = import('../camera/cameraView').then(({ openCameraView }) => openCameraView(box));
    return {
      update: (props) => void view.then((opened) => opened.update(props)),
      close: () => void view.then((opened) => opened.close()),
    };
  },
} satisfies KivCameraModule & BrowserCamera;
