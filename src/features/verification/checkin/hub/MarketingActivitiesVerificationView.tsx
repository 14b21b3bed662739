import { useState } from 'react';
import { shouldUseNewActivityVerificationPage } from '../../verificationTenant';
import { ActivityVerificationByTenant } from './ActivityVerificationByTenant';
import { CheckInScanner } from './CheckInScanner';
import { VerificationMenu } from './VerificationMenu';

/** Where staff begin when a customer comes for an activity: to collect gifts, or to a visit that was booked. */
export default function MarketingActivitiesVerificationView({ needReloadId = 0 }: { needReloadId?: number }) {
  /** The return to this page in which the scanner was opened. The next one finds the menu. */
  const [scannedSince, setScannedSince] = useState<number>();
  if (shouldUseNewActivityVerificationPage()) return <ActivityVerificationByTenant />;
  if (scannedSince === needReloadId) return <CheckInScanner onClose={() => setScannedSince(undefined)} />;
  return <VerificationMenu onScan={() => setScannedSince(needReloadId)} />;
}
