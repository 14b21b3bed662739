/*
 * Answers the requests for collecting gifts with a receipt: looking the receipt up, checking
 * single cards, handing the gifts out, and reading past hand-outs. A receipt has no flag for being
 * collected; it counts as verified once a record with its form number exists. `verify` makes its
 * checks before it writes, so a refused request leaves no trace. The store is taken from the
 * caller's workplace, and the records shown are limited to it.
 */
import type {
  GiftRecordsQuery,
  GiftsGiven,
  GiftVerificationDetail,
  GiftVerificationRow,
  ReceiptForm,
} from '#/features/verification/gifts/giftRecords';
import { refused } from '../cart/cartAdd';
import { pageFrom1 } from '../core/pageFrom';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { customerOf } from '../customer/data/customers';
import { workplaceOf } from '../session/data/workplaces';
import { giftReceiptOf, isCardOf, receiptPhotos } from './data/giftReceiptForms';
import { type GiftVerification, giftVerifications, isGivenOut, keepGiftVerification } from './data/giftReceiptRecords';

const SIZE = 10;

const verificationOf = (receiveFormNum: string) =>
  giftVerifications().find((one) => one.receiveFormNum === receiveFormNum);

function form({ receiveFormNum }: { receiveFormNum: string }): Answer {
  const verification = verificationOf(receiveFormNum);
  // The record goes first because a collected receipt is still among the forms, and the record's
  // gifts carry the card numbers. Generated records have no form at all, so they are found just
  // here.
  const found = verification ?? giftReceiptOf(receiveFormNum);
  if (!found) return refused('未找到该领取单，请核对单号');
  if (found.isInvalid) return refused('该领取单已失效');
  const data: ReceiptForm = {
    receiveFormNum,
    activityName: found.activityName,
    verifyStatus: verification ? 'VERIFIED' : 'UNVERIFIED',
    verifyStatusName: verification ? '已核销' : '待核销',
    verificationId: verification?.verificationId,
    receiveReceiptUrls: receiptPhotos,
    giftList: found.giftList,
  };
  return { data };
}

/**
 * The form of the number is tested before its use, so a card of another gift is reported as such
 * even if it was handed out. Undefined means that the card can be given.
 */
function faultOf(giftCode: string, cardNum: string): string | undefined {
  if (!isCardOf(giftCode, cardNum)) return '该卡号不属于此赠品';
  return isGivenOut(cardNum) ? '该卡号已被领取' : undefined;
}

/**
 * Checks a card while it is being entered, but reserves nothing, which is why `verify` runs the
 * same check again.
 */
function card({ giftCode, cardNum }: { giftCode: string; cardNum: string }): Answer {
  const fault = faultOf(giftCode, cardNum);
  return fault ? refused(fault) : { data: { giftCode } };
}

function verify(given: GiftsGiven, { pin = '', tenant }: Call): Answer {
  const receipt = giftReceiptOf(given.receiveFormNum);
  // A caller without a store gets the same refusal as an unknown receipt, since the record needs a
  // store to belong to.
  const shopId = workplaceOf(pin, tenant).shopId;
  if (!receipt || receipt.isInvalid || !shopId) return refused('未找到该领取单，请核对单号');
  // This keeps a receipt to one collection; sending the same request a second time ends here.
  if (verificationOf(receipt.receiveFormNum)) return refused('该领取单已核销');
  const cards = given.giftList.flatMap(({ giftCode, cardNums }) => cardNums.map((cardNum) => ({ giftCode, cardNum })));
  // Catches a number entered twice in one request. `isGivenOut` can't see that, because it looks
  // at stored records and these cards aren't stored yet.
  if (new Set(cards.map(({ cardNum }) => cardNum)).size < cards.length) return refused('卡号重复，请核对');
  // Reports the first card with a fault, in the order in which they were sent.
  const fault = cards.map(({ giftCode, cardNum }) => faultOf(giftCode, cardNum)).find(Boolean);
  if (fault) return refused(fault);
  // Each gift with managed cards needs exactly its number of cards, so one too many fails like one
  // too few. Receipt 101 needs three cards for LP880601 and none for its umbrellas.
  const isComplete = receipt.giftList.every(
    ({ giftCode, cardManage, receiveNum }) =>
      !cardManage || cards.filter((one) => one.giftCode === giftCode).length === receiveNum,
  );
  if (!isComplete) return refused('请录入全部卡号');
  keepGiftVerification(receipt, given, shopId, pin);
  return {};
}

const rowOf = ({ verificationId, activityName, time, receiveFormNum }: GiftVerification): GiftVerificationRow => ({
  verificationId,
  activityName,
  verifyTime: time,
  receiveFormNum,
});

type PageQuery = GiftRecordsQuery & { page: number | string };

/**
 * Scene 2 shows the whole store's records, and other scenes those that the caller handed out. The
 * scene is converted first, so "2" works like 2.
 */
function list({ queryScene, searchKeyWord, page }: PageQuery, { pin, tenant }: Call): Answer {
  const shopId = workplaceOf(pin, tenant).shopId;
  // The keyword must equal a whole form number or phone number; a part of one finds nothing, and
  // an empty keyword filters nothing.
  const found = giftVerifications().filter(
    (one) =>
      one.shopId === shopId &&
      (Number(queryScene) === 2 || one.pin === pin) &&
      (!searchKeyWord || [one.receiveFormNum, customerOf(one.customerPin)?.phone].includes(String(searchKeyWord))),
  );
  const { content, last } = pageFrom1(found, page, SIZE);
  return { data: { content: content.map(rowOf), last } };
}

/**
 * A record of another store is answered like one that doesn't exist, so the reply doesn't reveal
 * it.
 */
function detail({ verificationId }: { verificationId: string }, { pin, tenant }: Call): Answer {
  const shopId = workplaceOf(pin, tenant).shopId;
  const one = giftVerifications().find((record) => record.verificationId === verificationId);
  if (!one || one.shopId !== shopId) return refused('没有找到该核销记录');
  const data: GiftVerificationDetail = {
    ...rowOf(one),
    verifyStatus: 'VERIFIED',
    verifyPin: one.pin,
    giftList: one.giftList,
    receiveReceiptUrls: receiptPhotos,
  };
  return { data };
}

/** Gifts of activities: collected with a receipt, each once. */
export const giftReceiptFunctions: GatewayFunctions = {
  'app.store.gift.receiveForm.info': form,
  'app.store.gift.info': card,
  'app.store.gift.verify': verify,
  'app.store.gift.verification.page': list,
  'app.store.gift.verification.detail': detail,
};
