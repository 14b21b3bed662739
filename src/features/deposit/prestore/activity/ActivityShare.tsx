/*
 * Packs an activity and the staff member who shares it into the content of a code, and hands that
 * to the tenant's share layer. Both kinds of QR parameters get the same object.
 */
import { getQrCodeBusinessTypeCode } from '#/features/customer/auth/codeTypes';
import { ShareLayerByTenant } from '#/features/product/share/ShareLayerByTenant';
import { qrCodeBusinessTypeCodeEnum } from '#/shell/enums';
import { useSelect } from '#/shell/store';
import type { PrestoreActivity, ShareSource } from '../prestoreRecords';

interface Props extends ShareSource {
  activity: PrestoreActivity;
  /** Where the customers will have come from. */
  activitySource?: string;
  onHide: () => void;
}

/** A picture with a code, under which customers pay ahead by themselves. */
export function ActivityShare({ activity, onHide, ...sources }: Props) {
  const { shopId, pin, userName } = useSelect((state) => state.Common.userInfo);
  // The rest props hold the activity source and the share fields. JSON.stringify drops undefined
  // ones, so a share without a source has no activitySource key.
  const code = {
    businessTypeCode: getQrCodeBusinessTypeCode(qrCodeBusinessTypeCodeEnum.PRESTOREDACTIVITY),
    content: JSON.stringify({ activityCode: activity.code, shopId, pin, ...sources }),
  };
  return (
    <ShareLayerByTenant
      show
      type="preStore"
      showData={{ shareTitle: activity.name, userName }}
      wxQRParams={code}
      qywxQRParams={code}
      onHide={onHide}
    />
  );
}
