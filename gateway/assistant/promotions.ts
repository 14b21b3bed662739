/*
 * Fills a product's data and price into one of four ready texts. Two words in the style decide: 微信
 * for the message to customers, 评测 for the tone of a review.
 */
import { type Goods, kindOf } from '../product/data/goods';

const hashtags = ({ brand }: Goods, kind: string) => `#${kind} #${brand} #好物分享`;

/** Texts that staff send to customers, by style and by who reads them. */
export function promotionOf(goods: Goods, price: number, style: string): string {
  const { name: kind } = kindOf(goods);
  const { brand, size, feature, color } = goods;
  const isReview = style.includes('评测');
  // Without 微信 the text is a post with hashtags, and without 评测 as well it is the enthusiastic
  // one.
  if (style.includes('微信'))
    return isReview
      ? `【用过才敢推荐】${brand}${size}${kind}\n用了一个月，说说真实感受：${feature}名不虚传，${color}放在家里也耐看。到手 ¥${price}，想看实物的来店里找我。`
      : `【到店有礼】${brand}${size}${kind}，${feature}，${color}现货。\n今天只要 ¥${price}，送货上门还包安装。要的话直接回复我，帮您留一台。`;
  return isReview
    ? `${brand}${kind}使用一个月，真实测评来啦！\n· ${feature}，效果看得见\n· ${size}，一家人够用\n· ${color}，怎么摆都好看\n唯一的缺点：没有早点买。\n¥${price}\n${hashtags(goods, kind)}`
    : `谁懂啊，这台${kind}也太好看了吧！\n· ${color}，一进门就被它吸引\n· ${feature}，省心又省力\n· ${size}，刚刚好\n现在只要 ¥${price}\n${hashtags(goods, kind)}`;
}
