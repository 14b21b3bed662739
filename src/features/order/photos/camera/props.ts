import type { StyleProp, ViewStyle } from 'react-native';
import type { FourInOneParams, ImageSlot } from '../photoRecords';
import type { PhotoPurpose } from '../purposes';

export interface OCRCameraProps {
  /** What the photo is taken for; without it, a voucher for the cashier. */
  ocrCameraSource?: PhotoPurpose;
  orderId?: string;
  rootOrderId?: string | null;
  customerName?: string;
  /** The photo that it takes the place of. */
  oldImageKey?: string | null;
  rebindFlag?: boolean;
  skuSns?: readonly string[];
  upcCodes?: readonly string[];
  invoiceTitle?: string;
  /** The photo shows four things, each in a frame of its own. */
  fourInOneParams?: FourInOneParams | null;
  isSnImage?: boolean;
  validateParams?: object;
  imgConfigInfoDTO?: ImageSlot;
  imageCheckSwitch?: boolean;
  isImg4Merge1Flag?: boolean;
  /** Of the button that sends the photo. */
  style?: StyleProp<ViewStyle>;
  /** The photo has reached its order. */
  backFunc?: () => void;
  /** The screen was left after a photo that may have reached its order, though its answer got lost. */
  refresh?: () => void;
}
