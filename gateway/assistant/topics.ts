/*
 * Holds what the assistant can explain, as an ordered list of patterns with a text in two
 * languages, and the welcome text for everything else. answerTo takes the first topic that matches
 * and whose feature is open to the asker, so the order is part of the logic. A question about 分享佣金
 * fits both commission topics and must meet the one on sharing first; 样机销售 also fits the general
 * topic on selling, which therefore stands last. A new topic belongs before any broader one that
 * shares its words.
 */
import type { routeNameMap } from '#/features/assistant/answers/actions';

/** A text in the language of the question. */
export interface Said {
  /**
   * Written in mainland wording only. For a question in Hong Kong's wording answerTo converts this
   * text, so there is no third version to maintain; a term that reads wrongly there is a matter
   * for the conversion, not for this text.
   */
  zh: string;
  /**
   * Used only if the question has no Chinese character at all, so "refund 订金" is answered with the
   * Chinese text. Nothing compares the two versions: whoever changes a step or a condition in one
   * has to change the other by hand.
   */
  en: string;
}

/** What the assistant knows of a feature, and the name by which the application opens it. */
interface Topic {
  /**
   * Tested after the question has been turned into mainland wording, so the Chinese alternatives
   * need no Hong Kong forms. The patterns are shared by all questions and must not get the flag g:
   * `test` would then remember where it stopped and could miss the next match. Where two parts are
   * joined by `.*` their order counts: 改一下送货时间 fits the topic on deliveries, with the verb in
   * front of what is changed.
   */
  asked: RegExp;
  /**
   * Markdown, where a list needs an empty line before it. The link to the feature isn't part of
   * the text; answerTo sets it below as a paragraph of its own, after the cards of unpaid orders
   * if there are any.
   */
  says: Said;
  /**
   * Does two jobs: it is checked against what the asker's post may open, and it becomes the link
   * under the text. A topic without it gets no link. Several topics may share a name, as the two
   * on commission do. OrderPendingPayment has a further effect, since answerTo recognises it and
   * adds the store's unpaid orders. The type allows only names that the application's own map has,
   * and being a type import it loads nothing at run time.
   */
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
    asked: /分享.*佣金|想分享的商品|sharing (commission|count)|product to share/i,
    says: {
      zh: '顾客从分享的链接下单后，计入“员工佣金”里的**分享佣金**。\n\n- 每月 10 日和其他佣金一起发放，不用提现\n- 门店业绩按订单金额统计，不含佣金\n- 找不到想分享的商品，可以在“商品销售”里搜索，打开后点右上角的分享按钮',
      en: 'Orders from a shared link count as **"Sharing"** under "Commission".\n\n- It is paid out with all commission on the 10th of the next month; there is nothing to withdraw\n- Store performance is what orders come to, without commission\n- To share any other product, search for it under "New order", open it and use the share button at the top right',
    },
    router: 'Commission',
  },
  {
    asked: /佣金|提成|commission/i,
    says: {
      zh: '“员工佣金”里可以查到本月的**销售、分享、商机和销量佣金**。\n\n- 每月 10 日发放上个月的佣金，记录在“佣金发放”里\n- 退货的订单会扣回\n- 第三方商家的商品不计销售佣金',
      en: '"Commission" shows what you earn this month with **sales, sharing, leads and volume**.\n\n- It is paid out on the 10th of the next month; see "Payouts"\n- Returned orders are deducted\n- Goods of third-party sellers bring no sales commission',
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
      zh: '日常订金是顾客为想买的商品先付的一笔钱，以后在本店下单时抵扣。\n\n1. 收订金：点“新增订金”，选择商品，填写金额\n2. 使用：结算时在“日常订金”里选择这笔订金\n3. 退款：由顾客提出，店长同意后**原路退回**，进度在“退款记录”里查看',
      en: 'A deposit is money that a customer pays ahead for some goods. It comes off a later order in your store.\n\n1. To take one, choose "New deposit", the goods and the amount\n2. To use it, choose it under "Deposit" at checkout\n3. To get it back, the customer asks for a refund. Once the store manager agrees, the money goes **back the way it came**; follow it under "Refunds"',
    },
    router: 'DailyDeposit',
  },
  {
    asked: /样机|样品|sample|display (item|model|unit)/i,
    says: {
      zh: '**出样**：机器通电，放好价签和说明牌，每天开门前检查一次。\n\n**销售**：在“样机销售”里找到这一台，点“立即开单”。每台样机有自己的价格，不参加普通优惠，售出前请让顾客确认外观。',
      en: '**On display**: switch it on, add its price tag and information card, and check it every day before opening.\n\n**Selling**: find it under "Display sale" and choose "Order now". Each display item has a price of its own, and normal offers do not apply. Let the customer check how it looks first.',
    },
    router: 'SalesDemo',
  },
  {
    asked: /(改|修改|变更).*(地址|配送|送货|时间)|配送信息|(change|edit|modify).*(address|delivery)/i,
    says: {
      zh: '待发货的订单可以改送货时间：在“销售单”里点“改收货信息”，选好新的日期再提交。收货地址不能修改。已经发货的订单请联系配送师傅。',
      en: 'The day of a delivery can be changed until the order ships: choose "Edit delivery" under "Orders", and submit the new day. The address stays. Once it has shipped, please call the courier.',
    },
    router: 'OrderList',
  },
  {
    asked: /国补|补贴|subsid/i,
    says: {
      zh: '参加国家补贴需要顾客本人实名，每人每类限补一件。结算时在“三方支付”里选择补贴，付款后按提示上传照片。',
      en: 'For the government subsidy, customers prove who they are; each gets one item of a kind. Choose it under "Payment offers" at checkout, and upload the photos after payment.',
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
    asked: /智慧|舒适|合同|smart comfort|contract/i,
    says: {
      zh: '智能舒适家把家电、安装和局部改造一起卖给顾客。从合同、商机或快速开单开始都可以。\n\n顾客查看合同：在“合同开单”里打开合同，点“合同码”，请顾客用微信扫码。',
      en: 'Smart comfort sells appliances together with their installation and small conversions. Begin with a contract, a lead or a quick sale.\n\nTo show customers their contract, open it under "Contracts" and choose "Contract code". They scan it with WeChat.',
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
    asked: /报价单|销售单|查到哪些订单|(a|my) quote\b|orders are listed/i,
    says: {
      zh: '“订单管理”里有两种单据：\n\n- **报价单**：结算时生成，需要审批的先等审批，提交后成为销售单\n- **销售单**：正式的订单，可以付款和配送\n\n店长还可以查看全店的“门店订单”。',
      en: '"Orders" lists two kinds:\n\n- **Quotes** are made at checkout. Some need an approval. Once submitted, they become orders\n- **Orders** can be paid and delivered\n\nStore managers also see all "Store orders".',
    },
    router: 'OrderList',
  },
  {
    asked: /没有 ?Vexa|顾客没有账号|no (Vexa )?account/i,
    says: {
      zh: '请顾客先注册 Vexa 账号，再扫码授权。\n\n顾客不想注册时，可以用 POS 终端开单：在顾客授权页选择“公共顾客”。',
      en: 'Ask the customer to open a Vexa account first, and then to scan the code.\n\nThose who would rather not can buy at a POS terminal: choose "Walk-in customer" under "Authorize customer".',
    },
  },
  {
    asked: /开单|下单|怎么卖|销售|快速|sell|sale|place an order|order for a customer/i,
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
