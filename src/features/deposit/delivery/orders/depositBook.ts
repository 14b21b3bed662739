/*
 * Tells the shared order lists how to ask for deposits, turning a tab, search words and a filter
 * into request parameters under one scene.
 */
import { OrderListSuperOrderTypeSceneEnum } from '#/features/order/enums';
import { masterQuery, type OrderBook, PAGE_SIZE } from '#/features/order/list/queries';

const superOrderTypeScene = OrderListSuperOrderTypeSceneEnum.DELIVERYDEPOSIT;

/** From the approval to the sale that a deposit becomes. */
export const depositStates: readonly number[] = [0, 1, 2, 3, 4, 5];

/** Deposits for goods that are delivered later. */
export const depositBook: OrderBook = {
  model: 'DeliveryDedOrderManage',
  route: 'DeliveryDedOrderListView',
  // A null status asks for all of depositStates, while '3' asks for [3] alone. A search of mere
  // blanks is sent as null.
  quotations: ({ status, keyWord, filter }, pageNum, shopId) => ({
    shopId,
    superOrderTypeScene,
    searchKeyWord: keyWord.trim() || null,
    orderCreateTimeStart: filter?.orderCreateTimeStart,
    orderCreateTimeEnd: filter?.orderCreateTimeEnd,
    orderState: status === null ? depositStates : [Number(status)],
    pageDTO: { pageNum, pageSize: PAGE_SIZE },
  }),
  // The scene stands last, so it wins over one from masterQuery.
  master: (question, pageNum, shopId) => ({ ...masterQuery(question, pageNum, shopId), superOrderTypeScene }),
};
