import { uuid } from '#/shell/utils';

/**
 * Numbers what one form asks the gateway to keep. Sent again, the same content gives the same document; changed after a
 * lost answer it gives another one, for what counts is what the form says.
 */
export function formNumbers<N extends string>(field: N): <const T extends object>(content: T) => T & Record<N, string> {
  const numbers = new Map<string, string>();
  return <const T extends object>(content: T) => {
    const key = JSON.stringify(content);
    const number = numbers.get(key) ?? uuid();
    numbers.set(key, number);
    return { ...content, [field]: number } as T & Record<N, string>;
  };
}
