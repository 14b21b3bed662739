import { KivNativeUtil } from '#/host/KivNativeUtil';
import { staticHost } from '#/shell/config';
import { qrCodeTypeEnum } from '#/shell/enums';
import type { AuthorizationCode, CodeRequest } from './customerRecords';

/** Stands in the middle of the code. */
const logo = { uri: `${staticHost}/selvo/codeLogo.png` };

/** A code as a picture; empty when there is nothing to draw. */
export async function codePictureOf(
  { qrCodeType }: Pick<CodeRequest, 'qrCodeType'>,
  { base64Image, qrCodeContent }: AuthorizationCode,
): Promise<string> {
  if (qrCodeType !== qrCodeTypeEnum.QRCODE) return `data:image/jpg;base64,${base64Image ?? ''}`;
  return qrCodeContent ? KivNativeUtil.createQRCodeImage({ content: qrCodeContent, width: 480, logo }) : '';
}
