import { toast } from '#/components/common/KivToast';
import type { PrivateNumber, PrivateNumberQuery } from '../records';
import * as service from './trackingDetailService';

interface NumberRequest {
  params: PrivateNumberQuery;
  callBack?: (data?: PrivateNumber | null) => void;
}

/** Asks for a number that leads to a customer without showing theirs. */
export async function getPrivateNumber({ params, callBack }: NumberRequest): Promise<void> {
  const answer = await service.getPrivateNumber({ ...params, newVersionFlag: 1 });
  if (answer.success) callBack?.(answer.data);
  else toast(answer.resCodeToMessage || '系统开小差了，请稍后重试～～', 2000);
}
