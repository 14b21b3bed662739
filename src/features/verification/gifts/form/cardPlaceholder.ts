/*
 * Picks the hint for a card field by the kind of gift.
 */
import type { MessageKey } from '#/i18n/i18n';
import { cardTypeEnum } from '../giftEnums';

export const cardPlaceholder = (giftType: string): MessageKey =>
  giftType === cardTypeEnum.gift ? 'enterIMEIORSerial' : 'enterECardNumber';
