import { hostModule } from '#/shell/hostModule';
import type { PickedFile, PictureOptions } from './pictureSelector';

export interface Watermark {
  /** Base64 without prefix. */
  image: string;
  /** Lines of text. */
  waters: string[];
  fontSize: number;
  /** Such as "#ffffff". */
  color: string;
}

/** The watermarked picture: as Base64 text, or in one of these fields. */
export type WatermarkedImage = string | { imageStr?: string; image?: string; data?: { image?: string } };

/** The host's services for mini-apps. The application itself only marks pictures; pages name any method. */
export interface KivMaNativeModule {
  addWatermarkToImage(watermark: Watermark): Promise<WatermarkedImage>;
  /** iOS. */
  checkIsHaveAlbumAuthority(): Promise<boolean>;
  /** Android. */
  checkAndRequestWriteExternalStoragePermission(): Promise<boolean>;
  chooseSource(options?: PictureOptions): Promise<PickedFile[] | undefined>;
  takePicture(options?: PictureOptions): Promise<PickedFile[] | undefined>;
  /** iOS. */
  openSafari(url: string): void;
  /** iOS. */
  exitApp(): void;
  /** Android. */
  openDefaultBrowser(url: string): void;
}

export const getKivMaNativeUtilInfo = () => hostModule<KivMaNativeModule>('KivMaNativeUtil');
