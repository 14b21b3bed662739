/*
 * Runs comfort sales one after another against a fresh store and compares everything a sale leaves
 * in the state. Each case fills the state with one sale, begins the next, and ends it; the last
 * test covers the two situations in which a customer has to survive.
 */
import { beforeEach, expect, it, test } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { beginComfortSale, type ComfortSale, closeSale, endComfortSale } from './comfortSale';
import { serveCustomer } from './customer';

const contract = { salesScene: 'contractSales', externalOrderCode: 'HT1', customerInfo: { pin: 'su' } } as const;
const opportunity = { salesScene: 'opportunitySales', externalOrderCode: 'SJ1' } as const;
const quick = { salesScene: 'quickSales', customer: { pin: 'lu', batchCode: 'FW1' } } as const;
const sales = { contract, opportunity, quick };
type Name = keyof typeof sales;

let app: App;
beforeEach(() => {
  app = freshApp();
  playRouter('HomeView', 'SmartComfortHome');
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'guide', shopId: 1 } });
});

/** All that a sale knows. */
function known() {
  // The quick-sale fields lie in a second model, so a reset that reaches only Common would show up
  // here.
  const { Common, SmartComfortHome } = app.getState();
  const { salesScene, smartContractInfo, smartOpportunityInfo, currentCpin } = Common;
  return { salesScene, smartContractInfo, smartOpportunityInfo, currentCpin, ...SmartComfortHome.smartQuickPayInfo };
}
const nothing = {
  salesScene: '',
  smartContractInfo: {},
  smartOpportunityInfo: {},
  currentCpin: null,
  batchCode: '',
  quickSaleAddressVo: null,
  isCanChangeAddress: true,
};
/**
 * Each expectation starts from the empty state, so any leftover of the earlier sale makes the
 * comparison fail.
 */
const begun: Readonly<Record<Name, object>> = {
  contract: {
    ...nothing,
    salesScene: 'contractSales',
    smartContractInfo: { externalOrderCode: 'HT1', customerInfo: { pin: 'su' } },
  },
  opportunity: { ...nothing, salesScene: 'opportunitySales', smartOpportunityInfo: { externalOrderCode: 'SJ1' } },
  quick: { ...nothing, salesScene: 'quickSales', currentCpin: 'lu', batchCode: 'FW1' },
};

/** Sells something to somebody, and sends it somewhere. */
function sell(sale: ComfortSale): void {
  // The customer and the quick-sale values come after the beginning, since beginning a different
  // sale clears the customer.
  beginComfortSale(sale);
  serveCustomer({ pin: 'before' });
  const smartQuickPayInfo = { batchCode: 'FW0', quickSaleAddressVo: { addressId: '7' }, isCanChangeAddress: false };
  app.dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo });
}

/**
 * The earlier contract needs a number of its own: with HT1 in both, the next one would count as
 * the same sale and keep its customer.
 */
const others = { ...sales, contract: { ...contract, externalOrderCode: 'HT0', customerInfo: { pin: 'before' } } };
/**
 * Three kinds followed by three kinds give nine pairs.
 */
const pairs = Object.keys(sales).flatMap((next) => Object.keys(sales).map((before) => [next, before] as [Name, Name]));

// Opportunity after opportunity is left out, as both would be SJ1 and so the same sale going on;
// eight pairs remain.
it.each(pairs.filter(([next, before]) => next !== 'opportunity' || before !== next))(
  'a sale (%s) knows nothing of the one before (%s), and leaves nothing behind',
  (next, before) => {
    sell(others[before]);
    beginComfortSale(sales[next]);
    expect(known()).toEqual(begun[next]);
    endComfortSale();
    expect(known()).toEqual(nothing);
  },
);

test('the same contract goes on with its customer, and another sale stays as it is without one of comfort', () => {
  beginComfortSale(contract);
  serveCustomer({ pin: 'su' });
  const before = known();
  // Without customerInfo the same number, HT1, takes over the stored customer.
  beginComfortSale({ salesScene: 'contractSales', externalOrderCode: 'HT1' });
  expect(known()).toEqual(before);
  // This empties salesScene, so endComfortSale below finds no comfort sale and leaves the new
  // customer alone.
  closeSale();
  serveCustomer({ pin: 'normal' });
  endComfortSale();
  expect(known().currentCpin).toBe('normal');
});
