/*
 * Remembers by channel order id whose phone number is revealed; an order without an entry counts
 * as hidden.
 */
import { useState } from 'react';
import { getRealPhone } from '#/features/customer/auth/getRealPhone';
import type { ChannelOrder } from './rapidRecords';

export type ShownPhone = { isRevealed: boolean; phone?: string };
export const hiddenPhone: ShownPhone = { isRevealed: false };

/** Which customers' phone numbers show in full, by order. */
export function usePhones() {
  const [phones, setPhones] = useState<Readonly<Record<string, ShownPhone>>>({});
  // Builds on the latest state, so answers for two orders that arrive close together don't erase
  // each other.
  const show = (id: string, shown: ShownPhone) => setPhones((all) => ({ ...all, [id]: shown }));

  async function toggle({ channelOrderId: id, customerPhomeEncry }: ChannelOrder): Promise<void> {
    if (phones[id]?.isRevealed) return show(id, hiddenPhone);
    // Nothing to decrypt: the entry is revealed without a `phone`.
    if (!customerPhomeEncry) return show(id, { isRevealed: true });
    const phone = await getRealPhone(customerPhomeEncry, 'requestFailed');
    // Without a number the entry stays as it was, and the next toggle asks again.
    if (phone) show(id, { isRevealed: true, phone });
  }
  return { phones, toggle };
}
