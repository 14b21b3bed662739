/*
 * Exchanges coupons of outside platforms for the store's own coupons or benefits. `lookUp` finds
 * the coupons of a code and seals who asked for what into a token; `verify` needs that token and
 * the sealed coupon ids to store verifications. The other handlers list, show and revoke those
 * records, limited to the caller's shop. Status and deadlines are worked out from the record on
 * each call, so nothing has to be updated as time passes.
 */
import dayjs from 'dayjs';
import type {
  CouponItem,
  CouponLookup,
  CouponQuery,
  EmailRequest,
  RecordsQuery,
  VerificationDetail,
  VerificationInvoice,
  VerificationKey,
  VerificationRecord,
  VerifyRequest,
  VerifyResult,
} from '#/features/verification/coupons/couponRecords';
import { parseRecord } from '#/shell/utils/records';
import { refused } from '../cart/cartAdd';
import { pageFrom0 } from '../core/pageFrom';
import { seal, unseal } from '../core/sealed';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { customerOf, maskedPhone } from '../customer/data/customers';
import { workplaceOf } from '../session/data/workplaces';
import { type PlatformCoupon, platformCodeOf } from './data/couponVerifCodes';
import {
  ageOf,
  isVerified,
  keepVerifications,
  revokeVerification,
  VALID,
  type Verification,
  verificationsOf,
} from './data/couponVerifRecords';

const DAY = 'YYYY.MM.DD';
/** How long what was given can be taken back, in days. */
const REVOCABLE = 30;

/**
 * Undefined for a caller without a shop; `verify` refuses that, and the record handlers then find
 * nothing.
 */
const shopOf = (call: Call) => workplaceOf(call.pin, call.tenant).shopId;
const phoneOf = (pin: string) => maskedPhone(customerOf(pin)?.phone ?? '');
/** Number of what a coupon gave. */
export const codeOf = ({ gives, id }: PlatformCoupon) => `${gives === 'equity' ? 'QY' : 'VX'}${id.slice(-9)}`;

/**
 * The dates move with the current day, from 10 days back to 50 days ahead. The sealed id is what
 * `verify` later accepts as the choice of this coupon.
 */
function couponItem(coupon: PlatformCoupon): CouponItem {
  return {
    couponId: coupon.id,
    couponName: coupon.name,
    couponAmount: coupon.amount,
    effectiveStartTime: dayjs().subtract(10, 'day').format(DAY),
    effectiveEndTime: dayjs().add(50, 'day').format(DAY),
    encryptedCode: seal('coupon', coupon.id),
    activityKey: coupon.gives,
    channelSkuId: coupon.id.slice(0, 6),
    channelSkuName: coupon.name,
  };
}

function lookUp({ channelId, customerPin, qrCode, originalCode = '' }: CouponQuery): Answer {
  // Matches the bare number as well as the full scanned address, but only within the given
  // channel.
  const found = platformCodeOf(channelId, qrCode ?? originalCode);
  if (!found) return refused('未找到该券码，请核对平台和券码');
  // The token ties channel, customer and number together, so that `verify` need not believe the
  // request about them. Coupons already verified are left out, which can leave an empty list
  // rather than a refusal.
  const data: CouponLookup = {
    verifyToken: seal('verification', JSON.stringify({ channelId, customerPin, number: found.number })),
    channelOrderId: `TG${found.number}`,
    enableCouponList: found.coupons.filter(({ id }) => !isVerified(id)).map(couponItem),
  };
  return { data };
}

function verify({ verifyToken = '', coupons, invoiceInfoDTO, ...request }: VerifyRequest, call: Call): Answer {
  const shopId = shopOf(call);
  // A token that cannot be opened or parsed ends up as an empty record; the missing customer is
  // then refused below.
  const {
    channelId = '',
    customerPin,
    number = '',
  } = parseRecord<Record<string, string>>(unseal('verification', verifyToken) ?? '') ?? {};
  // The customer named in the request must be the one the token was made for.
  if (!shopId || !customerPin || customerPin !== request.customerPin) return refused('券码已失效，请重新扫描');
  const ids = coupons.map(({ encryptedCode }) => unseal('coupon', encryptedCode));
  const chosen = platformCodeOf(channelId, number)?.coupons.filter(({ id }) => ids.includes(id)) ?? [];
  // The lengths differ when a code is unreadable, belongs to another number or is sent twice: the
  // same coupon twice makes two ids but one match. An empty choice is refused too.
  if (!chosen.length || chosen.length !== ids.length) return refused('券码已失效，请重新扫描');
  // Tested again because another call may have verified a coupon since the lookup. One such coupon
  // refuses the whole choice, so nothing is stored in part.
  if (chosen.some(({ id }) => isVerified(id))) return refused('该券已核销');
  // Copies the coupon into the record, so later reads of it do not go back to the platform's list.
  keepVerifications(chosen.map((coupon) => ({ ...coupon, channelId, shopId, customerPin, invoice: invoiceInfoDTO })));
  const data: VerifyResult = {
    customerPhone: phoneOf(customerPin),
    coupons: chosen.map((coupon) => ({ couponName: coupon.name, vexaCouponCode: codeOf(coupon) })),
  };
  return { data };
}

/**
 * `revokeAble` is also what `revoke` goes by, so the client's button and the server agree. At an
 * age of 29 days a record can still be taken back, at 30 no longer.
 */
const recordOf = (one: Verification): VerificationRecord => ({
  verificationId: one.verificationId,
  channelId: one.channelId,
  verifyStatus: one.isRevoked ? '20' : '10',
  verifyStatusName: one.isRevoked ? '已撤销' : '已核销',
  customerPhone: phoneOf(one.customerPin),
  activityTypeCode: one.gives,
  couponInfo: { couponName: one.name, couponAmount: one.amount },
  vexaCouponCode: codeOf(one),
  revokeAble: !one.isRevoked && !one.isUsed && ageOf(one) < REVOCABLE,
});

interface PageQuery extends RecordsQuery {
  page: number;
  size: number;
}

function list({ page, size, ...query }: PageQuery, call: Call): Answer {
  // An empty filter lets everything through. Status "20" asks for revoked records, and any other
  // status for those not revoked. Days are compared as text, both ends included, which holds as
  // long as the query writes them as YYYY-MM-DD.
  const found = verificationsOf(shopOf(call)).filter(
    (one) =>
      (!query.searchKeyWord || customerOf(one.customerPin)?.phone === query.searchKeyWord) &&
      (!query.verifyStatus || (query.verifyStatus === '20') === Boolean(one.isRevoked)) &&
      (!query.activityTypeCode || one.gives === query.activityTypeCode) &&
      (!query.channelId || one.channelId === query.channelId) &&
      (!query.verifyTimeStart || one.time.slice(0, 10) >= query.verifyTimeStart) &&
      (!query.verifyTimeEnd || one.time.slice(0, 10) <= query.verifyTimeEnd),
  );
  const { content, totalPages } = pageFrom0(found, page, size);
  return { data: { content: content.map(recordOf), totalPages } };
}

/**
 * Null when the customer asked for no invoice. Revoking changes the invoice's status as well,
 * without a write of its own.
 */
const invoiceOf = ({ invoice, verificationId, isRevoked }: Verification): VerificationInvoice | null =>
  invoice
    ? {
        ...invoice,
        operateStatus: isRevoked ? '3' : '1',
        operateStatusName: isRevoked ? '已冲红' : '已开具',
        sourceSystemId: 'groupon',
        invoiceReqNo: `FP${verificationId}`,
      }
    : null;

/** State of the maker's coupon, and of a benefit. */
function stateOf(one: Verification): [coupon: string, equity: string] {
  // The order matters: revoked wins over used, and used over expired. An unused record gives "2"
  // and "0" at 89 days, "0" and "4" at 90.
  if (one.isRevoked) return ['100', '3'];
  if (one.isUsed) return ['3', '2'];
  return ageOf(one) < VALID ? ['2', '0'] : ['0', '4'];
}

/**
 * Searches the caller's shop only, so the id of another store's record counts as unknown.
 */
const recordBy = ({ verificationId }: VerificationKey, call: Call) =>
  verificationsOf(shopOf(call)).find((one) => one.verificationId === verificationId);
const isUnknown = refused('没有找到该核销记录');

function detailOf(key: VerificationKey, call: Call): Answer {
  const one = recordBy(key, call);
  if (!one) return isUnknown;
  // Validity starts on the day of verification: 2026-01-01 gives 2026.01.01 to 2026.04.01.
  const [startTime, endTime] = [dayjs(one.time).format(DAY), dayjs(one.time).add(VALID, 'day').format(DAY)];
  const [couponStatusCode, equityStatusCode] = stateOf(one);
  const data: VerificationDetail = {
    ...recordOf(one),
    customerPin: one.customerPin,
    verifyTime: one.time,
    ...(one.gives === 'equity'
      ? { equityInfo: { equityStatusCode, equityCode: codeOf(one), equityName: one.name, startTime, endTime } }
      : {
          vexaCouponInfo: {
            couponStatusCode,
            couponAmount: one.amount,
            couponName: one.name,
            effectiveStartTime: startTime,
            effectiveEndTime: endTime,
          },
        }),
    invoiceInfoDTO: invoiceOf(one),
  };
  return { data };
}

function revoke(key: VerificationKey, call: Call): Answer {
  const one = recordBy(key, call);
  if (!one) return isUnknown;
  if (one.isRevoked) return refused('该核销已撤销');
  // Revoked records were answered above, so this stops used ones and those of 30 days or more.
  if (!recordOf(one).revokeAble) return refused('顾客已使用，不能撤销');
  // From here on the platform's coupon can be looked up and verified again.
  revokeVerification(one.verificationId);
  return { data: true };
}

/** Coupons that customers bought on outside platforms. */
export const couponVerifFunctions: GatewayFunctions = {
  'app.groupon.getVerifyCouponInfo': lookUp,
  'app.groupon.verifyCoupon': verify,
  'app.groupon.getVerifyCouponList': list,
  'app.groupon.getVerificationDetail': detailOf,
  'app.groupon.revokeCoupon': revoke,
  'app.groupon.getBaseData': () => ({
    data: {
      GrouponActivityTypeEnum: { vexaCoupon: '优惠券', equity: '权益' },
      ChannelEnum: { 20: '抖音', 30: '点评' },
    },
  }),
  'app.invoice.getEmailList'({ customerPin }: { customerPin: string }) {
    // An unknown customer or one without an address gets an empty list, not a refusal.
    const { email } = customerOf(customerPin) ?? {};
    return { data: email ? [{ emailAddress: email }] : [] };
  },
  'app.invoice.sendEmail': ({ emailAddress, invoiceReqNo }: EmailRequest) =>
    emailAddress && invoiceReqNo ? { data: true } : refused('请填写邮箱'),
};
