import { getStore, type Sale } from './store';

/** The sale under way, and those that wait below a notice. */
export function allSales(): readonly Sale[] {
  const store = getStore();
  return [store, ...store.getState().Common.waitingSales.map(({ sale }) => sale)];
}
