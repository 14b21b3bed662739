/*
 * Supplies the four steps for clearing a phone before it is handed over; GuidePage lays them out.
 */
import CloudUpload from 'lucide-react-native/icons/cloud-upload';
import Eraser from 'lucide-react-native/icons/eraser';
import Handshake from 'lucide-react-native/icons/handshake';
import LogOut from 'lucide-react-native/icons/log-out';
import Smartphone from 'lucide-react-native/icons/smartphone';
import { GuidePage } from './GuidePage';

/**
 * Backup stands before signing out and erasing, and the numbers shown follow this order.
 */
const steps = [
  { icon: CloudUpload, title: 'guideBackup', text: 'guideBackupText' },
  { icon: LogOut, title: 'guideSignOut', text: 'guideSignOutText' },
  { icon: Eraser, title: 'guideErase', text: 'guideEraseText' },
  { icon: Handshake, title: 'guideHandOver', text: 'guideHandOverText' },
] as const;

/** What to do with a phone before it is traded in. */
export default function Compass2() {
  // At a width of 390 the content is 1127 high, half of what is given here.
  return <GuidePage title="mobileDigitalGuide" drawing={Smartphone} height={2254} steps={steps} />;
}
