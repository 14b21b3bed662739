/*
 * Lets staff book a visit to measure a customer's home before goods are installed. The mini-app
 * first asks for an offer with names and days, then books one of these days, and the list shows
 * the store's own bookings, the latest booked first.
 */
import dayjs from 'dayjs';
import type { GatewayFunctions } from '../core/types';
import { customerOf } from '../customer/data/customers';
import { goodsBySku } from '../product/data/goods';
import { surveyOf } from '../product/data/goodsServices';
import { storeOf } from '../session/storeOf';
import { type Survey, surveyFor, surveys } from './data/surveys';

type About = Pick<Survey, 'customerPin' | 'skuId'>;

/** Somebody comes on one of these. */
const daysOnOffer = () => [2, 3, 4, 5, 6].map((days) => dayjs().add(days, 'day').format('YYYY-MM-DD'));

const namesIn = ({ customerPin, skuId }: About) => ({
  customer: customerOf(customerPin)?.name ?? '',
  goods: goodsBySku(skuId)?.name ?? '',
});

/** What the mini-app asks that has homes measured. */
export const surveyFunctions: GatewayFunctions = {
  'app.survey.list'(_, call) {
    const shopId = storeOf(call)?.id;
    const own = surveys.value.filter((one) => one.shopId === shopId);
    return { data: own.toReversed().map((one) => ({ ...namesIn(one), day: one.day })) };
  },
  'app.survey.offer'(about: About) {
    const goods = goodsBySku(about.skuId);
    if (!goods || !surveyOf(goods) || !customerOf(about.customerPin))
      return { success: false, message: '此商品不能预约勘测' };
    // The day stays undefined until a survey is booked for this customer and product.
    return { data: { ...namesIn(about), days: daysOnOffer(), day: surveyFor(about)?.day } };
  },
  'app.survey.book'({ customerPin, skuId, day }: Survey, call) {
    // The days are counted anew at booking: the 20th, offered on the 18th, is refused on the 19th,
    // when the offer begins with the 21st.
    if (!daysOnOffer().includes(day)) return { success: false, message: '此日期不能上门' };
    // One survey for each customer and product, whichever store has booked it.
    if (surveyFor({ customerPin, skuId })) return { success: false, message: '已预约勘测' };
    surveys.change((all) => void all.push({ shopId: storeOf(call)?.id ?? 0, customerPin, skuId, day }));
    return {};
  },
};
