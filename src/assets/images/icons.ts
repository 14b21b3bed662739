/**
 * The application's named pictures; `Picture` draws them. A new one is one line here.
 * Where the name only arrives at run time: `import * as icons from '#/assets/images/icons'`, then `icons[name]`.
 */
export { default as checkedIcon } from 'lucide-react-native/icons/check';
export { default as moreGrayIcon } from 'lucide-react-native/icons/chevron-right';
export { default as errorIcon } from 'lucide-react-native/icons/circle-alert';
export { default as removeIcon } from 'lucide-react-native/icons/circle-x';
export { default as homeItemDefaultIcon } from 'lucide-react-native/icons/layout-grid';
export { default as closeIcon } from 'lucide-react-native/icons/x';
export { AvatarFemale as newHomeHeaderAvatarFemale, AvatarMale as newHomeHeaderAvatarMale } from './avatars';
export {
  EmptyCoupons as emptyIcon6,
  EmptyCustomers as emptyIcon3,
  EmptyData as emptyIcon2,
  EmptyGoods as emptyIcon4,
  EmptyOrders as emptyIcon1,
  EmptySearch as emptyIcon5,
  NoProductPicture as no_product_img,
  Unplugged as unpluggedIcon,
} from './drawings';
