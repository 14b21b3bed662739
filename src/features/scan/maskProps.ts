import type { ReactNode, Ref } from 'react';
import type { TextInputProps } from 'react-native';
import type { NavigationBarProps } from '#/components/page/NavigationBar';

/** The payment that a code is scanned for, its amounts in hundredths. */
export interface PayInfo {
  payAmount?: number;
  orderNo?: string;
  actualPayment?: number;
  activityDiscountAmount?: number;
}

export const scanBottonType = { flashlight: 'flashlight', manualInput: 'manualInput' } as const;

/** A control at the foot; one of another type draws itself. */
export interface BottomItem {
  type: string;
  renderItem?: () => ReactNode;
}

/** What owners may lay over the camera, beside the attributes of the page's bar. */
export interface PageAttributes extends NavigationBarProps {
  contentCon?: () => ReactNode;
  bottomCons?: readonly BottomItem[];
  footerCon?: () => ReactNode;
}

/** How the page around a scan window looks. */
export interface MaskOptions {
  headerText?: string;
  headerRightBtnText?: string;
  btnCallback?: () => void;
  otherPageContainerAttribute?: PageAttributes;
  hideUpTip?: boolean;
  tipText?: string;
  showDownTip?: boolean;
  downTipText?: string;
  hideBtn?: boolean;
  btnText?: string;
  /** What the button does; there is only "manualInput". */
  btnType?: string;
  placeholderText?: string;
  keyboardType?: string;
  dialogTitleText?: string;
  vexaCashierPayInfo?: PayInfo | null;
}

export interface MaskHandle {
  initManualInputText: (text: string) => void;
  openDialog: (isOpen: boolean) => void;
}

/** What a scanner gives to what lies over its camera. */
export interface MaskProps extends MaskOptions {
  needRecheckSingleResult: boolean;
  mantleColor: string;
  /** The camera looks for codes. */
  isAnimActive: boolean;
  hasTorch: boolean;
  isTorchOn: boolean;
  switchTorch: () => void;
  pauseScan: () => void;
  resumeScan: () => void;
  manualInputCallback: (text: string) => void;
  backCallback: () => void;
  ref: Ref<MaskHandle>;
}

export type KeyboardType = TextInputProps['keyboardType'];
