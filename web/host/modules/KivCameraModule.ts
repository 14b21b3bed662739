import type { KivCameraModule } from '#/host/KivCamera';
import type { BrowserCamera } from '#/host/KivCameraView.web';

export default {
  getDevices: async () => (await import('../camera/findCameras')).findCameras(),
  openView(box) {
    const view = import('../camera/cameraView').then(({ openCameraView }) => openCameraView(box));
    return {
      update: (props) => void view.then((opened) => opened.update(props)),
      close: () => void view.then((opened) => opened.close()),
    };
  },
} satisfies KivCameraModule & BrowserCamera;
