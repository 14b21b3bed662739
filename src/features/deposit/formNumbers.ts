import { uuid } from '#/shell/utils';

/**
 * Numbers what one form asks the gateway to keep. Sent again, the same content gives the same document; changed after a
 * lost answer it gives another one, for the customer is to pay what the form says.
 */
export function formNumbers(): <const T extends object>(content: T) => T & { formNum: string } {
  const numbers = new Map<string, string>();
  return (content) => {
    const key = JSON.stringify(content);
    const formNum = numbers.get(key) ?? uuid();
    numbers.set(key, formNum);
    return { ...content, formNum };
  };
}
