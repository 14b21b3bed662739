import type { IntentionsListInfo } from '#/features/session/commonState';
import { qrCodeTypeEnum, scanTypeCode } from '#/shell/enums';
import { parseRecord } from '#/shell/utils/records';
import { qrPicture } from '../core/qrPicture';
import type { Answer, GatewayFunctions } from '../core/types';
import { categoryPathOf, type Goods, kindOf, mixedGoods } from '../product/data/goods';
import { obstacleOf, placeOf, someGoods } from '../product/data/goodsInStore';
import { storeOf } from '../session/storeOf';
import { consentCodeOf, giveConsent, makeConsentCode, sendMessageCode, takeMessageCode } from './data/customerConsents';
import { customerByPhone, customerOf, isPhone, registerCustomer } from './data/customers';

interface CodeScene {
  shopId?: number | string;
  /** An order that the customer is to complete. */
  tempBillCode?: string;
  /** A contract that the customer is to confirm. */
  contractCode?: string;
  /** An activity under which the customer is to pay ahead. */
  activityCode?: string;
}

interface CodeRequest {
  /** A record as JSON, or the record. */
  content?: string | CodeScene;
  qrCodeType?: number;
  qrcodeType?: number;
}

const codeExpired = { success: false, resCode: 'RA0410', message: '二维码已过期，请刷新' };

interface PhoneRequest {
  /** 0: registration, 1: consent. */
  sceneType: number;
  areaCode: string;
  mobile: string;
  captcha?: string;
}

/** Why a phone number doesn't serve, or nothing. */
function refusalOf({ sceneType, areaCode, mobile }: PhoneRequest): Answer | undefined {
  if (!isPhone(areaCode, mobile)) return { success: false, resCode: 'RA0400', message: '手机号格式不正确' };
  const isKnown = customerByPhone(areaCode, mobile) !== undefined;
  if (Number(sceneType) === 0)
    return isKnown ? { success: false, resCode: 'RA0409', message: '该手机号已注册，请返回用手机号授权' } : undefined;
  return isKnown ? undefined : { success: false, resCode: 'X20602', message: '该手机号还没有账号' };
}

const phoneOf = ({ areaCode, mobile }: PhoneRequest) => `${Number(areaCode)} ${mobile}`;

/** The list that a customer has put together at a screen in the store. */
function intentionsOf(shopId: unknown): IntentionsListInfo {
  const place = placeOf({ shopId });
  // Some were still for sale when they were chosen.
  const gone = mixedGoods().filter((one) => one.picture && obstacleOf(one, place));
  const goods = [...someGoods(28, 4, place), ...gone.slice(0, 2)];
  const items = goods.map(({ skuId }, at) => ({ sku: skuId, num: at % 7 === 3 ? 2 : 1 }));
  const groups: Record<string, typeof items> = { 全部: items };
  for (const [at, item] of items.entries()) {
    const name = categoryPathOf(kindOf(goods[at] as Goods))[0].cateName;
    groups[name] = [...(groups[name] ?? []), item];
  }
  return groups;
}

/** The page that opens on the phone which scans the code. */
function linkOf({ tempBillCode, contractCode, activityCode }: CodeScene, qrCodeUuid: string): string {
  const link = (page: string, subject: Record<string, string>) =>
    `https://m.selvo.example/${page}?${new URLSearchParams(subject)}`;
  if (tempBillCode) return link('order', { code: tempBillCode });
  if (contractCode) return link('contract', { code: contractCode });
  if (activityCode) return link('prepay', { activity: activityCode });
  return link('authorize', { code: qrCodeUuid });
}

/** How a customer agrees to be served: with their phone's camera, or with a code sent to it. */
export const customerConsentFunctions: GatewayFunctions = {
  'app.qrcode.getWxMiniprogramQRCode'({ content, qrCodeType, qrcodeType }: CodeRequest, call) {
    const scene = typeof content === 'string' ? parseRecord<CodeScene>(content) : content;
    const { qrCodeUuid } = makeConsentCode(Number(scene?.shopId ?? storeOf(call)?.id), call.pin ?? '');
    const text = linkOf(scene ?? {}, qrCodeUuid);
    const isDrawnThere = (qrCodeType ?? qrcodeType) === qrCodeTypeEnum.QRCODE;
    return { data: { qrCodeUuid, ...(isDrawnThere ? { qrCodeContent: text } : { base64Image: qrPicture(text) }) } };
  },
  'app.authorize.getBindResultByQrCodeUuid'({ qrCodeUuid }: { qrCodeUuid: string }) {
    const code = consentCodeOf(qrCodeUuid);
    return code ? { data: code.answers.map((answer) => ({ qrCodeUuid, ...answer })) } : codeExpired;
  },

  'app.mobile.applyCaptcha'(request: PhoneRequest) {
    const refusal = refusalOf(request);
    if (refusal) return refusal;
    sendMessageCode(phoneOf(request));
    return { data: true };
  },
  'app.mobile.verifyCaptcha'(request: PhoneRequest, call) {
    const { areaCode, mobile, captcha } = request;
    const refusal = refusalOf(request);
    if (refusal) return refusal;
    if (!takeMessageCode(phoneOf(request), captcha))
      return { success: false, resCode: 'RA0411', message: '验证码不正确或已过期' };
    const { pin } = customerByPhone(areaCode, mobile) ?? registerCustomer(areaCode, mobile);
    giveConsent(pin, storeOf(call)?.id ?? 0);
    return { data: pin };
  },

  /** Reads the member code on a customer's phone, or the code of a screen in the store. */
  'app.qrcode.scan'({ scanType, content, isIntentionsList }: Record<string, unknown>, call) {
    const shopId = storeOf(call)?.id ?? 0;
    if (isIntentionsList) return { data: { intentionInfo: intentionsOf(shopId) } };
    if (scanType === scanTypeCode.largeScreen) return { data: {} };
    const pin = parseRecord<{ pin?: string }>(String(content))?.pin ?? String(content);
    if (!customerOf(pin)) return { success: false, resCode: 'RA0404', message: '会员码无效，请顾客刷新后重试' };
    giveConsent(pin, shopId);
    return { data: { pin } };
  },
};
