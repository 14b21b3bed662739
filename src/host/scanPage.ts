import { firstOnly } from '#/shell/newest';
import { dropHostListeners, setHostListener } from './hostEvents';
import { hostService } from './hostService';

export interface ScanPageOptions {
  title?: string;
  /** Button of the header. */
  rightTxt?: string;
  showFooter?: boolean;
  hideUpTip?: boolean;
  tipText?: string;
  showDownTip?: boolean;
  downTipText?: string;
  hideBtn?: boolean;
  btnText?: string;
  btnType?: string;
  /** Of the field for typing a code. */
  placeholderText?: string;
  keyboardType?: string;
  parseEnable?: boolean;
  vexaCashierPayInfo?: object | null;
}

export interface ScanMessage {
  /** "right" is the header's button. */
  type: 'right' | 'scanData';
  result?: { data: string; isManualInput?: boolean };
}

interface ScanDialog {
  title?: string;
  content?: string;
  cancelBtnText?: string;
  confirmBtnText?: string;
}

/** The part of the general services that shows the scan page. */
export interface ScanPageModule {
  openScanPage(options: ScanPageOptions): Promise<void>;
  closeScanPage(): void;
  restartScan(): void;
  showScanPageDialog(dialog: ScanDialog, onCancel: () => void, onConfirm: () => void): void;
}

const MODULE = 'KivNativeUtil';
const host = () => hostService<ScanPageModule>(MODULE) as ScanPageModule;

const EVENT = 'onReceiveScanMessage';
/** What the scan page has read last. */
let lastCode: string | undefined;

/** A page that has closed, or makes room for another one, isn't heard any more. */
function forget(): void {
  lastCode = undefined;
  dropHostListeners(MODULE, EVENT);
}

/** The scan page of POS terminals, above the application. */
export const scanPage = {
  /** Set `onReceiveScanMessage` once it is open: nobody hears the page before it any more. */
  async openScanPage(options: ScanPageOptions): Promise<void> {
    forget();
    await host().openScanPage(options);
  },
  /** Until scanning goes on, a code that is told again counts once. */
  onReceiveScanMessage: (listener: (message: ScanMessage) => void): void =>
    setHostListener<ScanMessage>(MODULE, EVENT, (message) => {
      const code = message.result?.data;
      if (code !== undefined && code === lastCode) return;
      lastCode = code;
      listener(message);
    }),
  async closeScanPage(): Promise<void> {
    forget();
    await host().closeScanPage();
  },
  /** Goes on scanning after a result that was refused. */
  async restartScan(): Promise<void> {
    lastCode = undefined;
    await host().restartScan();
  },
  /** Nobody waits for the host here: staff may take their time, and only what they press counts. */
  async showScanPageDialog(dialog: ScanDialog, onCancel: () => void, onConfirm: () => void): Promise<void> {
    host().showScanPageDialog(dialog, ...firstOnly(onCancel, onConfirm));
  },
};
