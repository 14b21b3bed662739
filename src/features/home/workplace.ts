import { allSales } from '#/shell/allSales';
import { getStore, type RootState, type Sale } from '#/shell/store';
import { ownerOf } from './owner';

/** The account, and the store and edition that it works in. */
const workplaceOf = (state: RootState): string =>
  `${ownerOf(state)}/${state.IdentityConfirm.currIdentityInfo?.appCode ?? ''}`;
const currentWorkplace = () => workplaceOf(getStore().getState());

/**
 * Keeps what a model holds with those whom it belongs to: it is emptied, in the sales that wait too, as soon as somebody
 * else works here, or for another store or edition. Called with each question; what it gives tells whether the answer is
 * still for the same.
 */
export function keptWithWorkplace(empty: (sale: Sale) => void): () => () => boolean {
  let stopWatching = (): void => {};
  return () => {
    const workplace = currentWorkplace();
    stopWatching();
    stopWatching = getStore().subscribe(() => {
      if (currentWorkplace() === workplace) return;
      stopWatching();
      for (const sale of allSales()) empty(sale);
    });
    return () => currentWorkplace() === workplace;
  };
}
