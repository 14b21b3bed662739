/*
 * Lists the goods a store highlights and, for a pressed one, shows a page with a picture the
 * customer scans. The list passes the sku id on to the product page, which asks the gateway again
 * for its own name, price and images.
 */
import { baseInfo } from '../kit/bridge';
import { card, empty, h, row } from '../kit/elements';
import { call, picture } from '../kit/gateway';
import { money, price } from '../kit/money';
import { open, show } from '../kit/page';
import { wording } from '../kit/texts';
import './highlights.css';

interface Product {
  skuId: string;
  skuName: string;
  mainImage: string;
  vexaPrice: number;
}

interface Share {
  skuName: string;
  mainPic: string;
  vexaPrice: number;
  /** For the customer's phone. */
  image: string;
}

const text = wording({
  title: ['主推商品', '主推貨品', 'Highlights'],
  none: ['暂无主推商品', '暫無主推貨品', 'No highlights yet'],
  share: ['分享商品', '分享貨品', 'Share'],
  scan: ['请顾客扫码查看商品', '請顧客掃描查看貨品', 'The customer scans this to see it'],
});

/** What the store pushes, of one kind or of all. */
async function list({ bundleSubType = '' }: Readonly<Record<string, string>>) {
  // The size is set only for a single kind; undefined is left out when the call turns the question
  // into JSON.
  const question = { queryScene: 2, size: bundleSubType ? 40 : undefined };
  const all = await call<Record<string, Product[]>>('app.product.strategy.hot.query', question);
  // The answer is grouped by kind. A kind that isn't in it, or none asked for, gives all groups in
  // one list, while a kind present with an empty list stays empty and shows the notice.
  const products = all[bundleSubType] ?? Object.values(all).flat();
  return {
    title: text('title'),
    body: products.length
      ? h(
          'section.card.wide',
          products.map(({ skuId, skuName, mainImage, vexaPrice }) =>
            row([picture(mainImage), h('span', skuName)], money(vexaPrice), () => open('productDetail', { skuId })),
          ),
        )
      : empty(text('none')),
  };
}

/** A product for a customer to take along. */
async function product({ skuId, skuCode }: Readonly<Record<string, string>>) {
  const { userInfo } = await baseInfo;
  // The sku id wins when both are given; the code serves pages opened without an id.
  const question = { skuId: skuId ?? skuCode, shopId: userInfo?.shopId, shareWay: 'qrCode' };
  const { skuName, mainPic, vexaPrice, image } = await call<Share>('app.production.product.getSkuShareInfo', question);
  const code = h('img') as HTMLImageElement;
  code.src = image;
  code.alt = text('scan');
  return {
    title: text('share'),
    body: card(
      '',
      h('div.centre', picture(mainPic), h('p', skuName), price(vexaPrice, 'large'), code, h('small', text('scan'))),
    ),
  };
}

show({ '': list, productDetail: product }, text('title'));
