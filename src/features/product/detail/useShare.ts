/*
 * Loads what the share page needs and opens it, unless loading failed or the user has moved to
 * another page meanwhile.
 */
import { notePage } from '#/shell/Actions';
import { wait } from '#/shell/clock';
import { getStore } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useSaleKind } from '../saleKind';
import { loadShare } from '../share/loadShare';
import { openPage } from './openPage';

const PAUSE = 500;

/** Opens the page that shares the product; a second press opens no second one. */
export function useShare() {
  const { detail } = useSaleKind();
  const alone = useAlone();
  return () =>
    alone(async () => {
      const isStillOnTop = notePage();
      const { skuId } = getStore().getState()[detail].productDetail;
      const shared = await loadShare(skuId, detail);
      if (!shared || !isStillOnTop()) return;
      openPage('SharePage', { skuId, ...shared });
      // Waits inside alone, so that a press while the page is still coming up counts as a second
      // one.
      await wait(PAUSE);
    });
}
