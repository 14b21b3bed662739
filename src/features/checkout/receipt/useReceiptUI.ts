import { useState } from 'react';
import type { ReceiptField } from './receiptRecords';
import { setFormValue } from './useReceiptForm';

interface Look {
  /** Shows the value itself, not the masked one. */
  isPlain: boolean;
  /** Was emptied to be typed anew: there is nothing left to reveal. */
  isCleared: boolean;
}
const masked: Look = { isPlain: false, isCleared: false };

/** How the fields show. A kept value is never changed in place: it stays, or it is typed anew. */
export function useReceiptUI() {
  const [looks, setLooks] = useState<Record<ReceiptField, Look>>({
    customerName: masked,
    phoneNumber: masked,
    email: masked,
  });
  /** What is typed shows, also when it comes without the focus, as from a keyboard that fills in. */
  const showTyped = (field: ReceiptField) =>
    setLooks((looks) => ({ ...looks, [field]: { isPlain: true, isCleared: true } }));
  return {
    looks,
    showTyped,
    toggleEye: (field: ReceiptField) =>
      setLooks((looks) => ({ ...looks, [field]: { ...looks[field], isPlain: !looks[field].isPlain } })),
    focusField(field: ReceiptField, isForced = false): void {
      if (isForced || !looks[field].isCleared) setFormValue(field, '');
      showTyped(field);
    },
  };
}
