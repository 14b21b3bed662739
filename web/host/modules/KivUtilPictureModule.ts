/*
 * Offers three picture methods of KivNativeUtil under a second module name, sharing one
 * implementation.
 */
import type { KivUtilPictureModule } from '#/host/KivUtilPictureModule';
import KivNativeUtil from './KivNativeUtil';

const { chooseSource, takePicture, imgPath2Base64 } = KivNativeUtil;

export default { chooseSource, takePicture, imgPath2Base64 } satisfies KivUtilPictureModule;
