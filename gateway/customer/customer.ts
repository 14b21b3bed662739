/*
 * Answers what staff ask about customers: a record, the list of those who have consented at a
 * store, whether one may be served now, and the plain text of sealed fields. Records show personal
 * data masked, with the full value sealed beside it under 'contact', the same purpose that
 * decryption uses. The list and the status check both rest on the consents of a store.
 */
import { pageFrom0 } from '../core/pageFrom';
import { seal, unseal } from '../core/sealed';
import type { GatewayFunctions } from '../core/types';
import { storeOf } from '../session/storeOf';
import { consentsAt } from './data/customerConsents';
import { type Customer, customerOf, levelOf, maskedEmail, maskedName, maskedPhone } from './data/customers';

const noSuchCustomer = { success: false, resCode: 'RA0404', message: '没有这位顾客' };

/** What staff may see: personal data is hidden, and sealed for those who need the rest. */
const recordOf = (customer: Customer) => ({
  pin: customer.pin,
  nickname: customer.nickname,
  realname: maskedName(customer.name),
  realNameEncrypt: seal('contact', customer.name),
  countryCode: customer.areaCode,
  mobile: maskedPhone(customer.phone),
  ...(customer.phone && { mobileEncrypt: seal('contact', customer.phone) }),
  ...(customer.email && { email: maskedEmail(customer.email), emailEncrypt: seal('contact', customer.email) }),
  yunMidImageUrl: '',
  ...levelOf(customer),
  ...(customer.level === 'company' && { identities: { biguser: '1' } }),
  flagInfo: customer.isOfStore ? '0001000000' : '0000000000',
  sourceType: customer.isOfStore ? 2 : 1,
  intentCateList: [],
  thdList: [],
});

interface ConsentQuery {
  shopId?: number | string;
  /** 1: with a deposit order, 2: others; empty: all. */
  queryScene?: number | string;
  /**
   * Compared with the end of the phone number, so fewer or more than three digits work too; left
   * out, it fits everyone.
   */
  customerPhoneLastThree?: string;
  customerPhone?: string;
  customerPin?: string;
  /**
   * An empty array lets nobody through, whereas an empty customerPin doesn't filter at all.
   */
  customerPinSet?: string[];
  /** From 0. */
  page?: number;
  size?: number;
}

const kindNames = { 1: '订金订单', 2: undefined };

function rowsOf(query: ConsentQuery, shopId: number) {
  const { queryScene, customerPhoneLastThree: end = '', customerPhone, customerPin, customerPinSet } = query;
  // An empty array drops the consent from the rows, and a record adds one row.
  return consentsAt(shopId).flatMap(({ customerPin: pin, kind, until }) => {
    const customer = customerOf(pin);
    // Also drops a consent whose customer can't be found: the optional call gives undefined, which
    // the negation turns into true.
    if (!customer?.phone.endsWith(end) || (customerPhone && customer.phone !== customerPhone)) return [];
    if ((customerPin && customerPin !== pin) || (customerPinSet && !customerPinSet.includes(pin))) return [];
    // The scene may come as text, "1" for 1, so it is made a number before the comparison.
    if (queryScene && Number(queryScene) !== kind) return [];
    return {
      customerPin: pin,
      customerProfilePic: '',
      customerNickNameShow: customer.nickname,
      customerMobilePhone: maskedPhone(customer.phone),
      authorizedTypeName: kindNames[kind],
      authorizedExpiredTime: until,
    };
  });
}

export const customerFunctions: GatewayFunctions = {
  'app.userInfo.getBasicInfoByPinWithMask'({ pin }: { pin: string }) {
    const customer = customerOf(pin);
    return customer ? { data: recordOf(customer) } : noSuchCustomer;
  },
  'app.authorize.getEffectiveCustomerList'(query: ConsentQuery, call) {
    const rows = rowsOf(query, Number(query.shopId ?? storeOf(call)?.id));
    const { content, totalPages } = pageFrom0(rows, query.page, query.size);
    // Those who know the customers already read them under the names of the customer's own record.
    const list = content.flatMap(({ customerPin }) => customerOf(customerPin) ?? []).map(recordOf);
    // The total counts the rows left after filtering, before they are cut into pages.
    return { data: { content, list, totalPages, totalElements: rows.length } };
  },
  'app.authorize.customer.checkStatus'({ customerPin }: { customerPin: string }, call) {
    const customer = customerOf(customerPin);
    if (!customer) return noSuchCustomer;
    const isAgreed = consentsAt(storeOf(call)?.id ?? 0).some((consent) => consent.customerPin === customerPin);
    // A frozen account is named first, even if the consent has run out as well. With an account in
    // order and a valid consent this is false, so the status is true and no message is sent.
    const reason = customer.isFrozen ? '该顾客的账号已冻结，请顾客联系客服' : !isAgreed && '授权已过期，请顾客重新授权';
    return { data: { status: !reason, ...(reason && { resCodeToMessage: reason }) } };
  },
  /** Opens what came sealed with a customer's record. */
  'app.tde.decrypt'(sealed: Record<string, unknown>) {
    const data: Record<string, string> = {};
    // Each is read from a key ending in Encrypt. The names differ from those in the record: its
    // mobileEncrypt has to be sent as customerPhoneEncrypt.
    for (const field of ['customerPhone', 'customerName', 'email', 'address']) {
      const text = sealed[`${field}Encrypt`];
      if (!text) continue;
      const plain = unseal('contact', String(text));
      // One field that can't be opened refuses the whole call, so the caller never gets part of
      // the data. Fields that weren't sent are just skipped.
      if (plain === undefined) return { success: false, resCode: 'RA0400', message: '信息无法解密，请刷新后重试' };
      data[field] = plain;
    }
    return { data };
  },
};
