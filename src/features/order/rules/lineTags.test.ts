/*
 * Checks the tags of master order lines and quotation lines by flattening each result into one
 * string of message keys. The tables cover codes with and without a tag, and the cases where the
 * order itself decides.
 */
import { expect, test } from 'vitest';
import { type LineTags, masterLineTags, quotationLineTags } from './lineTags';

/**
 * Drops the undefined tags and keeps the order in which the functions write their properties, so a
 * reordered return object fails these tests.
 */
const shown = (tags: LineTags) => Object.values(tags).filter(Boolean).join(' ');

// `skuAccess: 9` is in no table and gives no delivery tag. The last three rows differ only in the
// order: type 6 hides the project tag unless the order is corporate.
test.each<[Parameters<typeof masterLineTags>[0], Parameters<typeof masterLineTags>[1], string]>([
  [{ skuAccess: 1, templetType: 1, giftType: 2 }, undefined, 'selfPickup sample gift'],
  [{ skuAccess: 9, giftType: 3, jgFlag: 1 }, undefined, 'attachment partialRemodel'],
  [{ projectMachine: 1 }, { superOrderType: 1 }, 'prototypeProduct'],
  [{ projectMachine: 1 }, { superOrderType: 6 }, ''],
  [{ projectMachine: 1 }, { superOrderType: 6, isCorporateOrder: 1 }, 'prototypeProduct'],
])('the line %o of the master order %o is tagged: %s', (line, order, tags) => {
  expect(shown(masterLineTags(line, order))).toBe(tags);
});

// In the third row type 10 turns the sample tag off although there is a prototype code, and
// `specialPrototype: 1` adds nothing, as only 2 counts.
test.each<[Parameters<typeof quotationLineTags>[0], number, string]>([
  [{ consignmentType: 0, itemType: 0, prototypeCode: 'Y1' }, 2, 'pickUpInStore sample'],
  [{ consignmentType: 1, itemType: 5 }, 1, 'expressDelivery server'],
  [{ prototypeCode: 'C1', specialPrototype: 1 }, 10, 'clearanceGoods'],
  [{ specialPrototype: 2, itemType: 6 }, 1, 'gift prototypeProduct'],
])('the line %o of a quotation of type %i is tagged: %s', (line, orderType, tags) => {
  expect(shown(quotationLineTags(line, orderType))).toBe(tags);
});
