/*
 * Types the host's picture module and hands it out as it is, so that callers get the host's own
 * answers with no result codes added.
 */
import { hostModule } from '#/shell/hostModule';
import type { PictureOptions } from './pictureSelector';

/** Pictures for mini-apps on Android. */
export interface KivUtilPictureModule {
  chooseSource(options?: PictureOptions): Promise<unknown>;
  takePicture(options?: PictureOptions): Promise<unknown>;
  imgPath2Base64(path: string): Promise<unknown>;
}

export const getKivUtilPictureModule = () => hostModule<KivUtilPictureModule>('KivUtilPictureModule');
