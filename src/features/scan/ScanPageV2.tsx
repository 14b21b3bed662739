import { ScannerPage, type ScannerPageProps } from './ScannerPage';
import { MultiCodeScanner, ZoomCodeScanner } from './shared/MultiCodeScanner';

export default function ScanPageV2({
  enableZoomAndManualFocus,
  ...page
}: ScannerPageProps & { enableZoomAndManualFocus?: boolean }) {
  return (
    <ScannerPage {...page} name="ScanPageV2" Scanner={enableZoomAndManualFocus ? ZoomCodeScanner : MultiCodeScanner} />
  );
}
