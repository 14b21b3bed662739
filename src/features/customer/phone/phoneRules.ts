export { isHongKongAreaCode as isHKAreaCode } from '#/i18n/tenant';

const withoutZeros = (areaCode = '') => areaCode.replace(/^0+/, '');

export const isCNAreaCode = (areaCode?: string): boolean => withoutZeros(areaCode) === '86';

export const getPhoneLengthByAreaCode = (areaCode: string): number => (areaCode === '0086' ? 11 : 8);

export const validateMobile = (mobile: string, areaCode: string): boolean =>
  mobile.length === getPhoneLengthByAreaCode(areaCode) && (!isCNAreaCode(areaCode) || mobile.startsWith('1'));

const ends = (phone?: string | null): string => [phone?.slice(0, 2), phone?.slice(-2)].join();

/** Whether a number that came back with "*" in its middle can be the one that was sent. */
export const isSamePhone = (masked: string | null | undefined, sent: string | undefined): boolean =>
  ends(masked) === ends(sent);
