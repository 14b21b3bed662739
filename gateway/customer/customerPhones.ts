import { confirmContract } from '../comfort/data/contracts';
import { hongKong } from '../core/words/hongKong';
import { sellOut } from '../product/data/goodsInStore';
import { storeById } from '../session/data/company';
import { staffByPin } from '../session/data/staff';
import { answerCode, consentCodeOf, readMessageCode } from './data/customerConsents';
import { customers } from './data/customers';

const HONG_KONG = 'T4';

interface Code {
  qrCodeUuid: string;
}

interface CodeAnswer extends Code {
  customerPin: string;
  /** "expire" plays the time that passes while someone looks for their phone. */
  answer: 'agree' | 'refuse' | 'expire';
}

/** The phones of the customers, which the browser's host plays. */
export const customerPhoneServices = {
  /** What a phone shows for a scanned code, and whose phone it may be. */
  consentCode({ qrCodeUuid }: Code) {
    const code = consentCodeOf(qrCodeUuid);
    const shop = storeById(code?.shopId);
    const isHongKong = shop?.tenantId === HONG_KONG;
    const areaCode = isHongKong ? '0852' : '0086';
    const staff = staffByPin(code?.staffPin)?.name ?? '';
    return {
      isValid: code !== undefined,
      store: shop?.name ?? '',
      staff: isHongKong ? hongKong(staff) : staff,
      customers: customers.filter((one) => one.areaCode === areaCode).map(({ pin, name }) => ({ pin, name })),
    };
  },

  answerConsent({ qrCodeUuid, customerPin, answer }: CodeAnswer) {
    const code = consentCodeOf(qrCodeUuid);
    if (!code) return { isValid: false };
    if (answer === 'expire') code.expires = 0;
    else answerCode(code, customerPin, answer === 'agree');
    return { isValid: true };
  },

  /** The code in a message that has arrived since the phone was last looked at. */
  customerMessage({ areaCode, mobile }: { areaCode: string; mobile: string }) {
    return { code: readMessageCode(`${Number(areaCode)} ${mobile}`) };
  },

  /** Why a contract can't be agreed to any more, or nothing. */
  confirmContract: ({ contractCode, customerPin }: { contractCode: string; customerPin: string }) => ({
    refusal: confirmContract(contractCode, customerPin),
  }),

  /** Somebody else buys the last piece, from their sofa. */
  buyLast({ skuId }: { skuId: string }) {
    sellOut(String(skuId));
    return {};
  },
};
