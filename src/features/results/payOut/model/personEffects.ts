/*
 * Three store effects behind the pay-out identity: one looks up the record on file, one files a
 * new one, and one turns a photo of a card into form data. Each takes a mark before it waits for
 * the network and compares it afterwards, so that a late answer doesn't land in a form that has
 * begun anew. A refused filing ends in a fresh look-up, because the record may have changed
 * meanwhile. Messages are toasts shown for `SHOWN` ms, and what the pages display goes through the
 * store.
 */
import dayjs from 'dayjs';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { writeOnce } from '#/net/writeOnce';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import { oneAtATime } from '#/shell/useAlone';
import { type IdCardPhoto, idCardDiscern, sendRealNameVerify } from '../../commissionService';
import { type Filing, identityStatusEnum, type PromotionInfo } from '../payOutRecords';
import { findIdentity, keepOwn, SHOWN, shopDepartment } from './ownIdentity';

/** What the gateway answers beside its texts. */
const UPLOAD_AGAIN = '-19';
const NOT_RECOGNISED = '2010031';

/**
 * Shared by all look-ups, since pages opening, returning and filing can start several that
 * overlap. Only the latest one begun may write to the store.
 */
const identities = newestOnly();

/** Answers what is on file, an empty record for who has filed nothing, and nothing when that can't be said. */
export async function getPromotionInfo(
  _: { payload: object },
  { put, select }: Effects,
): Promise<PromotionInfo | undefined> {
  // Both marks are taken before the first await. Taken later, they would miss a reset or a newer
  // look-up that came during the wait.
  const isOwn = keepOwn();
  const isNewest = identities.begin();
  const { code } = await shopDepartment(select);
  const answer = await findIdentity(select, code);
  if (!isOwn()) return undefined;
  if (!answer.success) {
    // Read after the wait and before the `put` below, so the test for 'outdated' still sees the
    // old value once 'failed' is stored. A record already shown ('done') stays when a mere refresh
    // fails.
    const { outcome } = select((state) => state.IdentityAuthentication);
    if (isNewest() && outcome !== 'done') put({ type: 'IdentityAuthentication/setOutcome', outcome: 'failed' });
    // The page says it, and the toast still says that the filing went well.
    if (outcome !== 'outdated') sayFailure(answer, undefined, SHOWN);
    return undefined;
  }
  // With no record this becomes {}, whose `status` is undefined. Callers can so tell "nothing
  // filed" from the undefined of a failed look-up.
  const promotionInfo = answer.data?.data?.[0] ?? {};
  // A look-up that was overtaken still returns its record to its caller; only the store is spared.
  if (isNewest()) put({ type: 'IdentityAuthentication/takeIdentity', promotionInfo });
  return promotionInfo;
}

interface Verification {
  payload: Pick<Filing, 'name' | 'certificateNo' | 'birthDate' | 'address' | 'memberProtocolDTOList'>;
  /** It was filed. */
  callback: () => void;
}

/**
 * Held by the module and not by a page, so the guard spans filings from wherever they are
 * dispatched.
 */
const oneFiling = oneAtATime();

/** Files who the staff member is. */
export const toRealNameVerify = ({ payload, callback }: Verification, { put, select }: Effects): Promise<void> =>
  oneFiling(async () => {
    const isOwn = keepOwn();
    // Noted before anything is sent, as `isDone` has to tell a new approval from one that was
    // there already.
    const { status: before } = select((state) => state.IdentityAuthentication.promotionInfo);
    const { mobile: phone, shopId } = select((state) => state.Common.userInfo);
    const answer = await KivLoading.during(async () => {
      const { code: storeCode, name: storeName, isLost } = await shopDepartment(select);
      // `shopDepartment` has shown the failure, so undefined ends the filing below without a
      // second message.
      if (isLost) return undefined;
      const store = { shopId: String(shopId ?? ''), storeName, storeCode };
      return writeOnce({
        place: 'pay-out identity',
        content: payload,
        write: () => sendRealNameVerify({ ...payload, ...store, phone, certificateType: '201' }),
        look: () => findIdentity(select, storeCode),
        // Decides from the record on file whether this filing has arrived. UNDER_REVIEW (2) counts
        // whatever came before. AUTHENTICATED (0) counts only as a change: from 1 to 0 it does,
        // from 0 to 0 it proves nothing. The card number must match too, or another filing would
        // pass for this one. With no record `status` is undefined, and the answer is no.
        isDone({ data }) {
          const { certificateNo, status } = data?.data?.[0] ?? {};
          const { UNDER_REVIEW, AUTHENTICATED } = identityStatusEnum;
          const isTaken = status === UNDER_REVIEW || (status === AUTHENTICATED && status !== before);
          return isTaken && certificateNo === payload.certificateNo;
        },
      });
    });
    if (!isOwn() || !answer) return;
    if (answer.success) {
      toast(t('uploadSuccess'), SHOWN);
      callback();
      return;
    }
    // Compared as text, so the code matches whether it comes as a number or a string.
    if (String(answer.code) === UPLOAD_AGAIN) toast(t('reuploadIDCard'), SHOWN);
    else sayFailure(answer, undefined, SHOWN);
    // It may be refused because an earlier one is under review.
    void put({ type: 'IdentityAuthentication/getPromotionInfo', payload: {} });
  });

interface CardReading {
  payload: Pick<IdCardPhoto, 'pin' | 'cardSide'> & { base64Str: string; fileName: string };
}

/** Reads one side of the identity card. A photo that isn't recognised is gone, and what an earlier one gave. */
export async function toIdCardDiscern({ payload }: CardReading, { put, select }: Effects): Promise<void> {
  const { base64Str, pin, cardSide } = payload;
  const isFront = cardSide === 'FRONT';
  const infoType = isFront ? 'IdentityAuthentication/setFrontImgInfo' : 'IdentityAuthentication/setBackImgInfo';
  const info = () => select(({ IdentityAuthentication: form }) => (isFront ? form.frontImgInfo : form.backImgInfo));
  put({ type: infoType, payload: {} });
  // Read back from the store, because the reference held there is the mark: whatever replaces this
  // side's info during the wait makes the comparison below fail.
  const asked = info();
  // 'data:image/png;base64,iVBO' becomes 'iVBO'. An empty photo becomes undefined.
  const imageBase64 = base64Str.replace(/^data:image\/(jpg|png|jpeg);base64,/, '') || undefined;
  const answer = await KivLoading.during(() => idCardDiscern({ imageBase64, pin, cardSide }));
  // The form has begun anew.
  if (info() !== asked) return;

  const data = answer.data ?? {};
  // Success alone isn't enough: the front must yield a card number, the back an issuing authority.
  // This also catches a photo of the wrong side.
  const isRead = answer.success && Boolean(isFront ? data.idNum : data.authority);
  if (!isRead) {
    if (answer.success) toast(t(isFront ? 'noIDCardFrontDetected' : 'noIDCardBackDetected'), SHOWN);
    else if (String(answer.code) === NOT_RECOGNISED) toast(t('IDCardRecognitionFailed'), SHOWN);
    else sayFailure(answer, 'appCallFailed', SHOWN);
    if (isFront) put({ type: 'IdentityAuthentication/setIdCardfrontImg', idCardfrontImg: '' });
    else put({ type: 'IdentityAuthentication/setIdCardBackImg', idCardBackImg: '' });
    return;
  }
  if (isFront) {
    const { name, idNum: certificateNo, birth, address } = data;
    // '19960312' becomes '1996-03-12'. The check for a missing date matters, since
    // dayjs(undefined) is today.
    const birthDate = birth ? dayjs(birth).format('YYYY-MM-DD') : '';
    // Read after the wait, so that fields the card doesn't give, such as `phone`, keep their
    // latest value.
    const person = select((state) => state.IdentityAuthentication.currentManInfo);
    const currentManInfo = { ...person, name, certificateNo, birthDate, address };
    put({ type: 'IdentityAuthentication/setCurrentManInfo', currentManInfo });
  }
  // Comes last and only after a good reading: info without an `imageId` counts as a photo that is
  // still to be uploaded.
  put({ type: infoType, payload: { imageId: data.imageId } });
}
