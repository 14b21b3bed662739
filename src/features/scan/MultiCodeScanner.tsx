import { BottomBarMask } from './BottomBarMask';
import { CodeScanner, type ScannerProps } from './CodeScanner';
import { ScanMask } from './ScanMask';

/** The scanner for whole pages and for screens of their own. */
export const MultiCodeScanner = (props: ScannerProps) => <CodeScanner {...props} Mask={ScanMask} />;

/** The same with the camera's zoom, and its focus where the picture is touched. */
export const ZoomCodeScanner = (props: ScannerProps) => <CodeScanner {...props} Mask={ScanMask} canZoom />;

/** The same with a bar of controls at the foot. */
export const BottomBarScanner = (props: ScannerProps) => <CodeScanner {...props} Mask={BottomBarMask} />;
