/*
 * Renders ScannerPage with ZoomCodeScanner if enableZoomAndManualFocus is set, else with
 * MultiCodeScanner; the flag itself isn't passed on.
 */
import { MultiCodeScanner, ZoomCodeScanner } from './MultiCodeScanner';
import { ScannerPage, type ScannerPageProps } from './ScannerPage';

export default function ScanPageV2({
  enableZoomAndManualFocus,
  ...page
}: ScannerPageProps & { enableZoomAndManualFocus?: boolean }) {
  return (
    <ScannerPage {...page} name="ScanPageV2" Scanner={enableZoomAndManualFocus ? ZoomCodeScanner : MultiCodeScanner} />
  );
}
