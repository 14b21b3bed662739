import { hostModule } from '#/shell/hostModule';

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

/** The host's services for mini-apps. Pages name its methods; the application itself uses these. */
export interface KivMaNativeModule {
  addWatermarkToImage(watermark: Watermark): Promise<WatermarkedImage>;
}

export const getKivMaNativeUtilInfo = () => hostModule<KivMaNativeModule>('KivMaNativeUtil');
