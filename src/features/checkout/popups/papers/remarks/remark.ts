import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { isInputTextCorrect } from '#/shell/utils';

export const DEFAULT_MAX = 100;

export interface TextRules {
  max: number;
  /** Whether a text is acceptable; without it neither emoji nor special characters are. */
  checkRule?: (text: string) => boolean;
}

/** What a field holds after a change. A text that breaks the rules from the start can still be shortened. */
export function changedText(typed: string, previous: string, { max, checkRule = isInputTextCorrect }: TextRules) {
  const isShortened = typed.length < previous.length && isPartOf(typed, previous);
  if (!typed || isShortened) return typed;
  if (!checkRule(typed)) {
    toast(t('noEmojisOrSpecialChars'));
    return previous;
  }
  return typed.length <= max ? typed : previous;
}

/** Whether a text is another one from which something was taken out. */
function isPartOf(text: string, whole: string): boolean {
  let start = 0;
  while (start < text.length && text[start] === whole[start]) start++;
  return whole.endsWith(text.slice(start));
}
