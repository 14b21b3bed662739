import dayjs from 'dayjs';
import type { MessageKey } from '#/i18n/i18n';
import { getByteLen } from '#/shell/utils';
import type { ReadSide } from '../model/identityModel';
import { identityStatusEnum, type Person, type PromotionInfo } from '../payOutRecords';

const ADULT = 18;
/** By `getByteLen`: 19 Chinese characters. */
const LONGEST_ADDRESS = 39;

export const isAddressTooLong = ({ address = '' }: Person): boolean => getByteLen(address ?? '') > LONGEST_ADDRESS;

/** By the year alone. */
const isAdult = (birthDate: string | undefined) =>
  Boolean(birthDate) && dayjs(birthDate).year() <= dayjs().year() - ADULT;

interface Filing {
  isSelected: boolean;
  frontImgInfo: ReadSide;
  backImgInfo: ReadSide;
  currentManInfo: Person;
}

/** What keeps a filing from going out, the first thing first. */
export function problemOf({ isSelected, frontImgInfo, backImgInfo, currentManInfo }: Filing): MessageKey | undefined {
  const { certificateNo, birthDate, address } = currentManInfo;
  if (!isSelected) return 'readAgreementFirst';
  if (!frontImgInfo.imageId) return 'uploadIDCardFrontPhoto';
  if (!backImgInfo.imageId) return 'uploadIDCardBackPhoto';
  if (!/^(\d{15}|\d{17}[\dX])$/.test(certificateNo ?? '')) return 'IDNumberFormatError';
  if (!isAdult(birthDate)) return 'birthdateBeOver';
  if (!address?.trim()) return 'homeAddressnotBeEmpty';
  return isAddressTooLong(currentManInfo) ? 'homeAddressTooLong' : undefined;
}

/** What was filed stays as it is until the form is opened for a change, and under review in any case. */
export function acceptsInput({ status }: PromotionInfo, editable: boolean): boolean {
  const { AUTHENTICATED, FAILED, UNDER_REVIEW } = identityStatusEnum;
  if (status === UNDER_REVIEW) return false;
  return editable || (status !== AUTHENTICATED && status !== FAILED);
}
