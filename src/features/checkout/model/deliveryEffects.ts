import { sayFailure } from '#/components/dialog/sayFailure';
import { type Id, normalizeSkuId } from '#/features/cart/merchant/ids';
import { deliveryDepositTypes } from '#/features/cart/settle/orderTypes';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { levelOfCustomer } from '#/features/session/customer';
import { isTovrinAppPopSalesEnabled } from '#/i18n/tenant';
import { AppLog } from '#/shell/log';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import { timeFormat } from '#/shell/time';
import { calendarInUse, calendarTypes, deliveryIn, isMakerAllowed } from '../delivery/chosenDelivery';
import type { ChosenDelivery, DeliveryGoods, DeliveryPlan, MerchantDelivery, SkuShipment } from '../deliveryRecords';
import type { InstallChoice, Settlement, SettleRequest } from '../settlementRecords';
import * as service from './checkoutService';
import { allDeliveryKinds, type DeliveryKind, daysOf, deliveryKinds, skusOf } from './deliveryKinds';
import { markAnswer, markGoods } from './marks';
import { withMerchantChoice } from './merchantChoice';
import { removeStoreIdFromDeliveryItems } from './merchantDelivery';
import { operate, settleParams } from './operate';
import { saveSettle } from './settlementEffects';
import { chosenActivity } from './settlementFields';

const today = () => timeFormat(Date.now(), 'YYYY-MM-DD');

function setChoice(kind: DeliveryKind, goods: DeliveryGoods, { put }: Effects): void {
  if (kind === 'S') put({ type: 'orderCheck/setSelectSmall', selectSmallVo: goods });
  else if (kind === 'L') put({ type: 'orderCheck/setSelectLag', selectLagVo: goods });
  else if (kind === 'KivL') put({ type: 'orderCheck/setSelectKivLag', selectKivLagVo: goods });
  else put({ type: 'orderCheck/setSelectKivFactoryDirect', selectKivFactoryDirectVo: goods });
}

interface Marking {
  data: DeliveryGoods;
  /** What was chosen, for all kinds of goods. */
  selectVo?: readonly ChosenDelivery[] | null;
}

const marking =
  (kind: DeliveryKind) =>
  async ({ data, selectVo }: Marking, tools: Effects): Promise<void> => {
    const { settledOn } = tools.select((s) => s.orderCheck);
    setChoice(kind, markGoods(kind, data, selectVo, settledOn), tools);
  };

export const selectSmallVoInfo = marking('S');
export const selectLagerVo = marking('L');
export const selectKivLagerVo = marking('KivL');
export const selectKivFactoryDirectVo = marking('KivFD');

/** A question for the days on which goods can come. */
export interface DeliveryQuestion {
  /** The goods, by kind, and where they go. */
  settleVO: DeliveryPlan &
    Partial<Pick<SettleRequest, 'settleType' | 'userPin' | 'locationId' | 'shopAddressVO'>> &
    Pick<Settlement, 'skuInfoMap'> & { popAppliancesVO?: MerchantDelivery };
  get311CalendarRequest: {
    pin?: string | null;
    userLevel?: number;
    flagInfo?: string;
    address?: CustomerAddress | null;
  };
  shopId?: SettleRequest['shopId'];
  /** The chosen way to pay may set a date. */
  mainActivityVo?: object | null;
  /** Of a merchant's goods. */
  storeId?: string;
  popAppliancesVO?: MerchantDelivery;
}

/** The activity that may set a date for the delivery. */
export function dateActivityOf({ thirdPayInfoVo }: Settlement): object | null {
  const activity = chosenActivity(thirdPayInfoVo?.availableMainActivityVoList);
  if (!activity) return null;
  const { mainActivityCode, performableTimeType, relativeTime, absoluteTime } = activity;
  return { mainActivityCode, performableTimeType, relativeTime, absoluteTime };
}

/** The goods of an answer with the delivery that was marked before; nothing where it is no longer on offer. */
function withEarlier(kind: DeliveryKind, goods: DeliveryGoods, before: DeliveryGoods): DeliveryGoods | undefined {
  const earlier = calendarInUse(kind, before);
  if (!earlier) return undefined;
  const marked = markGoods(kind, goods, [deliveryIn(kind, earlier)], today());
  const calendar = calendarInUse(kind, marked);
  if (!calendar || !isMakerAllowed(kind, marked)) return undefined;
  if (calendar.calendarType === calendarTypes.later) return marked;
  const day = daysOf(kind, calendar).find(({ selected }) => selected);
  return day && (!day.timeList?.length || day.timeList.some(({ selected }) => selected)) ? marked : undefined;
}

interface KindQuestion {
  params: DeliveryQuestion;
  skuType: DeliveryKind;
  /** Runs in every case. */
  finishCallback?: () => void;
}

/** Asks again for one kind of goods: one of them is to reach the customer in another way. */
export const getQueryDeliveryInfo = (
  { params, skuType: kind, finishCallback }: KindQuestion,
  tools: Effects,
): Promise<void> =>
  operate({
    tools,
    finishCallback,
    call: () => service.queryDeliveryInfo(params),
    succeed: (answer) => {
      const { goods, skus, calendars, choice } = deliveryKinds[kind];
      const answeredOn = today();
      const asked = params.settleVO[goods];
      const answered = { [skus]: asked?.[skus], [calendars]: answer[calendars] ?? [], answeredOn };
      const { orderCheck: settlement, [choice]: before } = tools.select((s) => s.orderCheck);
      const chosen = settlement?.selectedSettleCalendarVOs;
      const proposed = () => ({ ...answered, [calendars]: markAnswer(kind, answer[calendars], answeredOn, chosen) });
      setChoice(kind, withEarlier(kind, answered, before) ?? proposed(), tools);
    },
  });

interface WholeQuestion {
  settleData: Partial<Pick<SettleRequest, 'userPin' | 'settleType' | 'shopAddressVO' | 'shopId'>>;
  locationId?: string;
  /** Runs in every case. */
  finishCallback?: () => void;
}

const questions = newestOnly();

/**
 * Asks for the days of everything in the settlement that shows, and marks those that it has chosen. Who chooses among
 * them waits for the answer; everything else goes on.
 */
export async function queryAllDeliveryInfo(
  { settleData, locationId, finishCallback }: WholeQuestion,
  tools: Effects,
): Promise<void> {
  const { orderCheck: settlement, checkAddress } = tools.select((s) => s.orderCheck);
  const { currentCpin } = tools.select((s) => s.Common);
  const kinds = allDeliveryKinds.filter((kind) => skusOf(kind, settlement?.[deliveryKinds[kind].goods]).length);
  if (!settlement || !kinds.length) {
    finishCallback?.();
    return;
  }
  const { userPin = currentCpin ?? undefined, settleType, shopAddressVO, shopId } = settleData;
  const goods: DeliveryPlan = Object.fromEntries(
    kinds.map((kind) => {
      const { goods: field, skus } = deliveryKinds[kind];
      return [field, { pageNum: 1, pageSize: 180, [skus]: settlement[field]?.[skus] }];
    }),
  );
  const question: DeliveryQuestion = {
    settleVO: { userPin, skuInfoMap: settlement.skuInfoMap, locationId, settleType, shopAddressVO, ...goods },
    get311CalendarRequest: {
      pin: userPin,
      ...tools.select(levelOfCustomer),
      address: checkAddress ?? settlement.addressVO,
    },
    shopId,
    mainActivityVo: dateActivityOf(settlement),
  };
  const isNewest = questions.begin();
  tools.put({ type: 'orderCheck/setNoDays', hasNoDays: false });
  await operate({
    tools,
    finishCallback,
    isBehind: true,
    call: () => service.queryDeliveryInfo(question),
    succeed: (answer) => {
      const { orderCheck: now, checkAddress: address } = tools.select((s) => s.orderCheck);
      AppLog.i('配送时间查询成功', `操作时间：${timeFormat(Date.now(), 'YYYY-MM-DD HH:mm:ss.SSS')}`);
      // The days are those of the address that was asked about.
      if (!now || address !== checkAddress || !isNewest()) return;
      const answeredOn = today();
      const own = now.selectedSettleCalendarVOs?.filter(({ storeId }) => !normalizeSkuId(storeId));
      const plan: DeliveryPlan = Object.fromEntries(
        kinds.map((kind) => {
          const { goods: field, calendars } = deliveryKinds[kind];
          return [field, { ...now[field], [calendars]: answer[calendars] ?? [], answeredOn }];
        }),
      );
      tools.put({ type: 'orderCheck/setDeliveryPlan', plan });
      for (const kind of allDeliveryKinds) {
        setChoice(kind, markGoods(kind, plan[deliveryKinds[kind].goods] ?? {}, own, answeredOn), tools);
      }
    },
    fail: (answer) => {
      if (!isNewest()) return;
      tools.put({ type: 'orderCheck/setNoDays', hasNoDays: true });
      AppLog.e('配送时间查询失败', answer.resCodeToMessage);
      // A deposit can do without days; its delivery page asks for them again.
      if (!deliveryDepositTypes.includes(settleType ?? 0)) sayFailure(answer, 'systemErrorPleaseTryAgainLater');
    },
  });
}

interface DeliveryChoice {
  params: {
    settleRequestDTO: SettleRequest & { storeId?: Id };
    settleCalendarRequestDTOList?: readonly ChosenDelivery[] | null;
    settleSkuShipmentRequestDTOS?: readonly SkuShipment[] | null;
    /** The merchant whose goods it is about; none for the store's own. */
    storeId?: Id;
    /** The days of the merchant's goods, to show beside them. */
    popWritebackCalendars?: readonly ChosenDelivery[] | null;
    /** Hong Kong: appliances that are to be installed. */
    skuBasicSpecialMap?: InstallChoice;
  };
  /** Runs once the choice is saved. */
  callBack?: () => void;
  /** Runs in every case. */
  finishCallback?: () => void;
}

/** Saves how and when the goods reach the customer. */
export const submitSendTime = ({ params, callBack, finishCallback }: DeliveryChoice, tools: Effects): Promise<void> => {
  const { storeId, skuBasicSpecialMap, popWritebackCalendars, settleRequestDTO, ...rest } = params;
  const store = normalizeSkuId(storeId);
  const { storeId: _, ...settleRequest } = settleRequestDTO;
  const request = {
    ...rest,
    settleRequestDTO: settleParams(settleRequest, tools),
    settleCalendarRequestDTOList: removeStoreIdFromDeliveryItems(rest.settleCalendarRequestDTOList),
    settleSkuShipmentRequestDTOS: removeStoreIdFromDeliveryItems(rest.settleSkuShipmentRequestDTOS),
    ...(store && { storeId: store }),
  };
  return operate({
    tools,
    finishCallback,
    isSave: true,
    call: async () => {
      const answer = await service.submitDeliveryInfoSubmit(request);
      return { ...answer, data: answer.data?.settleVO };
    },
    succeed: async (data) => {
      const previous = tools.select((s) => s.orderCheck.orderCheck?.popAppliancesMap);
      await saveSettle({ data }, tools);
      if (store && isTovrinAppPopSalesEnabled()) {
        const popAppliancesMap = withMerchantChoice(store, popWritebackCalendars, data.popAppliancesMap, previous);
        if (popAppliancesMap) tools.put({ type: 'orderCheck/setPopAppliancesMap', popAppliancesMap });
      }
      if (skuBasicSpecialMap) tools.put({ type: 'orderCheck/setSkuBasicSpecialMap', skuBasicSpecialMap });
      callBack?.();
    },
  });
};
