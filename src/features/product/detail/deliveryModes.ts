/*
 * Turns a product's delivery types into two fixed rows, pick-up before home, each marked as open
 * or selected. Codes are compared as text, so 1 and '1' are the same.
 */
import type { MessageKey } from '#/i18n/i18n';
import type { ProductDetail } from './productRecords';

export const deliveryMode = { storePickUp: 0, deliveryHome: 1 } as const;

export interface DeliveryMode {
  code: (typeof deliveryMode)[keyof typeof deliveryMode];
  text: MessageKey;
  disabled: boolean;
  isSelected: boolean;
}

const modes = [
  { code: deliveryMode.storePickUp, text: 'pickUpInStore' },
  { code: deliveryMode.deliveryHome, text: 'deliveryToHome' },
] as const satisfies ReadonlyArray<Partial<DeliveryMode>>;

/** The ways home, of which the gateway's choice is selected, else the first that is open. */
export function deliveryModesOf(detail: Partial<ProductDetail>): DeliveryMode[] {
  // A product that isn't marketable opens nothing, whatever its list says.
  const open = (detail.marketable && detail.availableDeliveryTypes) || [];
  const isOpen = (code: unknown) => open.some((type) => String(type) === String(code));
  // A selected code that isn't open is passed over: 0 with only [1] open gives 1.
  const chosen = isOpen(detail.selectedDeliveryType)
    ? detail.selectedDeliveryType
    : modes.find(({ code }) => isOpen(code))?.code;
  return modes.map((mode) => ({
    ...mode,
    disabled: !isOpen(mode.code),
    isSelected: isOpen(mode.code) && String(chosen) === String(mode.code),
  }));
}
