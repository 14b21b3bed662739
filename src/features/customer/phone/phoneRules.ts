export { isHongKongAreaCode as isHKAreaCode } from '#/i18n/tenant';

const withoutZeros = (areaCode = '') => areaCode.replace(/^0+/, '');

export const isCNAreaCode = (areaCode?: string): boolean => withoutZeros(areaCode) === '86';

export const getPhoneLengthByAreaCode = (areaCode: string): number => (areaCode === '0086' ? 11 : 8);

export const validateMobile = (mobile: string, areaCode: string): boolean =>
  mobile.length === getPhoneLengthByAreaCode(areaCode) && (!isCNAreaCode(areaCode) || mobile.startsWith('1'));
