/** Pictures of the activity verification, always taken together: `import * as ActivityVerificationImages`. */
export { default as cardInputIcon } from 'lucide-react-native/icons/credit-card';
export { default as cardScanIcon } from 'lucide-react-native/icons/scan-barcode';
export {
  CheckIn as appointmentCheckInIcon,
  Customer as customerAvatarIcon,
  Gift as giftVerificationIcon,
  GiftCounter as activityBannerImage,
} from './activityDrawings';
export { ScanBlue as scanIcon } from './coloredIcons';
