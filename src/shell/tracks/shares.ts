/*
 * Makes the reporting functions for sharing single products, batches of products and activities.
 */
import { click } from './events';

/**
 * Page and area are the same for all three kinds of sharing, so the action must be unique among
 * them: it alone tells the positions apart and also becomes `cls`. For `productCopyLinkClick` the
 * position ends in `.SharePage.buttons.productCopyLinkClick`, and `cls` is
 * `W_Selvo_productCopyLinkClick`.
 */
const shareClick = (action: string, label: string) => click('SharePage', 'buttons', action, label);

export const setProductSavePictureClick = shareClick('productSavePictureClick', '商品分享-保存图片点击埋点');
export const setProductShareToWeChatClick = shareClick('productShareToWeChatClick', '商品分享-分享到微信点击埋点');
export const setProductShareToWeComClick = shareClick('productShareToWeComClick', '商品分享-分享到企业微信点击埋点');
export const setProductCopyLinkClick = shareClick('productCopyLinkClick', '商品分享-复制链接点击埋点');

/**
 * The batch actions carry `Batch` in their names, which keeps them distinct from those for a
 * single product.
 */
export const setProductBatchShareSavePictureClick = shareClick(
  'productBatchShareSavePictureClick',
  '商品批量分享-保存图片点击埋点',
);
export const setProductBatchShareWeChatClick = shareClick(
  'productBatchShareWeChatClick',
  '商品批量分享-分享到微信点击埋点',
);
export const setProductBatchShareWeComClick = shareClick(
  'productBatchShareWeComClick',
  '商品批量分享-分享到企业微信点击埋点',
);

export const setPreExistingActivitiesSavePictureClick = shareClick(
  'preExistingActivitiesSavePictureClick',
  '预存活动分享-保存图片点击埋点',
);
export const setPreExistingActivitiesWeChatClick = shareClick(
  'preExistingActivitiesWeChatClick',
  '预存活动分享-分享到微信点击埋点',
);
export const setPreExistingActivitiesWeComClick = shareClick(
  'preExistingActivitiesWeComClick',
  '预存活动分享-分享到企业微信点击埋点',
);
export const setPreExistingActivitiesCopyLinkClick = shareClick(
  'preExistingActivitiesCopyLinkClick',
  '预存活动分享-复制链接点击埋点',
);
