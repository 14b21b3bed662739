import { configFunction, type TenantTable } from '#/i18n/tenant';
import { type QrCodeType, qrCodeTypeEnum } from '#/shell/enums';
import { parseRecord } from '#/shell/utils/records';

/** What a customer is asked to authorize for. */
export interface AuthorizationScene {
  authorizedScene?: number;
  businessTypeCode?: string;
  /** A record, or its JSON text. */
  content?: string | object;
}

const sendsSceneAsItIs: TenantTable<boolean> = { T1: true, default: false };
const codeTypes: TenantTable<QrCodeType> = { T3: qrCodeTypeEnum.SOLARCODE, default: qrCodeTypeEnum.QRCODE };

interface CodeRequest {
  scene?: AuthorizationScene;
  /** 1: phone, 2: terminal. */
  authorizedTool: 1 | 2;
}

/** The request for the code with which a customer authorizes the staff member. */
export function customerAuthGetQRCodeParamsByTenant({ scene = {}, authorizedTool }: CodeRequest) {
  if (configFunction(sendsSceneAsItIs)) return { ...scene, authorizedTool };
  const { authorizedScene, content, ...rest } = scene;
  const record = (typeof content === 'string' ? parseRecord<object>(content) : content) ?? {};
  return {
    ...rest,
    authorizedTool,
    qrCodeType: configFunction(codeTypes),
    content: JSON.stringify({ ...record, authorizedScene }),
  };
}
