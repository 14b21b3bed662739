import type { routeNameMap } from '#/features/assistant/answers/actions';

/** A text in the language of the question. */
export interface Said {
  zh: string;
  en: string;
}

/** What the assistant knows of a feature, and the name by which the application opens it. */
interface Topic {
  asked: RegExp;
  says: Said;
  router?: keyof typeof routeNameMap;
}

/** The first that is asked for answers, so the narrower ones stand first. */
export const topics: readonly Topic[] = [
  {
    asked: /待付款|未付款|没付款|unpaid|to be paid/i,
    says: {
      zh: '这些订单还没有付款。超过支付时限会自动取消，请尽快提醒顾客。',
      en: 'These orders are still unpaid. They are cancelled when the time to pay is over, so remind your customers soon.',
    },
    router: 'OrderPendingPayment',
  },
  {
    asked: /佣金|提成|commission/i,
    says: {
      zh: '佣金在订单完成后结算，**每月 10 日**发放上个月的部分。\n\n- 已结算：可以查到每一单的明细\n- 待结算：顾客签收后才会计入\n- 退货的订单会扣回',
      en: 'Commission is settled once an order is completed, and paid out on the **10th** of the next month.\n\n- Settled: shown order by order\n- Pending: counts once the customer has received the goods\n- Returned orders are deducted',
    },
    router: 'Commission',
  },
  {
    asked: /预存|prepay|prestore/i,
    says: {
      zh: '预存是顾客先存一笔钱，购买时按活动规则抵更多。\n\n1. 选择活动，登记顾客\n2. 顾客付款后，预存金记入账户\n3. 结算时直接抵扣\n\n没有用过的预存金可以申请退款，店长审批后原路退回。',
      en: 'With a prepayment, customers pay in advance and get more off when they buy.\n\n1. Choose a campaign and enter the customer\n2. Once paid, the amount is theirs to use\n3. It comes off at checkout\n\nWhat has not been used can be refunded once the store manager agrees.',
    },
    router: 'Prestore',
  },
  {
    asked: /[订定押]金|deposit/i,
    says: {
      zh: '退日常订金分三步：\n\n1. 在列表里找到这笔订金\n2. 申请退款，核对金额和收款方式\n3. 店长审批后，款项**原路退回**，一般 1 至 3 个工作日到账',
      en: 'A daily deposit is refunded in three steps:\n\n1. Find the deposit in the list\n2. Ask for the refund; check the amount and where it goes\n3. Once the store manager agrees, the money goes **back the way it came**, usually within 3 working days',
    },
    router: 'DailyDeposit',
  },
  {
    asked: /样机|样品|sample|display (model|unit)/i,
    says: {
      zh: '出样的机器按样机销售开单：先扫机身上的样机码，再选择成色和价格。样机不参加普通优惠，售出前请让顾客确认外观。',
      en: 'Display units are sold as samples: scan the code on the unit, then choose its condition and price. Normal offers do not apply. Let the customer check how it looks first.',
    },
    router: 'SalesDemo',
  },
  {
    asked: /(改|修改|变更).*(地址|配送|送货|时间)|配送信息|(change|edit|modify).*(address|delivery)/i,
    says: {
      zh: '待发货的订单可以修改配送信息：打开订单，点“修改配送”，选好新的地址或日期再提交。已经发货的订单请联系配送师傅。',
      en: 'Delivery can be changed until an order ships: open the order, choose to change its delivery, and submit the new address or day. After that, please call the courier.',
    },
    router: 'OrderList',
  },
  {
    asked: /国补|补贴|subsid/i,
    says: {
      zh: '参加国家补贴需要顾客本人实名，每人每类限补一件。结算时选择“国家补贴”，付款后按提示上传照片。',
      en: 'For the state subsidy, customers prove who they are; each gets one item of a kind. Choose the subsidy at checkout, and upload the photos after payment.',
    },
    router: 'ProductSaleNormal',
  },
  {
    asked: /以旧换新|旧机|trade-?in/i,
    says: {
      zh: '以旧换新先给旧机估价，再把抵扣金额用在新机订单上。旧机由师傅上门取走。',
      en: 'For a trade-in, the old appliance is valued first and the amount comes off the new one. It is collected at home.',
    },
    router: 'OldToNew',
  },
  {
    asked: /货架|星选|shelf/i,
    says: {
      zh: '虚拟货架里是门店没有库存、但可以从仓库直接发给顾客的商品。选好商品后和普通销售一样结算。',
      en: 'The virtual shelf holds goods that your store does not stock. They go straight from the warehouse to the customer; checkout is the same.',
    },
    router: 'VirtualShelf',
  },
  {
    asked: /智慧|舒适|smart comfort/i,
    says: {
      zh: '智慧舒适家把家电、安装和局部改造一起卖给顾客。从合同、商机或快速开单开始都可以。',
      en: 'Smart comfort sells appliances together with their installation and small conversions. Begin with a contract, an opportunity or a quick sale.',
    },
    router: 'SmartComfortHome',
  },
  {
    asked: /核销|redeem/i,
    says: {
      zh: '请顾客出示券码，扫码后核对金额，再确认核销。',
      en: 'Ask the customer for the code, scan it, check the amount and confirm.',
    },
    router: 'VerifyCoupon',
  },
  {
    asked: /开单|下单|怎么卖|销售|快速|sell|sale|place an order/i,
    says: {
      zh: '开单很快：\n\n1. 搜索商品，或扫价签\n2. 授权顾客，加入购物车\n3. 结算，选择配送和付款方式',
      en: 'A sale takes three steps:\n\n1. Search the product or scan its price tag\n2. Identify the customer and add it to the cart\n3. Check out with delivery and payment',
    },
    router: 'ProductSaleNormal',
  },
];

/** Nobody has asked for anything that is known here. */
export const welcome: Said = {
  zh: '我是门店里的智能助手，可以帮你：\n\n- 找商品，例如“有哪些冰箱”\n- 查订单，例如“最近的订单”\n- 讲流程，例如“日常订金怎么退”\n- 打开你有权限的功能',
  en: 'I am the assistant of your store. I can:\n\n- find products, such as "show me fridges"\n- look up orders, such as "latest orders"\n- explain how things work, such as "how do I refund a deposit"\n- open the features you may use',
};
