/*
 * Checks which services end up sold after a row of presses, and what is left of a choice when the
 * offers change. `sell` replays the presses through `press` and `chosenServices`, feeding each
 * result into the next as `useServices` does. Results are compared as arrays, so the order of the
 * services is tested too.
 */
import { describe, expect, it } from 'vitest';
import type { LandingService, WarrantyCategory } from '../detail/productRecords';
import { type Choices, choicesOf, chosenServices, deliveryOf, offersOf, press, serviceOf } from './services';

/**
 * All options cost the same and differ only by code and name.
 */
const option = (bs: string) => ({ bs, p: 99, bsRn: `service ${bs}`, u: '/年' });
const warranty: WarrantyCategory = { c: 'YB', fds: [option('1'), option('2')] };
/**
 * Shares option 2 with `warranty`, for the cases of one service in two categories.
 */
const care: WarrantyCategory = { c: 'QX', fds: [option('3'), option('2')] };
/**
 * The only category with the flag, so its first option, 4, is the one that can come by itself.
 */
const installation: WarrantyCategory = { c: 'AZ', cacInstallFlag: true, fds: [option('4'), option('5')] };
const categories = [warranty, care, installation];
const deliveries: LandingService[] = [
  { id: 7, name: '送装一体', charge: 0, introduction: '一次完成', isDefault: true },
  { id: 8, name: '先送后装', charge: 0 },
];
/**
 * Nothing comes by itself under these rules: `requiresDelivery` also switches off the default of
 * delivery 7.
 */
const plain = { withInstallation: false, requiresDelivery: true };

/**
 * The keys have the form that `sell` returns, so presses and results in the tables read alike.
 */
const presses: Record<string, Parameters<typeof press>[2]> = {
  'YB 1': serviceOf(option('1'), warranty),
  'YB 2': serviceOf(option('2'), warranty),
  'QX 2': serviceOf(option('2'), care),
  'QX 3': serviceOf(option('3'), care),
  'AZ 4': serviceOf(option('4'), installation),
  'AZ 5': serviceOf(option('5'), installation),
  'delivery 7': deliveryOf(deliveries[0] as LandingService),
  'delivery 8': deliveryOf(deliveries[1] as LandingService),
};

/** What is sold after these presses, one after the other. */
function sell(names: readonly string[], rules = plain, begun: Choices = []) {
  const offers = offersOf(categories, deliveries, rules);
  const choices = names.reduce((held, name) => {
    const service = presses[name];
    if (!service) throw new Error(name);
    // `press` needs the services that result from the choices, since those that come by themselves
    // aren't among the choices held.
    return press(held, chosenServices(offers, held), service);
  }, begun);
  return chosenServices(offers, choices).map(({ c, type, skuId }) => `${type ? 'delivery' : c} ${skuId}`);
}

describe('the choice of services', () => {
  it.each([
    [['YB 1'], ['YB 1']],
    [
      ['YB 1', 'QX 3'],
      ['YB 1', 'QX 3'],
    ],
    // Another one of the same category takes its place, at the end.
    [
      ['YB 1', 'QX 3', 'YB 2'],
      ['QX 3', 'YB 2'],
    ],
    [['YB 1', 'YB 1'], []],
    [['YB 1', 'YB 1', 'YB 1'], ['YB 1']],
    [
      ['delivery 7', 'YB 1', 'delivery 8'],
      ['YB 1', 'delivery 8'],
    ],
    [['delivery 8', 'delivery 8'], []],
    // One service in two categories is sold once, and taken back from either.
    [['YB 2', 'QX 2'], []],
    [
      ['YB 2', 'QX 3'],
      ['YB 2', 'QX 3'],
    ],
  ])('%j gives %j', (names, sold) => expect(sell(names)).toEqual(sold));

  // Here 4 and 7 are chosen before any press. Pressing 4 therefore takes it back, and the empty
  // choice left for AZ keeps it from returning; pressing 5 puts it behind delivery 7, as automatic
  // services come first.
  const automatic = { withInstallation: true, requiresDelivery: false };
  it.each([
    [[], ['AZ 4', 'delivery 7']],
    [['AZ 5'], ['delivery 7', 'AZ 5']],
    [['AZ 4'], ['delivery 7']],
    [
      ['delivery 8', 'YB 1'],
      ['AZ 4', 'delivery 8', 'YB 1'],
    ],
  ])('beginning with installation and delivery, %j gives %j', (names, sold) =>
    expect(sell(names, automatic)).toEqual(sold),
  );

  it('keeps for another variant what that one offers too', () => {
    // Choices keep only category and code, so the price comes from the new offer: 129, not 99.
    // Service 3 isn't offered there and drops out, yet stays in `chosen` and is sold again once
    // the full offers return.
    const chosen = choicesOf([serviceOf(option('1'), warranty), serviceOf(option('3'), care)]);
    const offers = offersOf([{ c: 'YB', fds: [{ ...option('1'), p: 129 }] }], [], plain);
    expect(chosenServices(offers, chosen)).toEqual([{ skuId: '1', price: 129, name: 'service 1', u: '/年', c: 'YB' }]);
    expect(chosenServices([], chosen)).toEqual([]);
    expect(sell([], plain, chosen)).toEqual(['YB 1', 'QX 3']);
    // Another installation takes the place of one that this sku doesn't have.
    expect(sell([], automatic, [{ category: 'AZ', skuId: '99' }])).toEqual(['AZ 4', 'delivery 7']);
  });
});
