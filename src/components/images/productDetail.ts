/**
 * Pictures of products; a name with "HK" at its end is the Hong Kong tenant's own picture for the name without it.
 * All together, to look one up by its name: `import * as ProductDetailImages`.
 */
export { default as more_black } from 'lucide-react-native/icons/chevron-right';
export { default as affiliateCommission } from 'lucide-react-native/icons/handshake';
export { default as productDetail_iconPrice2 } from 'lucide-react-native/icons/wallet';
export { QuestionPurple as purpleWarning } from './coloredIcons';
export { NoProductPicture as no_product_img } from './drawings';
export {
  EducationPrice as appleEduPic,
  EducationPriceHK as appleEduPicHK,
  FansPrice as fansPriceIcon,
  FansPriceHK as fansPriceIconHK,
  MarketGoods as marketOwnProduct,
  MarketGoodsHK as marketOwnProductHK,
  NewPrice as newPriceIcon,
  NewPriceHK as newPriceIconHK,
  OwnGoods as quorlaProduct,
  OwnGoodsHK as quorlaProductHK,
  PickUp as zitiIcon,
  PickUpHK as zitiIconHK,
} from './productTags';
