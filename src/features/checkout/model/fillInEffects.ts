import { sayFailure } from '#/components/dialog/sayFailure';
import { handleQrCodeBusinessType, handleQrCodeType } from '#/features/customer/auth/codeTypes';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { handleCatchError } from '#/net/errors';
import { request } from '#/net/request';
import type { ServiceResult } from '#/net/result';
import { Actions } from '#/shell/Actions';
import { qrCodeBusinessTypeCodeEnum } from '#/shell/enums';
import type { Effects } from '#/shell/store';
import { parseRecord } from '#/shell/utils/records';
import { covered } from './operate';

/** What the code tells the customer's phone. */
export interface FillInContent {
  ssChannel: 1;
  /** 1: normal sale, 2: sample, 5: education sale, 10: clearance. */
  ssType: number;
  customerPin: string;
  shopId: string;
  /** Of the order that is to be completed. */
  tempBillCode: string;
  corvaneStoreId: '';
  /** Of samples and clearance goods. */
  sampleCode?: string | null;
}

interface FillInCode {
  businessTypeCode: string;
  /** `FillInContent`, as a rule as JSON text. */
  content: string | FillInContent;
  qrcodeType?: number;
}

interface DrawnCode {
  qrCodeContent?: string;
  base64Image?: string;
}

const createMiniQrcode = (data: FillInCode) =>
  request<DrawnCode>({
    sys: 'tarnGW',
    url: 'app.qrcode.getWxMiniprogramQRCode',
    method: 'POST',
    data,
  });

/** The gateway has drawn the code, or leaves that to the host. */
async function pictureOf({ success, data }: ServiceResult<DrawnCode>): Promise<string | undefined> {
  if (!success) return undefined;
  if (data?.qrCodeContent) {
    const drawing = KivNativeUtil.createQRCodeImage({ content: data.qrCodeContent, width: 240 });
    return drawing.catch((error: unknown) => {
      handleCatchError('createProvisionalMiniQrcode', error);
      return undefined;
    });
  }
  return data?.base64Image && `data:image/png;base64,${data.base64Image}`;
}

interface CodeRequest {
  payload: FillInCode;
  /** Frees the caller's button. As long as the code shows, it stays locked, unless `jumpWithoutLock` is set. */
  finishCallback?: () => void;
  jumpWithoutLock?: boolean;
}

/** Shows the customer a code for an order. Over another page than the one that has asked, it doesn't open any more. */
export async function createProvisionalMiniQrcode(
  { payload, finishCallback, jumpWithoutLock = false }: CodeRequest,
  { put, isStillOnTop }: Effects,
): Promise<void> {
  let isShown = false;
  try {
    const params = handleQrCodeType(handleQrCodeBusinessType(payload, qrCodeBusinessTypeCodeEnum.PROVISIONALORDER));
    const answer = await covered(() => createMiniQrcode(params));
    const miniQrcode = await pictureOf(answer);
    if (!isStillOnTop()) return;
    if (!miniQrcode) {
      sayFailure(answer, 'systemErrorPleaseTryAgainLater');
      return;
    }
    put({ type: 'CustomersFilInOrders/setMiniQrcode', miniQrcode });
    const { content } = payload;
    const orderType = (typeof content === 'string' ? parseRecord<FillInContent>(content) : content)?.ssType;
    Actions.push({ routeName: 'CustomersFilInOrders', props: { orderType } });
    isShown = true;
  } finally {
    if (!isShown || jumpWithoutLock) finishCallback?.();
  }
}
