/*
 * Maps what is shared, and then the way it leaves the layer, to the function that reports it. The
 * share layer picks a row once by its type, and looks up the way when the user acts.
 */
import * as shares from '#/shell/tracks/shares';
import type { ShareChannel } from './shareApps';
import type { ShareLayerProps } from './shareRecords';

type Way = ShareChannel | 'save' | 'copy';
type Track = (data: Record<string, unknown>) => void;

/**
 * Ways may be absent: a collection has no entry for copying, so callers have to use an optional
 * call.
 */
export const shareTracks: Record<NonNullable<ShareLayerProps['type']>, Partial<Record<Way, Track>>> = {
  preStore: {
    save: shares.setPreExistingActivitiesSavePictureClick,
    workWX: shares.setPreExistingActivitiesWeComClick,
    wx: shares.setPreExistingActivitiesWeChatClick,
    copy: shares.setPreExistingActivitiesCopyLinkClick,
  },
  product: {
    save: shares.setProductSavePictureClick,
    workWX: shares.setProductShareToWeComClick,
    wx: shares.setProductShareToWeChatClick,
    copy: shares.setProductCopyLinkClick,
  },
  productCollection: {
    save: shares.setProductBatchShareSavePictureClick,
    workWX: shares.setProductBatchShareWeComClick,
    wx: shares.setProductBatchShareWeChatClick,
  },
};
