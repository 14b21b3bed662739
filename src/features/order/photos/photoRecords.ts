import type { SaveBindParams } from './purposes';

/** A file of the device; the platform keeps its name beside the content. */
export type PhotoBlob = Blob & { data?: { name?: string } };

/** A photo in storage. */
export interface StoredPhoto {
  imageKey: string;
  imageUrl: string;
  imageInternalUrl?: string;
  imageBucket?: string;
  /** Names it where it is private. */
  objectId?: string;
  imageHash?: string;
}

/** Binds a photo to what it belongs to. */
export interface PhotoBinding extends Partial<StoredPhoto>, Partial<SaveBindParams> {
  businessOrderNum?: string;
  /** The photo that it takes the place of. */
  oldImageKey?: string | null;
  originalImageUrl?: string | null;
  rebindFlag?: boolean;
  newVersionFlag?: boolean;
  /** Checks that have refused it, joined by ",": the user binds it all the same. */
  validFlag?: string;
}

/** A place for photos that the gateway arranges for an order, or for one of its lines. */
export interface ImageSlot {
  id?: string | number;
  /** One of `ValidateTypeEnum`. */
  imageType: number;
  imageTypeName?: string | null;
  /** 1 when left out. */
  imageNumLimit?: number | string | null;
  /** Addresses, or object ids where photos are private. */
  imgUrlList?: readonly string[] | null;
  /** An example, and what there is to say about it. */
  imageUrl?: string;
  imageDesc?: string;
  /** Takes one photo of four things. */
  isImg4Merge1Flag?: boolean;
}

/** The most photos that a place takes. */
export const roomIn = ({ imageNumLimit }: ImageSlot): number => Number(imageNumLimit) || 1;

/** What the check of a photo of four things has to know. */
export interface FourInOneParams {
  type: number;
  sceneType: number;
  dealTime?: string;
  skuSns: readonly string[];
  imei1: string;
  imei2: string;
}

/** The purposes of the photos that together prove an activation. */
export type ActivationPhoto = 'productUrl' | 'outerPackagingUrl' | 'productAndOuterPackagingUrl';
