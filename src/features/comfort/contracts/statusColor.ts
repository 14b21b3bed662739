import type { Colors } from '#/components/common/colors';
import { CONTRACT_STATUS_ENUM } from '../enums';

const { COMPLETED, CANCELED } = CONTRACT_STATUS_ENUM;

/** Of the words that tell how a contract stands. */
export function colorOfStatus(statusCode?: number): keyof Colors {
  if (statusCode === COMPLETED) return 'actionText';
  return statusCode === CANCELED ? 'text2' : 'text';
}
