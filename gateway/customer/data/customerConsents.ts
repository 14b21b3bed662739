import { randomInt, randomUUID } from 'node:crypto';
import dayjs from 'dayjs';
import { stored } from '../../core/store';
import { customers } from './customers';

/** 1: with a deposit order, 2: by a code or a phone number. */
type ConsentKind = 1 | 2;

/** Someone may be served by a store for a while. */
interface Consent {
  customerPin: string;
  shopId: number;
  kind: ConsentKind;
  /** "YYYY-MM-DD HH:mm:ss" */
  until: string;
}

const TIME = 'YYYY-MM-DD HH:mm:ss';
const given = stored<Consent[]>('customerConsents', () => []);

const HONG_KONG_STORES = 1400;

/** Each store begins with customers who have agreed: some until tonight, others for days. */
function standing(shopId: number): Consent[] {
  const areaCode = shopId > HONG_KONG_STORES ? '0852' : '0086';
  return customers
    .filter((customer) => customer.areaCode === areaCode)
    .map(({ pin }, at) => ({
      customerPin: pin,
      shopId,
      kind: at % 3 === 1 ? 1 : 2,
      until: dayjs()
        .endOf('day')
        .add(at % 4, 'day')
        .format(TIME),
    }));
}

/** Those in force, the newest first, one for each customer. */
export function consentsAt(shopId: number): Consent[] {
  const now = dayjs().format(TIME);
  const all = [...given.value.filter((one) => one.shopId === shopId && one.until > now).reverse(), ...standing(shopId)];
  return all.filter(({ customerPin }, at) => all.findIndex((one) => one.customerPin === customerPin) === at);
}

export function giveConsent(customerPin: string, shopId: number): void {
  const until = dayjs().endOf('day').format(TIME);
  given.change((all) => {
    const others = all.filter((one) => one.customerPin !== customerPin || one.shopId !== shopId);
    all.splice(0, all.length, ...others, { customerPin, shopId, kind: 2, until });
  });
}

/** A code on the screen of a staff member, for the customer's phone. */
interface ConsentCode {
  qrCodeUuid: string;
  shopId: number;
  staffPin: string;
  /** What the customer has said to it; a second phone may answer too. */
  answers: { customerPin: string; successFlag: boolean }[];
  expires: number;
}

const CODE_LIFE = 3 * 60 * 1000;
const codes = new Map<string, ConsentCode>();

export function makeConsentCode(shopId: number, staffPin: string): ConsentCode {
  for (const [uuid, { expires }] of codes) if (expires < Date.now() - CODE_LIFE) codes.delete(uuid);
  const qrCodeUuid = randomUUID();
  const code: ConsentCode = { qrCodeUuid, shopId, staffPin, answers: [], expires: Date.now() + CODE_LIFE };
  codes.set(qrCodeUuid, code);
  return code;
}

/** Nothing once it has expired. */
export function consentCodeOf(qrCodeUuid: unknown): ConsentCode | undefined {
  const code = codes.get(String(qrCodeUuid));
  return code && code.expires > Date.now() ? code : undefined;
}

/** The customer's phone answers. Agreeing after a refusal holds. */
export function answerCode(code: ConsentCode, customerPin: string, successFlag: boolean): void {
  if (successFlag) {
    giveConsent(customerPin, code.shopId);
    code.answers = code.answers.filter((answer) => answer.successFlag);
  }
  code.answers.push({ customerPin, successFlag });
}

const MESSAGE_LIFE = 5 * 60 * 1000;
const messages = new Map<string, { code: string; time: number; isRead?: boolean }>();

/** Sends a code to a phone. */
export function sendMessageCode(phone: string): void {
  messages.set(phone, { code: String(randomInt(1_000_000)).padStart(6, '0'), time: Date.now() });
}

/** The newest message on a phone, told once. */
export function readMessageCode(phone: string): string | undefined {
  const message = messages.get(phone);
  if (!message || message.isRead) return undefined;
  message.isRead = true;
  return message.code;
}

/** Each code opens once. */
export function takeMessageCode(phone: string, code: unknown): boolean {
  const message = messages.get(phone);
  const fits = message?.code === String(code) && Date.now() - message.time < MESSAGE_LIFE;
  if (fits) messages.delete(phone);
  return fits;
}
