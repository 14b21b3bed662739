/*
 * Holds the counter page's wordings, each in simplified Chinese, traditional Chinese and English,
 * in that order. The page passes what {0} stands for: the name of the goods for add and remove,
 * the number of pieces for chosen.
 */
import { wording } from '../kit/texts';

export const text = wording({
  title: ['柜台开单', '櫃位開單', 'Counter'],
  today: ['今日', '今日', 'Today'],
  orders: ['成交订单', '成交訂單', 'Orders'],
  sum: ['成交额', '成交額', 'Sales'],
  waiting: ['待支付', '待付款', 'Unpaid'],
  allOrders: ['订单管理', '訂單管理', 'Orders'],
  search: ['请输入商品名称或编码', '請輸入貨品名稱或編號', 'Enter a name or item code'],
  scan: ['扫一扫', '掃描', 'Scan'],
  none: ['没有找到商品', '沒有找到貨品', 'No items found'],
  more: ['查看更多', '查看更多', 'Show more'],
  offSale: ['暂不可售', '暫不發售', 'Not for sale'],
  add: ['增加 {0}', '增加 {0}', 'Add {0}'],
  remove: ['减少 {0}', '減少 {0}', 'Remove {0}'],
  chosen: ['已选 {0} 件', '已選 {0} 件', 'Chosen: {0}'],
  order: ['一键下单', '一鍵落單', 'Order now'],
  ordered: ['已加入顾客的购物车', '已加入顧客的購物車', "In the customer's cart"],
  failed: ['加入购物车失败，请重试', '未能加入購物車，請再試一次', "Couldn't add to cart. Try again."],
});
