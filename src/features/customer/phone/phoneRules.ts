export { isHongKongAreaCode as isHKAreaCode } from '#/i18n/tenant';

const withoutZeros = (areaCode = '') => areaCode.replace(/^0+/, '');

const isCNAreaCode = (areaCode?: string): boolean => withoutZeros(areaCode) === '86';

export const getPhoneLengthByAreaCode = (areaCode: string): number => (areaCode === '0086' ? 11 : 8);

export const validateMobile = (mobile: string, areaCode: string): boolean =>
  mobile.length === getPhoneLengthByAreaCode(areaCode) && (!isCNAreaCode(areaCode) || mobile.startsWith('1'));

/** Whether a number that came back with "*" in its middle can be the one that was sent, by every digit that shows. */
export function isSamePhone(masked: string | null | undefined, sent = ''): boolean {
  const [start = '', ...rest] = (masked ?? '').split(/\*+/);
  const end = rest.at(-1);
  if (end === undefined) return start === sent;
  return start.length + end.length <= sent.length && sent.startsWith(start) && sent.endsWith(end);
}
