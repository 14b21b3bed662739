import { t } from '#/i18n/i18n';
import { isInputTextCorrect } from '#/shell/utils';
import { toast } from '../dialog/KivToast';

/** What stays in a field that takes neither emoji nor special characters. */
export function acceptedText(typed: string, before: string): string {
  if (isInputTextCorrect(typed)) return typed;
  toast(t('noEmojisOrSpecialChars'), 2000);
  return before;
}
