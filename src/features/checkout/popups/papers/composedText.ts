import { useRef } from 'react';
import type { TextInputProps } from 'react-native';
import { useSteady } from '#/shell/useSteady';

/**
 * For fields that refuse some changes. While a word is being composed, as from pinyin, letters come and go that won't
 * stay: they are let in, and the rule decides about the finished word.
 */
export function useComposedText(
  value: string,
  rule: (typed: string, previous: string) => string,
  change: (text: string) => void,
): NonNullable<TextInputProps['onChange']> {
  /** What the field held before the word that is being composed. */
  const before = useRef<string>(undefined);
  const finish = useSteady((typed: string) => {
    const previous = before.current ?? value;
    before.current = undefined;
    change(rule(typed, previous));
  });
  return ({ target, nativeEvent }) => {
    const { text, isComposing } = nativeEvent as typeof nativeEvent & { isComposing?: boolean };
    if (!isComposing) {
      finish(text);
      return;
    }
    if (before.current === undefined) {
      before.current = value;
      const field = target as unknown as HTMLInputElement;
      field.addEventListener('compositionend', () => finish(field.value), { once: true });
    }
    change(text);
  };
}
