import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { QrCodeType } from '#/shell/enums';
import type { ShareRequest } from '../detail/productDetailService';
import type { ProductShare } from '../detail/productRecords';
import type { ShareChannels } from '../tenant/shareTenant';

/** What a code that isn't a product's is asked for with. */
export interface CodeRequest {
  qrCodeType?: QrCodeType;
  [field: string]: unknown;
}

export interface ShareLayerProps {
  /** What is shared, as the tracks tell it apart. */
  type?: 'preStore' | 'product' | 'productCollection';
  /** How the picture is made: any other value gets its code by the QR parameters. */
  shareType?: 'product' | 'productCollection' | (string & {});
  /** A whole picture of the caller's own, code and all. */
  poster?: ReactNode;
  show?: boolean;
  /** Closes the layer. */
  onHide?: () => void;
  /** Texts on the picture. */
  showData?: { shareTitle?: string; userName?: string | null };
  wxQRParams?: CodeRequest | null;
  qywxQRParams?: CodeRequest | null;
  wxParams?: ShareRequest;
  qyWxParams?: ShareRequest;
  /** What the opener has fetched. */
  productShareInfo?: Partial<ProductShare> | null;
  shareChannelConfig?: Partial<ShareChannels>;
  /** More fields for the track of a copied link. */
  copyLinkExtras?: object;
  shareWXStyle?: StyleProp<ViewStyle>;
  shareSaveStyle?: StyleProp<ViewStyle>;
}
