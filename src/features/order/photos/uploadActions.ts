import type { ImageSlot, PhotoBinding, PhotoBlob } from './photoRecords';
import type { SaveBindParams } from './purposes';

/** What an upload tells of its end. */
export interface UploadEnds {
  /** The photo is bound, or kept to be bound. */
  callBack?: () => unknown;
  /** The check has refused the photo, but the user may decide otherwise. Some uploads hand over what is to be bound. */
  selfChoiceCallBack?: (message: string, photo?: PhotoBinding) => void;
  /** Whatever came of it, the next photo may follow. */
  finishCallback?: () => void;
}

interface Photo {
  /** One of `PreSignUrlBusinessTypeEnum`. */
  businessType: number;
  saveBindParams: SaveBindParams;
  blob: PhotoBlob;
  orderId?: string;
}

interface FourInOne {
  fourInOneValidateParams?: object | null;
}

export interface OrderPhotoUpload extends UploadEnds {
  payload: Photo & FourInOne & { oldImageKey?: string | null; rootOrderId?: string | null; customerName?: string };
}

export interface SlotPhotoUpload extends UploadEnds {
  payload: Photo &
    FourInOne & {
      oldImageKey?: string | null;
      skipValidate?: boolean;
      validateParams?: object;
      isSensitive?: boolean;
      imageCheckSwitch?: boolean;
      isImg4Merge1Flag?: boolean;
      imgConfigInfoDTO?: ImageSlot;
    };
}

export interface ActivationPhotoUpload extends UploadEnds {
  payload: Photo;
}

export interface NumberedPhotoUpload extends UploadEnds {
  payload: Photo & { skuSns?: readonly string[]; oldImageKey?: string | null };
}

export interface VoucherUpload extends UploadEnds {
  payload: Pick<Photo, 'blob' | 'saveBindParams'>;
}
