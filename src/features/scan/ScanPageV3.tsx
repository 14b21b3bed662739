import { ScannerPage, type ScannerPageProps } from './ScannerPage';
import { BottomBarScanner } from './shared/MultiCodeScanner';

export default function ScanPageV3(page: ScannerPageProps) {
  return <ScannerPage {...page} name="ScanPageV3" Scanner={BottomBarScanner} />;
}
