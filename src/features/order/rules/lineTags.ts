/*
 * Turns the numeric codes of an order line into message keys for its tags. Master orders and
 * quotations number the same ideas differently, so each has its own tables and its own function,
 * while `at` and `rebuilt` serve both. The results are keys, not texts; translating them is left
 * to the caller.
 */
import type { MessageKey } from '#/i18n/i18n';
import type { MasterOrderDetail, MasterOrderLine } from '../orderRecords';
import type { QuotationLine } from '../quotationRecords';

/** The tags over the name of a line, by their places: delivery, sample, extra, project, clearance, rebuilding. */
export type LineTags = Partial<Record<'consignmentType' | 'yj' | 'zp' | 'gcj' | 'cq' | 'jg', MessageKey>>;

/**
 * Master orders count from 1 here, whereas quotations below use 0 for pickup in the store. Mixing
 * the tables up would mislabel lines without any type error.
 */
const deliveryOfMaster: Partial<Record<number, MessageKey>> = {
  1: 'selfPickup',
  2: 'Vexadelivery',
  3: 'factoryDirectDelivery',
  4: 'localDelivery',
};
const deliveryOfQuotation: Partial<Record<number, MessageKey>> = {
  0: 'pickUpInStore',
  1: 'expressDelivery',
  3: 'factoryDirectDelivery',
  4: 'localDelivery',
};
const extrasOfMaster: Partial<Record<number, MessageKey>> = { 1: 'gift', 2: 'gift', 3: 'attachment' };
/**
 * Code 1 is an attachment here but a gift in `extrasOfMaster`, and 3 is the other way round.
 */
const extrasOfQuotation: Partial<Record<number, MessageKey>> = {
  1: 'attachment',
  2: 'gift',
  3: 'gift',
  5: 'server',
  6: 'gift',
};
const rebuilt = (jgFlag?: number): MessageKey | undefined => (jgFlag === 1 ? 'partialRemodel' : undefined);
/**
 * A missing code becomes NaN, a key that no table has, so the result is undefined. `??` keeps 0 as
 * a real code, which `deliveryOfQuotation` needs.
 */
const at = (table: Partial<Record<number, MessageKey>>, code?: number) => table[code ?? Number.NaN];

/** How the goods of a line reach the customer. */
const consignmentText = ({ skuAccess }: Pick<MasterOrderLine, 'skuAccess'>): MessageKey | undefined =>
  at(deliveryOfMaster, skuAccess);

/** Orders of this kind sell project machines only to companies. */
const MIXED_SUPER_TYPE = 6;

/**
 * The order may be left out; its fields are then undefined and the line alone decides.
 */
export function masterLineTags(
  line: MasterOrderLine,
  { superOrderType, isCorporateOrder }: Pick<Partial<MasterOrderDetail>, 'superOrderType' | 'isCorporateOrder'> = {},
): LineTags {
  // With `projectMachine` 1, order type 1 gives the tag; type 6 gives it only if
  // `isCorporateOrder` is 1. An unknown order type counts as not 6.
  const isProject = line.projectMachine === 1 && (superOrderType !== MIXED_SUPER_TYPE || isCorporateOrder === 1);
  return {
    consignmentType: consignmentText(line),
    yj: line.templetType === 1 ? 'sample' : undefined,
    zp: at(extrasOfMaster, line.giftType),
    gcj: isProject ? 'prototypeProduct' : undefined,
    jg: rebuilt(line.jgFlag),
  };
}

const CLEARANCE = 10;

/**
 * Clearance is a matter of the whole quotation, so `orderType` comes separately; with 10 every
 * line gets the clearance tag and none the sample tag.
 */
export function quotationLineTags(line: QuotationLine, orderType?: number): LineTags {
  const isClearance = orderType === CLEARANCE;
  return {
    consignmentType: at(deliveryOfQuotation, line.consignmentType),
    // Clearance goods have a code of their own as well.
    yj: line.prototypeCode && !isClearance ? 'sample' : undefined,
    zp: at(extrasOfQuotation, line.itemType),
    gcj: line.specialPrototype === 2 ? 'prototypeProduct' : undefined,
    cq: isClearance ? 'clearanceGoods' : undefined,
    jg: rebuilt(line.jgFlag),
  };
}
