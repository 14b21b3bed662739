import { KivNativeUtil } from '#/host/KivNativeUtil';

/** Photos that go into a form, made smaller by the host: one from the camera, or some of the album. None when the user backs out. */
export async function pickPhotos(from: 'camera' | 'album', limit: number): Promise<string[]> {
  const options = { type: 'image', needUri: true, isCompress: true } as const;
  const files = await (from === 'camera'
    ? KivNativeUtil.takePicture({ ...options, limit: 1 })
    : KivNativeUtil.chooseSource({ ...options, limit, isCamera: false, uiStyle: 'vexaRed' }));
  return (files ?? []).map(({ uri, fullPath, imagePath }) => uri ?? fullPath ?? imagePath ?? '');
}
