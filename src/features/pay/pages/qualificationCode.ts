import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { isTextCorrectEmoji } from '#/shell/utils/texts';

const hasChinese = /[\u4e00-\u9fa5]/;

export const isQualificationCodeValid = (code = ''): boolean =>
  code !== '' && !isTextCorrectEmoji(code) && !hasChinese.test(code);

/** Whether a code can be taken. The user hears why not; there is nothing to say about an empty one. */
export function isTakeable(code = ''): boolean {
  const isValid = isQualificationCodeValid(code);
  if (code && !isValid) toast(t('noEmojisOrSpecialChars'));
  return isValid;
}
