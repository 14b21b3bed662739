/** Pictures of the checkout. All together: `import * as OrderCheckoutImages`. */
export { default as scanIcon } from 'lucide-react-native/icons/scan-line';
export {
  ArrowDownGray as arrowDownIcon,
  ArrowUpGray as arrowUpIcon,
  MoreGray as moreGrayIcon,
  ScanRed as scanRedIcon,
  TipOrange as tipIcon,
} from './coloredIcons';
export {
  DepositVoucher as dailyDepositTagIcon,
  DepositVoucherHK as dailyDepositHKTagIcon,
  EmptyDeposits as orderDailyDepositEmptyIcon,
} from './depositDrawings';
