/**
 * The application's named pictures; `Picture` draws them. A new one is one line here.
 * Where the name only arrives at run time: `import * as icons from './icons'`, then `icons[name]`.
 */
export { default as icon_clean_black } from 'lucide-react-native/icons/brush-cleaning';
export { default as checkedIcon } from 'lucide-react-native/icons/check';
export { default as errorIcon } from 'lucide-react-native/icons/circle-alert';
export { default as removeIcon } from 'lucide-react-native/icons/circle-x';
export { default as moneyIcon } from 'lucide-react-native/icons/coins';
export { default as homeItemDefaultIcon } from 'lucide-react-native/icons/layout-grid';
export { default as newHomeProductListCps } from 'lucide-react-native/icons/share-2';
export { default as closeIcon } from 'lucide-react-native/icons/x';
export { AvatarFemale as newHomeHeaderAvatarFemale, AvatarMale as newHomeHeaderAvatarMale } from './avatars';
export { customerAuth_iconTips, customerAuth_iconTipsClose } from './customerAuth';
export {
  EmptyCoupons as emptyIcon6,
  EmptyCustomers as emptyIcon3,
  EmptyData as emptyIcon2,
  EmptyGoods as emptyIcon4,
  EmptyMessages as emptyMessage,
  EmptyOrders as emptyIcon1,
  EmptySearch as emptyIcon5,
  OnlyOnComputers as flow_msg_fail,
  TabCorner as newHomeProductListTabChecked,
  Unplugged as unpluggedIcon,
} from './drawings';
export {
  appealFailedIcon,
  appealingIcon,
  appealSucceedIcon,
  deductionPointsIcon,
  deleteIcon,
  myPointsIcon,
  pointsIssueIcon,
} from './employeePoint';
export {
  arrowDownIcon,
  dailyDepositHKTagIcon,
  dailyDepositTagIcon,
  moreGrayIcon,
  orderDailyDepositEmptyIcon,
} from './orderCheckout';
export { filterIcon, filterRedIcon } from './prestore';
export { no_product_img, productDetail_iconPrice2, purpleWarning } from './productDetail';
export {
  TriangleDown as triangleDownIcon,
  TriangleLeft as triangleLeftDisabledIcon,
  TriangleRight as triangleRightIcon,
} from './triangles';
