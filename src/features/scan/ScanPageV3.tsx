/*
 * Renders ScannerPage with BottomBarScanner; name and Scanner follow the spread, so they win.
 */
import { BottomBarScanner } from './MultiCodeScanner';
import { ScannerPage, type ScannerPageProps } from './ScannerPage';

export default function ScanPageV3(page: ScannerPageProps) {
  return <ScannerPage {...page} name="ScanPageV3" Scanner={BottomBarScanner} />;
}
