/*
 * Builds the set of operations for the rows of a quick cart by wrapping the general ones of the
 * cart page. Ticking, changing a number and deleting each look up the row's id first: a service
 * goes to the store as a ProductCartForQuick action, and anything else is handed unchanged to the
 * general operation. The store is read at each call, so the batch code is the one current at that
 * moment.
 */
import { dispatch, getStore } from '#/shell/store';
import type { CartProduct } from '../cartRecords';
import { type CartOperations, cartOperations, type OperatedPage, piecesTyped } from '../page/cartOperations';
import { findLine } from '../page/cartRows';

const state = () => getStore().getState();

/** The line with this id, if it is a service. */
function serviceBy(id?: string): CartProduct | undefined {
  // Without an id, or with one that belongs to goods, the result is undefined, which callers take
  // as the sign to use the general operation.
  const line = id ? findLine(state().ProductCartForQuick.unusableSortProductList, id)?.product : undefined;
  return line?.isServiceProduct ? line : undefined;
}

/**
 * A service is told apart by batch, category and product code together; the row's own id is not
 * sent.
 */
const nameOf = ({ attrCategory = '', skuId }: CartProduct) => ({
  batchCode: state().SmartComfortHome.smartQuickPayInfo.batchCode,
  category: attrCategory,
  productCode: skuId,
});

/** What the rows of a quick cart can start: goods lie in the cart, services in the customer's batch. */
export function quickOperations(page: OperatedPage, addServices: (category: string) => void): CartOperations {
  const operations = cartOperations(page);
  const update = (service: CartProduct, updateSceneEnum: 'select' | 'invert' | 'del') =>
    dispatch({
      type: 'ProductCartForQuick/updateServiceProduct',
      params: { ...nameOf(service), updateSceneEnum },
    });
  return {
    ...operations,
    addServices,

    // Only the first id decides, so a change must not mix services with goods: the others would
    // follow the first one's way.
    async checkProduct(change) {
      const service = serviceBy(change.checkProductIdList?.[0]);
      if (!service) return operations.checkProduct(change);
      await page.alone(() => update(service, change.checkType ? 'select' : 'invert'));
    },

    changeSkuNum(typed, productType, id, extInfo) {
      const service = serviceBy(id);
      if (!service) return operations.changeSkuNum(typed, productType, id, extInfo);
      const params = nameOf(service);
      // The row's id travels beside the params, because they name the service by product code
      // alone.
      void dispatch({ type: 'ProductCartForQuick/changeServiceNum', params, id, num: piecesTyped(typed) });
    },

    deleteCart(wanted) {
      const service = serviceBy(wanted.productIdList?.[0]);
      if (service) void update(service, 'del');
      else operations.deleteCart(wanted);
    },
  };
}
