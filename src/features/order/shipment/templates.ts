import type { MessageKey } from '#/i18n/i18n';
import type { PickupItem, ShippedItem } from './shipmentRecords';

/** The look of a tag, and what the scan page says. */
export interface FontStyle {
  text: MessageKey;
  backgroundColor: string;
  color: string;
}

interface Template extends FontStyle {
  tipText?: MessageKey;
  placeholderText?: MessageKey;
}

/** Sent as plain goods. */
export const useNormaltempletTypes: readonly number[] = [6];
/** May leave without a scan. */
export const useSkipScantempletTypes: readonly number[] = [6];
/** Carry a clearance number. */
export const isClearanceOrderTypes: readonly number[] = [4, 5];

const green = { backgroundColor: '#E6FFF2', color: '#0A7A52' };
const clearance: Template = {
  text: 'clearanceGoods',
  backgroundColor: '#FFF7F0',
  color: '#FF5842',
  tipText: 'scanClearanceCode',
  placeholderText: 'enterClearanceCode',
};

const templates: readonly Template[] = [
  { text: 'nonSerialGoods', ...green },
  { text: 'prototypeGoods', ...green },
  { text: 'serialGoods', backgroundColor: '#F0F5FF', color: '#4965F2' },
  { text: 'prototypeAndSerialGoods', ...green },
  clearance,
  clearance,
  { text: 'lightSerialGoods', backgroundColor: '#FAF0FF', color: '#8A2EE6' },
];

/** How goods of a type are marked and scanned; nothing for a type that nobody knows. */
export const templateOf = (templetType: number): Template | undefined => templates[templetType];

const codeFields = [undefined, 'protoNo', 'serNo', 'protoNo', 'clearanceCode', 'clearanceCode', 'serNo'] as const;

/** What a scanned code is to the service. Goods of an unknown type are checked like plain ones. */
export const codeFieldOf = (
  { templetType }: Pick<PickupItem, 'templetType'>,
  codeType?: string | null,
): Exclude<keyof ShippedItem, 'qty' | 'shipSkuType' | 'ouId' | 'supplierCode'> =>
  codeFields[templetType] ?? (codeType === '69' ? 'upcCode' : 'skuId');
