/*
 * Draws the introduction, the specifications and the contents of the package for one product.
 * ofGoods finds the product by the skuId in the address and hands it to the drawing function, and
 * rowsOf makes the tables of the last two.
 */
import { pieceInEnglish } from '../core/words/goodsInEnglish';
import { type Goods, goodsBySku, kindOf } from '../product/data/goods';
import { say, sayGoods, type WebPage } from './page';

/**
 * An unknown skuId gives undefined and so 404, which means that the drawing functions can count on
 * having a product.
 */
const ofGoods =
  (draw: (goods: Goods) => string): WebPage =>
  ({ query }) => {
    const goods = goodsBySku(query.get('skuId'));
    return goods && draw(goods);
  };

const rowsOf = (rows: ReadonlyArray<readonly [field: string, value: string]>) =>
  `<table>${rows.map(([field, value]) => `<tr><th>${field}<td>${value}`).join('')}</table>`;

/** What the back end shows of a product: three pages under one name in the application. */
export const productPages = {
  productIntroduction: ofGoods(
    ({ name, feature, picture }) =>
      `${picture && `<img class="goods" src="${picture}" alt="">`}<h1>${sayGoods(feature)}</h1><p>${sayGoods(name)}</p>`,
  ),
  productSpecifications: ofGoods((goods) => {
    // The kind supplies the label of the size row, so that it suits the product.
    const { name, sizeName } = kindOf(goods);
    // No tenant is passed to sayGoods, so both Chinese versions show the same text. English falls
    // back to it where there is no translation.
    return rowsOf([
      [say('品牌', '品牌', 'Brand'), sayGoods(goods.brand)],
      [say('品类', '類別', 'Category'), sayGoods(name)],
      [sayGoods(sizeName), sayGoods(goods.size)],
      [say('颜色', '顏色', 'Color'), sayGoods(goods.color)],
      [say('特点', '特點', 'Feature'), sayGoods(goods.feature)],
      [say('商品编号', '貨品編號', 'SKU'), goods.skuId],
    ]);
  }),
  productPackage: ofGoods((goods) => {
    // The first piece is the product itself, called by its kind instead of its full name.
    const { name } = kindOf(goods);
    return (
      rowsOf([
        [say(name, name, pieceInEnglish(name)), '1'],
        [say('电源线', '電源線', 'Power cord'), '1'],
        [say('说明书', '說明書', 'Manual'), '1'],
        [say('保修卡', '保養卡', 'Warranty card'), '1'],
      ]) +
      `<h2>${say('售后', '售後', 'After the sale')}</h2><p class="note">${say(
        '七天内可退货，十五天内有质量问题可换货，整机保修三年。',
        '七天內可退貨，十五天內有品質問題可換貨，整機保養三年。',
        'Return it within 7 days, exchange a faulty one within 15. The warranty lasts 3 years.',
      )}</p>`
    );
  }),
} satisfies Record<string, WebPage>;
