import type { KivCameraModule } from '#/host/KivCamera';
import type { BrowserCamera } from '#/host/KivCameraView.web';
import { addressOf, forget } from '../files';

export default {
  getDevices: async () => (await import('../camera/findCameras')).findCameras(),
  async takePhoto() {
    try {
      const photo = await (await import('../camera/cameraView')).photograph();
      const { width, height } = await createImageBitmap(photo);
      return { code: 0, data: { uri: addressOf(photo, 'photo.jpg'), width, height } };
    } catch (error) {
      return { code: 1, msg: String(error) };
    }
  },
  releasePictures: (uris) => uris.forEach(forget),
  openView(box) {
    const view = import('../camera/cameraView').then(({ openCameraView }) => openCameraView(box));
    return {
      update: (props) => void view.then((opened) => opened.update(props)),
      close: () => void view.then((opened) => opened.close()),
    };
  },
} satisfies KivCameraModule & BrowserCamera;
