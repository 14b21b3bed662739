import { KivLoading } from '#/components/dialog/KivLoading';
import { sensitiveInfoDecrypt } from '#/features/customer/auth/sensitiveInfo';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import {
  IntentionTagEnum,
  type Lead,
  type PrivateNumber,
  type PrivateNumberQuery,
  TrackingSheetStatusEnum,
} from '../followUpRecords';
import { sayWhy } from '../sayWhy';
import * as service from './trackingDetailService';

const loads = newestOnly();

/** Opens a lead, and tells whether it is there; nothing where another question came after it, or its page has closed. */
export async function getTrackingDetail(
  { params }: { params: service.LeadQuery },
  { put, select, isStillOnTop }: Effects,
): Promise<boolean | undefined> {
  const lead = () => select((state) => state.trackingDetail.trackingDetail);
  const isNewest = loads.begin();
  const before = lead();
  const answer = await KivLoading.during(() => service.getTrackingDetail(params));
  // Closing a lead empties the model; one that lies below may have asked already.
  if (!isNewest() || (lead() !== before && !isStillOnTop())) return undefined;
  if (!answer.success) sayWhy(answer);
  const data = answer.success && answer.data;
  const trackingDetail: Partial<Lead> = data ? { ...data, trackCode: params.trackCode } : {};
  const { pending } = TrackingSheetStatusEnum;
  const { intention } = IntentionTagEnum();
  const trackDetailItems = (trackingDetail.trackDetailItems ?? []).filter(
    ({ intentionTag, status }) => intentionTag === intention.key || status === pending,
  );
  put({ type: 'trackingDetail/updateState', payload: { trackingDetail, trackDetailItems } });
  return Boolean(data);
}

interface NumberRequest {
  params: PrivateNumberQuery;
  callBack?: (data?: PrivateNumber | null) => void;
}

/** Asks for a number that leads to a customer without showing theirs. */
export async function getPrivateNumber({ params, callBack }: NumberRequest): Promise<void> {
  const answer = await service.getPrivateNumber({ ...params, newVersionFlag: 1 });
  if (answer.success) callBack?.(answer.data);
  else sayWhy(answer);
}

interface RealNumberRequest {
  params: { customerTrackDetailId: string; customerPhoneEncrypt: string };
  callBack?: (phone: string) => void;
}

/** The customer's own number. It is asked for once, and forgotten when the lead closes. */
export async function getRealNumber(
  { params: { customerTrackDetailId, customerPhoneEncrypt }, callBack }: RealNumberRequest,
  { put, select, isStillOnTop }: Effects,
): Promise<void> {
  const known = () => select((state) => state.trackingDetail.realNumberInfo);
  const before = known()[customerTrackDetailId];
  if (before) return callBack?.(before);
  const answer = await sensitiveInfoDecrypt({ customerPhoneEncrypt });
  if (!isStillOnTop()) return;
  if (!answer.success) return sayWhy(answer);
  const phone = answer.data?.customerPhone ?? '';
  put({
    type: 'trackingDetail/updateState',
    payload: { realNumberInfo: { ...known(), [customerTrackDetailId]: phone } },
  });
  callBack?.(phone);
}
